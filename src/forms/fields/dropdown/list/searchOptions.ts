import { deburr } from 'es-toolkit'
import { sortAlphabetical } from '#/core/text/sortAlphabetical'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { asText } from '#/forms/values/asText'

const folded = (text: string) => deburr(text).toLowerCase()

function holdsInOrder(label: string, characters: readonly string[]): boolean {
  let from = 0
  return characters.every((character) => {
    const at = label.indexOf(character, from)
    from = at + character.length
    return at >= 0
  })
}

/** The options whose labels hold the searched characters in their order ("rd" finds "Red"), by the alphabet. */
export function searchOptions(options: readonly DropdownOption[], search: string): readonly DropdownOption[] {
  if (!search) return options
  const characters = [...folded(search)]
  const found = options.filter(({ label }) => holdsInOrder(folded(asText(label)), characters))
  return sortAlphabetical(found, 'label')
}

/** Whether two texts name the same thing to a seller. */
export const isSameText = (one: string | number, other: string) =>
  String(one).trim().toLowerCase() === other.trim().toLowerCase()
