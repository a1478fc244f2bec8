import { deburr } from 'es-toolkit'

const folded = (text: string) => deburr(text).toLowerCase()

function holdsInOrder(text: string, search: string): boolean {
  let from = 0
  return [...search].every((character) => {
    const at = text.indexOf(character, from)
    from = at + character.length
    return at >= 0
  })
}

/** From the loosest to the closest. Each holds only where those before it do. */
const MATCHES: ((text: string, search: string) => boolean)[] = [
  holdsInOrder,
  (text, search) => text.includes(search),
  (text, search) => ` ${text}`.includes(` ${search}`),
  (text, search) => text.startsWith(search),
  (text, search) => text === search,
]

/**
 * How well a search fits a text, whatever the case and accents: 0 for not at all, 1 where its characters
 * merely occur in their order ("rd" in "Red"), and more for each closer kind of match.
 */
export function matchGrade(text: string, search: string): number {
  const [plainText, plainSearch] = [folded(text), folded(search)]
  const missed = MATCHES.findIndex((matches) => !matches(plainText, plainSearch))
  return missed < 0 ? MATCHES.length : missed
}
