/*
 * Shows the title, description and quantity rows of a Facebook listing.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'

const common = commonFields('facebook')

/**
 * "required: false" must come after the spread to win over the common setting.
 */
const detailFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3, required: false },
  { ...common.quantity, order: 4, required: false },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={detailFields} />
}
