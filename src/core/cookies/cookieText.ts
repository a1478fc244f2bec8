/** Cookie values by name. */
type CookieMap = Record<string, string>

/** Reads a cookie header text. A value may itself hold "=". */
export function parseCookies(cookies: string): CookieMap {
  const pairs = cookies.split(';').flatMap((pair) => {
    const split = pair.indexOf('=')
    const name = pair.slice(0, Math.max(split, 0)).trim()
    return name ? [[name, pair.slice(split + 1).trim()] as const] : []
  })
  return Object.fromEntries(pairs)
}

export function toCookieString(cookies: CookieMap): string {
  return Object.entries(cookies)
    .map(([name, value]) => `${name}=${value}`)
    .join('; ')
}

/** The cookies whose names are wanted (all, without a pattern), or nothing when a required one is missing. */
export function extractCookies(cookies: string, required: readonly string[], wanted?: RegExp) {
  const values = parseCookies(cookies)
  if (!required.every((name) => values[name])) return undefined
  const kept = Object.entries(values).filter(([name]) => !wanted || name.search(wanted) >= 0)
  return toCookieString(Object.fromEntries(kept))
}

/** The cookie header text after an answer's Set-Cookie lines. A cookie set to nothing is gone. */
export function applySetCookies(cookies: string, setCookies: readonly string[]): string {
  const changed = parseCookies(setCookies.map((line) => line.split(';')[0]).join(';'))
  const merged = Object.entries({ ...parseCookies(cookies), ...changed })
  return toCookieString(Object.fromEntries(merged.filter(([name]) => changed[name] !== '')))
}

/** Parts the lines that `Headers` has joined with commas; the comma of an expiry date stays. */
export function splitSetCookies(header = ''): string[] {
  return header ? header.split(/,\s*(?=[^\s;,=]+=)/) : []
}
