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

const plain = (text: string | number) => String(text).trim().toLowerCase()

/** Whether two texts name the same thing to a seller. */
export const isSameText = (one: string | number, other: string) => plain(one) === plain(other)

/**
 * A key for each option's row. It is made from the label, so that the row of a typed text stays when an answer
 * brings the option of that name. Options of one name are counted.
 */
export function rowKeys(options: readonly DropdownOption[]): string[] {
  const counts = new Map<string, number>()
  return options.map(({ label }) => {
    const name = plain(label)
    const count = counts.get(name) ?? 0
    counts.set(name, count + 1)
    return `${count} ${name}`
  })
}
