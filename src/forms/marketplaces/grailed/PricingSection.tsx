/*
 * Draws the Grailed price, currency and offer fields, and adds a minimum price while the smart
 * price box is ticked. The fields are constants, and that box is the one value read here at
 * render.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { wholeMoney } from '#/forms/commonFields'
import type { FieldEntry } from '#/forms/fieldKinds'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { marketplacePath } from '#/model/fieldPaths'
import { currencyOptions } from './grailedOptions'

const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.grailed
const SMART_PRICE = getMarketplaceSpecificName('smart_price')

const wholePrice = { ...wholeMoney, required: true } as const

const pricingFields: FieldEntries = [
  {
    ...wholePrice,
    order: 250,
    label: 'Price',
    name: getOverrideName('price'),
    helperText: 'Retail price of item',
  },
  {
    type: 'dropdown',
    order: 251,
    label: 'Currency',
    name: getMarketplaceSpecificName('currency'),
    options: currencyOptions,
  },
  { type: 'checkbox', order: 252, label: 'Accept Offers', name: getMarketplaceSpecificName('makeoffer') },
  { type: 'checkbox', order: 253, label: 'Enable Smart Price', name: SMART_PRICE },
]

/**
 * Kept apart from the table above because it is drawn only on a condition.
 */
const minimumPrice: FieldEntry = {
  ...wholePrice,
  order: 254,
  label: 'Minimum Price',
  name: getMarketplaceSpecificName('minimum_price'),
  helperText: 'Price you are selling your item, it will be at least 10% lower than the sale price',
}

export function PricingSection() {
  const isSmart = Boolean(useFieldValue(SMART_PRICE))
  // While the box is unticked the last entry is `false`, which the shared form accepts in place of
  // a field. Nothing here clears a minimum price typed earlier.
  return <BaseItemSectionForm title="Pricing" fieldsProps={[...pricingFields, isSmart && minimumPrice]} />
}
