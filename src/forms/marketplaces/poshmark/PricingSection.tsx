/*
 * Declares the price fields of a Poshmark listing and draws them as one section.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { wholeMoney } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.poshmark

/**
 * The type 'poshmark.discountShipping' must match its key in poshmarkFieldKinds. The listing price
 * is the override that useDiscountShipping reads, so its name has to change in both places.
 */
const pricingFields: FieldEntries = [
  {
    ...wholeMoney,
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
  { ...wholeMoney, order: 202, label: 'Listing Price', name: getOverrideName('price'), required: true },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
