import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'
import { wholeDollars } from './wholeDollars'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.poshmark

const pricingFields: FieldEntries = [
  {
    ...wholeDollars,
    order: 200,
    label: 'Original Price',
    name: getMarketplaceSpecificName('originalPrice'),
    required: true,
  },
  {
    type: 'poshmark.discountShipping',
    order: 201,
    label: 'Discount Shipping',
    name: getMarketplaceSpecificName('discountShipping.id'),
  },
  { ...wholeDollars, order: 202, label: 'Listing Price', name: getOverrideName('price'), required: true },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
