/*
 * Draws the common price field with a reminder about shipping attached. The reminder is constant
 * and does not depend on the price entered.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'

const pricingFields: FieldEntries = [
  {
    ...commonFields('kidizen').price,
    order: 207,
    warning: {
      star: true,
      hideIcon: true,
      text: 'Don’t forget! The cost of shipping is included in your listing price.',
    },
  },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
