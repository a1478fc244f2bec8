/*
 * Describes Mercari's item details as a constant list of field entries and hands it to the shared
 * section form. Color is written out in full, while the others adjust a common field.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { mercariFormNames } from './mercariFormNames'
import { colorOptions, conditionOptions } from './mercariOptions'

const common = commonFields('mercari')
const { tags, overrides } = mercariFormNames

/**
 * Brand replaces the common type with `mercari.brand`, which works only because the type comes
 * after the spread.
 */
const itemDetailFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3 },
  { ...common.brand, type: 'mercari.brand', order: 4, required: true },
  { ...common.condition, order: 5, options: conditionOptions },
  { type: 'dropdown', order: 6, label: 'Color', name: overrides.primaryColor, options: colorOptions },
  { ...common.tags, order: 7, name: tags },
  { ...common.quantity, order: 8 },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={itemDetailFields} />
}
