import { asText } from '#/core/text/asText'
import { matchGrade } from '#/core/text/matchGrade'
import { sortAlphabetical } from '#/core/text/sortAlphabetical'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

/** The options whose labels hold the searched characters in their order ("rd" finds "Red"), by the alphabet. */
export function searchOptions(options: readonly DropdownOption[], search: string): readonly DropdownOption[] {
  if (!search) return options
  const found = options.filter(({ label }) => matchGrade(asText(label), search) > 0)
  return sortAlphabetical(found, 'label')
}

/** Whether two texts name the same thing to a seller. */
export const isSameText = (one: string | number, other: string) =>
  String(one).trim().toLowerCase() === other.trim().toLowerCase()
