import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'

const pricingFields: FieldEntries = [
  {
    type: 'text',
    order: 210,
    label: 'Price',
    name: marketplacePath.depop.getOverrideName('price'),
    required: true,
    currency: true,
    helperText: 'Listing price of item',
  },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
