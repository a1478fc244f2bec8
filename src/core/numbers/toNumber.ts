/** Whether the value is, or reads as, a finite number. "1,200", "$5" and the empty text do not. */
export function isNumber(value: unknown): boolean {
  const text = String(value)
  return text !== '' && Number.isFinite(Number(text))
}

export function toNumber(value: unknown, fallback: number): number
export function toNumber(value: unknown, fallback?: unknown): number | undefined
export function toNumber(value: unknown, fallback?: unknown) {
  if (isNumber(value)) return Number(value)
  return isNumber(fallback) ? Number(fallback) : undefined
}
