import { deburr, sortBy } from 'es-toolkit'

const wordsOf = (text: string) =>
  deburr(text)
    .toLowerCase()
    .replace(/['’]/g, '')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)

const holdsAll = (words: string[], wanted: string[]) =>
  wanted.every((start) => words.some((word) => word.startsWith(start)))

/**
 * The entries in whose name or context every word of the search begins a word: first the one with that very
 * name, then names that begin so, then other names, then what only its context gives away.
 */
export function rankByWords<Entry>(
  entries: readonly Entry[],
  search: string,
  describe: (entry: Entry) => { name: string; context?: string },
): Entry[] {
  const wanted = wordsOf(search)
  const phrase = wanted.join(' ')
  const ranked = entries.map((entry) => {
    const { name, context = '' } = describe(entry)
    const words = wordsOf(name)
    const fits = [
      words.join(' ') === phrase,
      words.join(' ').startsWith(phrase),
      holdsAll(words, wanted),
      holdsAll([...words, ...wordsOf(context)], wanted),
    ]
    return { entry, rank: fits.indexOf(true) }
  })
  return sortBy(
    ranked.filter(({ rank }) => rank >= 0),
    ['rank'],
  ).map(({ entry }) => entry)
}
