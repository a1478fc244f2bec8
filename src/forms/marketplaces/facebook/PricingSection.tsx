/*
 * Shows the common price row, which opens the 200s in the Facebook form.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'

const pricingFields: FieldEntries = [{ ...commonFields('facebook').price, order: 200 }]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
