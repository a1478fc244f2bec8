const DEFAULT_ALPHABET = '0123456789abcdefghijklmnopqrstuvwxyz'
export const RANDOM_STR_FULL_DICT = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

/** For identifiers. It is predictable, so never for secrets. */
export function randomStr(length = 8, alphabet = DEFAULT_ALPHABET): string {
  return Array.from({ length }, () => alphabet.charAt(Math.floor(Math.random() * alphabet.length))).join('')
}
