/*
 * Describes the fields of the sale form, section by section, as entries for BaseItemSectionForm.
 * Values are read and written by field name under markAsSold, so the sections share the form's
 * state and pass nothing to one another. The order numbers run from 1 to 10 across the sections,
 * and 6 belongs to the quantity field in QuantitySection.
 */
import { useCountryCode } from '#/core/session/useCountryCode'
import { asText } from '#/core/text/asText'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import type { FieldEntry } from '#/forms/fieldKinds'
import { useFieldValue } from '#/forms/values/useFieldValue'
import type { SaleAmounts } from '#/model/item/SaleRecord'
import { getMarkAsSoldMarketplaceID } from './salePlaces'
import { PLACE } from './useMarkAsSoldForm'

/**
 * The options depend on the seller's country, but the displayed name is made from the value
 * itself. A place missing from the options therefore still shows its name.
 */
export function MarketplaceSection({ readonly }: { readonly: boolean }) {
  const places = getMarkAsSoldMarketplaceID(useCountryCode())
  const field: FieldEntry = {
    type: 'dropdown',
    name: PLACE,
    label: 'Marketplace',
    order: 1,
    readonly,
    options: places.map((value) => ({ value, label: marketplaceNames(value) })),
    // A recorded sale may be of a place that the seller's country is not offered.
    formatViewValue: (place) => marketplaceNames(asText(place)),
  }
  return <BaseItemSectionForm fieldsProps={[field]} />
}

/**
 * The name must be a key of SaleAmounts, since it becomes the last part of the path in the form,
 * such as markAsSold.saleRecord.price_sold.
 */
const amount = (name: keyof SaleAmounts, label: string, order: number): FieldEntry<'text'> => ({
  type: 'text',
  name: `markAsSold.saleRecord.${name}`,
  label,
  order,
  currency: true,
})

const FEES_NOTICE = {
  blue: true,
  iconName: 'alert-circle',
  text: 'Check your email for the marketplace sold notification and add the fees',
} as const

export function CostsSection() {
  // Built ahead of the list because its name is also needed to watch the value.
  const fees = amount('marketplace_fees', 'Marketplace Fees', 4)
  // Reading the field through a hook renders the section again when the fee changes, so the notice
  // goes once something is entered and returns when the field is emptied.
  const hasFees = asText(useFieldValue(fees.name)) !== ''
  return (
    <BaseItemSectionForm
      fieldsProps={[
        amount('price_sold', 'Price Sold', 2),
        amount('product_cost', 'Cost of Goods', 3),
        { ...fees, warning: hasFees ? undefined : FEES_NOTICE },
        amount('shipping_cost', 'Shipping Expenses', 5),
      ]}
    />
  )
}

export function DatesSection() {
  // The listing date is the lower bound for the sale date and is read live, so changing the first
  // field moves the limit of the second.
  const minDate = asText(useFieldValue('markAsSold.dateListed'))
  return (
    <BaseItemSectionForm
      fieldsProps={[
        { type: 'date', name: 'markAsSold.dateListed', label: 'Date Listed', order: 7 },
        { type: 'date', name: 'markAsSold.dateSold', label: 'Date Sold', order: 8, minDate },
      ]}
    />
  )
}

export function BrandAndCategorySection() {
  // Both fields use the general brands and categories, whatever the place of sale.
  const marketplaceID = 'general'
  return (
    <BaseItemSectionForm
      fieldsProps={[
        {
          type: 'brand',
          name: 'markAsSold.brand',
          label: 'Brand',
          order: 9,
          marketplaceID,
          allowCustom: true,
        },
        { type: 'category', name: 'markAsSold.category', label: 'Category', order: 10, marketplaceID },
      ]}
    />
  )
}
