/*
 * Shows the single Depop price field, which is the common price field with its own label and
 * helper text.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'

const pricingFields: FieldEntries = [
  { ...commonFields('depop').price, order: 210, label: 'Price', helperText: 'Listing price of item' },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
