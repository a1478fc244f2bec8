/*
 * Describes Kidizen's item details as common fields in a fixed order and hands them to the shared
 * section form. The description is optional here, and each condition uses its marketplace ID as
 * the value.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { kidizenConditions } from '#/model/taxonomy/conditions/kidizen'

const common = commonFields('kidizen')

const detailFields: FieldEntries = [
  { ...common.title, order: 2 },
  { ...common.description, order: 3, required: false },
  { ...common.quantity, order: 4 },
  { ...common.brand, order: 5 },
  {
    ...common.condition,
    order: 6,
    options: kidizenConditions.map(({ label, marketplaceId }) => ({ label, value: marketplaceId })),
  },
]

export function ItemDetailSection() {
  return <BaseItemSectionForm title="Item Details" fieldsProps={detailFields} />
}
