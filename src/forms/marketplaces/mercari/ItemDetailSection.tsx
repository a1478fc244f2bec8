import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { mercariFormNames } from './mercariFormNames'
import { colorOptions, conditionOptions } from './mercariOptions'

const common = commonFields('mercari')
const { tags, overrides } = mercariFormNames

const itemDetailFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3 },
  { ...common.brand, type: 'mercari.brand', order: 4, required: true },
  {
    type: 'dropdown',
    order: 5,
    label: 'Condition',
    name: overrides.condition,
    options: conditionOptions,
    required: true,
  },
  { type: 'dropdown', order: 6, label: 'Color', name: overrides.primaryColor, options: colorOptions },
  { type: 'tags', order: 7, label: 'Tags', name: tags, marketplace: 'mercari' },
  { ...common.quantity, order: 8 },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={itemDetailFields} />
}
