/*
 * Declares the price, cost and tax fields of a Shopify listing and draws them as one section.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields, money } from '#/forms/commonFields'
import { marketplacePath } from '#/model/fieldPaths'

/**
 * Cost is kept among the overrides, compare price and the tax choice among Shopify's own values.
 * Swapping the helpers would leave stored values under the old name.
 */
const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.shopify

/**
 * Nothing here depends on the form or the store, so the list is made once.
 */
const pricingFields: FieldEntries = [
  { ...commonFields('shopify').price, order: 310, label: 'Price' },
  {
    ...money,
    order: 311,
    label: 'Compare Price',
    name: getMarketplaceSpecificName('comparePrice'),
    helperText:
      "To show a reduced price, move the product's original price into Compare at price. Enter a lower value into Price.",
  },
  {
    ...money,
    order: 312,
    label: 'Product Cost',
    name: getOverrideName('cost'),
    helperText: 'Customers won’t see this',
  },
  {
    type: 'checkbox',
    order: 313,
    label: 'Charge tax on this product',
    name: getMarketplaceSpecificName('chargeTaxes'),
  },
]

export function PricingSection() {
  return <BaseItemSectionForm title="Pricing" fieldsProps={pricingFields} />
}
