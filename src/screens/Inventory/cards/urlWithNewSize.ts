/** The index holds covers 150 pixels wide. Only a whole 150 in the query is that size: a token may hold the digits. */
export function urlWithNewSize(url: string, size: number): string {
  return url.replace(/\?.*/s, (query) => query.replace(/\b150\b/g, String(size)))
}
