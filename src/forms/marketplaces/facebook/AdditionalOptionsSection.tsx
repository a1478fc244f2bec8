/*
 * Shows the optional Facebook rows for tags and SKU.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'

const common = commonFields('facebook')

/**
 * The helper text follows the spread, so it replaces any that the common SKU row brings.
 */
const optionFields: FieldEntries = [
  { ...common.tags, order: 201 },
  { ...common.sku, order: 202, helperText: 'Only visible for you' },
]

export function AdditionalOptionsSection() {
  return <BaseItemSectionForm title="Additional Options" fieldsProps={optionFields} />
}
