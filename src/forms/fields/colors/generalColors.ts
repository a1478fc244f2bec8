/*
 * Turns a fixed list of colour names into dropdown options: 'Beige' gets the value `t_Beige`,
 * which the type checker holds against `ColorId`.
 */
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import type { ColorId } from '#/model/taxonomy/colorsMap'

// biome-ignore format: a list of words
const NAMES = [
  'Beige', 'Black', 'Blue', 'Brown', 'Cream', 'Gold', 'Gray', 'Green', 'Orange',
  'Multicolor', 'Pink', 'Purple', 'Red', 'Silver', 'Yellow', 'Tan', 'White',
] as const

export const generalColors: readonly DropdownOption[] = NAMES.map((label) => ({
  value: `t_${label}` satisfies ColorId,
  label,
}))
