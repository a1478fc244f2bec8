/** "Can't set brand, size."; the empty text for no fields. */
export function parseFieldErrors(fieldNames: readonly string[]): string {
  const names = [...new Set(fieldNames.map((name) => name.toLowerCase().trim()))]
  return names.length > 0 ? `Can't set ${names.join(', ')}.` : ''
}
