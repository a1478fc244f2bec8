/*
 * Holds the fixed choices of Grailed's condition, color and currency dropdowns, each a pair of a
 * value and a shown label.
 */
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

/**
 * A label here can be reworded without touching its value. The colors below use one word for both,
 * so 'Beige' is value and label at once, and rewording a color changes its value too.
 */
export const conditionOptions: readonly DropdownOption[] = [
  { value: 'is_new', label: 'New/Never Worn' },
  { value: 'is_gently_used', label: 'Gently Used' },
  { value: 'is_used', label: 'Used' },
  { value: 'is_worn', label: 'Very Worn' },
]

// biome-ignore format: a list of names
export const colorOptions: readonly DropdownOption[] = [
  'Beige', 'Black', 'Blue', 'Brown', 'Cream', 'Gold', 'Gray', 'Green', 'Multicolor', 'Orange', 'Pink', 'Purple',
  'Red', 'Silver', 'Yellow', 'Tan', 'White',
].map((label) => ({ value: label, label }))

export const currencyOptions: readonly DropdownOption[] = [
  { value: 'USD', label: 'U.S. Dollar' },
  { value: 'AUD', label: 'Australian Dollar' },
  { value: 'CAD', label: 'Canadian Dollar' },
  { value: 'EUR', label: 'Euro' },
  { value: 'HKD', label: 'Hong Kong Dollar' },
  { value: 'JPY', label: 'Japanese Yen' },
  { value: 'NZD', label: 'New Zealand Dollar' },
  { value: 'GBP', label: 'Pound Sterling' },
  { value: 'SGD', label: 'Singapore Dollar' },
  { value: 'TWD', label: 'Taiwan New Dollar' },
]
