/** As RFC 3986 has it, which reserves five characters more than `encodeURIComponent`. */
const encode = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (reserved) => `%${reserved.charCodeAt(0).toString(16).toUpperCase()}`,
  )

function pairs(key: string, value: unknown): string[] {
  if (value === undefined) return []
  if (value instanceof Date) return pairs(key, value.toISOString())
  if (typeof value !== 'object' || value === null) return [`${encode(key)}=${encode(String(value ?? ''))}`]
  return Object.entries(value).flatMap(([name, inner]) => pairs(`${key}[${name}]`, inner))
}

/** A query with nested values in bracket form: `ids[0]=a&filter[status]=sold`, percent-encoded. */
export function serializeQuery(params: object): string {
  return Object.entries(params)
    .flatMap(([key, value]) => pairs(key, value))
    .join('&')
}
