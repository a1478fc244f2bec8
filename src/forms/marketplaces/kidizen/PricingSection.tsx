import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'

const pricingFields: FieldEntries = [
  {
    type: 'text',
    currency: true,
    order: 207,
    label: 'Listing Price',
    name: marketplacePath.kidizen.getOverrideName('price'),
    required: true,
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
