/*
 * Describes the item fields of a Depop listing as a constant table and hands that table to the
 * shared section form. Shared fields are spread from the Depop common set and then adjusted, for
 * example with Depop's own condition and color lists, while source, age and style are stored under
 * Depop-specific names.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'
import { styleOptions } from '#/model/taxonomy/depopStyles'
import { ageOptions, colorOptions, conditionOptions, sourceOptions } from './depopOptions'

const common = commonFields('depop')
const { getMarketplaceSpecificName } = marketplacePath.depop
/**
 * Spread into Source, Age and Style. Age is a multiple-choice dropdown too, held to one choice by
 * its limit of 1. The const assertion keeps the type as the literal 'dropdown' instead of widening
 * it to string.
 */
const several = { type: 'dropdown', multiple: true } as const

/** A product on Depop has no title. */
const itemDetailFields: FieldEntries = [
  { ...common.description, order: 2 },
  { ...common.tags, order: 3 },
  { ...common.condition, order: 4, options: conditionOptions },
  { ...common.colors, order: 5, options: colorOptions },
  {
    ...several,
    order: 7,
    label: 'Source',
    name: getMarketplaceSpecificName('source'),
    options: sourceOptions,
    limit: 2,
    helperText: 'What kind of item is this? Add up to 2',
  },
  {
    ...several,
    order: 8,
    label: 'Age',
    name: getMarketplaceSpecificName('age'),
    options: ageOptions,
    limit: 1,
    helperText: 'When was it made? Add up to 1',
  },
  {
    ...several,
    order: 9,
    label: 'Style',
    name: getMarketplaceSpecificName('style'),
    options: styleOptions,
    limit: 3,
    helperText: "Describe this item's style. Add up to 3",
  },
  { ...common.brand, order: 10, required: true },
  { ...common.quantity, order: 11 },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={itemDetailFields} />
}
