/*
 * Holds the fixed choices for condition, color, source and age in the Depop item details.
 * Conditions are written out because their labels and helpers can't be derived from the values.
 */
import { capitalize } from 'es-toolkit'
import type { DropdownOption } from '#/forms/fields/dropdown/DropdownOption'

/**
 * Splits on single spaces, so a value can't contain one and a doubled space would yield an empty
 * option. 'black grey' becomes the values black and grey with the labels Black and Grey.
 */
const named = (values: string): DropdownOption[] =>
  values.split(' ').map((value) => ({ value, label: capitalize(value) }))

// biome-ignore format: a table, one condition to a line
export const conditionOptions: DropdownOption[] = [
  { value: 'brand_new', label: 'Brand new', helper: 'Unused with original packaging or tags' },
  { value: 'used_like_new', label: 'Like new', helper: 'Mint condition pre-owned or new without tags' },
  { value: 'used_excellent', label: 'Used - Excellent', helper: 'Lightly used but no noticeable flaws' },
  { value: 'used_good', label: 'Used - Good', helper: 'Minor flaws or signs of wear, to be noted in the description or photos' },
  { value: 'used_fair', label: 'Used - Fair', helper: 'Obvious flaws or signs of wear, to be noted in the description or photos' },
]

export const colorOptions = named(
  'black grey white brown tan cream yellow red burgundy orange pink purple blue navy green khaki multi silver gold',
)

export const sourceOptions = named('vintage preloved reworked custom handmade deadstock designer repaired')

/**
 * y2k is written out because capitalize would label it Y2k. It sits between two named lists to
 * keep the ages running from newest to oldest.
 */
export const ageOptions = [
  ...named('modern'),
  { value: 'y2k', label: 'y2k' },
  ...named('90s 80s 70s 60s 50s antique'),
]
