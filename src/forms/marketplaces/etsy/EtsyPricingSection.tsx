/*
 * Renders the price, renewal and listing state rows of an Etsy listing. The price is kept under an
 * override name, the other two under Etsy's own names.
 */
import { currencyNormalize } from '#/core/forms/typingFilters'
import { useCountryCode } from '#/core/session/useCountryCode'
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { marketplacePath } from '#/model/fieldPaths'
import { describeEtsyFees } from './etsyFees'

/**
 * Both functions are called without their object, so neither may rely on "this".
 */
const { getOverrideName, getMarketplaceSpecificName } = marketplacePath.etsy

/**
 * A function rather than a constant, because the helper text under the price quotes the listing
 * fee for the seller's country: $0.20 for US, £0.16 for UK.
 */
const pricingFields = (countryCode: string): FieldEntries => [
  {
    type: 'text',
    order: 204,
    label: 'Price',
    name: getOverrideName('price'),
    required: true,
    currency: true,
    transform: currencyNormalize,
    helperText: describeEtsyFees(countryCode),
  },
  {
    type: 'dropdown',
    order: 205,
    label: 'Renewal options',
    name: getMarketplaceSpecificName('renewalOption'),
    required: true,
    options: [
      { value: 'automatic', label: 'Automatic' },
      { value: 'manual', label: 'Manual' },
    ],
  },
  {
    type: 'dropdown',
    order: 206,
    label: 'Listing State',
    name: getMarketplaceSpecificName('listingState'),
    required: true,
    options: [
      { value: 'draft', label: 'Draft Listing' },
      { value: 'active', label: 'Live Listing' },
      { value: 'edit', label: 'Inactive' },
    ],
  },
]

export function EtsyPricingSection() {
  // The hook runs on each render, before the rows are built, and under no condition.
  return (
    <BaseItemSectionForm title="Pricing & Renewal Policy" fieldsProps={pricingFields(useCountryCode())} />
  )
}
