/** Escapes a search for use in an expression. The point is left alone, so "a.b" also finds "a-b". */
export function escapeRegexTerms(value?: string | number | null): string {
  return String(value ?? '').replace(/[-[\]{}()*+?,\\^$|#]/g, '\\$&')
}
