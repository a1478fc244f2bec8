import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'

const pricingFields: FieldEntries = [
  {
    type: 'text',
    order: 200,
    label: 'Listing Price',
    name: marketplacePath.facebook.getOverrideName('price'),
    currency: true,
    required: true,
  },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
