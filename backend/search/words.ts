const WORD = /[\p{L}\p{N}][\p{L}\p{N}\p{M}]*|\p{Extended_Pictographic}/gu

/** In lower case, each once. Punctuation only parts words. */
export const wordsOf = (text: string): string[] => [
  ...new Set(text.match(WORD)?.map((word) => word.toLowerCase())),
]

/** Nothing if the text has none of the words. */
export function markWords(text: string, words: ReadonlySet<string>): string | undefined {
  const marked = text.replace(WORD, (word) => (words.has(word.toLowerCase()) ? `<em>${word}</em>` : word))
  return marked === text ? undefined : marked
}

/** Equal but for one character that is wrong, missing, added, or swapped with the next. */
export function isWithinOneEdit(a: string, b: string): boolean {
  if (a.length > b.length) return isWithinOneEdit(b, a)
  if (b.length - a.length > 1) return false

  let at = 0
  while (at < a.length && a[at] === b[at]) at++
  if (a.length < b.length) return b.endsWith(a.slice(at))
  const isSwap = a[at] === b[at + 1] && a[at + 1] === b[at]
  return b.endsWith(a.slice(at + (isSwap ? 2 : 1)))
}
