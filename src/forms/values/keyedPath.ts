// The form library reads these characters as the end of a key, wherever they stand in a path.
const SEPARATORS = /[.[\]'"␛]/g
const ESCAPED = /␛(\d+);/g

/** The path of the value that a record holds under a key from outside, such as "Men's Size [EU]". */
export function keyedPath(recordPath: string, key: string): string {
  return `${recordPath}.${key.replace(SEPARATORS, (character) => `␛${character.charCodeAt(0)};`)}`
}

/** The path with its key as it is spelled, which is how validation names it. */
export const plainPath = (name: string) => name.replace(ESCAPED, (_, code) => String.fromCharCode(code))

/** As far as the form library can follow a path, and the key that is left to look up there. */
export function splitKeyedPath(name: string): { path: string; key?: string } {
  if (!name.includes('␛')) return { path: name }
  const cut = name.lastIndexOf('.')
  return { path: name.slice(0, cut), key: plainPath(name.slice(cut + 1)) }
}
