import { isPlainObject } from 'es-toolkit'
import { asText } from '#/core/text/asText'
import type { DropdownOption } from './DropdownOption'

/** A stored 0, false or empty text counts as nothing chosen. */
export function asArray(value: unknown): unknown[] {
  if (Array.isArray(value)) return value
  return value ? [value] : []
}

/** What an option and a stored element are matched by: as text, since a stored "5" means the option 5. */
export const keyOf = (element: unknown) => asText(isPlainObject(element) ? element.value : element)

export const customOption = (text: string): DropdownOption => ({ value: text, label: text })

export function fromOptions(
  element: unknown,
  options: readonly DropdownOption[],
  allowCustom = false,
): DropdownOption | undefined {
  const key = keyOf(element)
  const option = options.find(({ value }) => String(value) === key)
  if (option || !allowCustom || !key) return option
  return isPlainObject(element)
    ? { ...element, value: key, label: asText(element.label) || key }
    : customOption(key)
}

/** The options that a stored value stands for. Elements that match none are left out. */
export function getSelectedOptions(
  value: unknown,
  options: readonly DropdownOption[],
  allowCustom?: boolean,
) {
  return asArray(value).flatMap((element) => fromOptions(element, options, allowCustom) ?? [])
}
