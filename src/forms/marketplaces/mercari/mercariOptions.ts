/*
 * Fixed choices for an item's condition and colour, each a string value with the label shown for
 * it.
 */
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

export const conditionOptions: readonly DropdownOption[] = [
  { value: '1', label: 'New (New with tags)' },
  { value: '2', label: 'Like new (New without tags)' },
  { value: '3', label: 'Good (Gently used)' },
  { value: '4', label: 'Fair (Used)' },
  { value: '5', label: 'Poor (Major flaws)' },
]

/**
 * A colour's place in the list says nothing about its value: Blue stands second with 8, White last
 * with 3. Look one up by `value`, and leave the values alone when reordering.
 */
export const colorOptions: readonly DropdownOption[] = [
  { value: '1', label: 'Black' },
  { value: '8', label: 'Blue' },
  { value: '12', label: 'Brown' },
  { value: '4', label: 'Beige' },
  { value: '13', label: 'Gold' },
  { value: '2', label: 'Grey' },
  { value: '9', label: 'Green' },
  { value: '11', label: 'Orange' },
  { value: '6', label: 'Pink' },
  { value: '7', label: 'Purple' },
  { value: '5', label: 'Red' },
  { value: '14', label: 'Silver' },
  { value: '10', label: 'Yellow' },
  { value: '3', label: 'White' },
]
