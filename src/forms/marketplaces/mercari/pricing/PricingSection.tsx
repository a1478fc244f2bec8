/*
 * Draws the price and, depending on it, the Smart Pricing switch and its floor price. Each field's
 * entry is built anew from the current values, and one whose condition fails is left out of the
 * section.
 */
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { commonFields, money } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { MAX_LISTING_PRICE, MIN_LISTING_PRICE } from '#/model/marketplaces/constants/mercari'
import { mercariFormNames as names } from '../mercariFormNames'

/**
 * The switch is offered from this price on: 9.99 hides it, 10 shows it. If it is on and the price
 * then drops to 8, the switch and the floor price both stay.
 */
const SMART_PRICING_FROM = 10

export function PricingSection() {
  const currencySymbol = getUserCurrency(useCountryCode())
  const asMoney = (amount: number) => formatCurrency(amount, { currencySymbol })
  // An empty text counts as 0 and a missing value as NaN; neither reaches the threshold.
  const price = Number(useFieldValue(names.overrides.price))
  const isSmart = Boolean(useFieldValue(names.smartPricing))

  return (
    <BaseItemSectionForm
      title="Pricing"
      fieldsProps={[
        {
          ...commonFields('mercari').price,
          order: 209,
          helperText: `min. ${asMoney(MIN_LISTING_PRICE)} / max. ${asMoney(MAX_LISTING_PRICE)}`,
        },
        // While it is on, its floor price is validated: the seller must be able to reach both.
        (isSmart || price >= SMART_PRICING_FROM) && {
          type: 'checkbox',
          order: 210,
          label: 'Smart Pricing',
          name: names.smartPricing,
          helperText: 'Set it and forget it. Increase your chances of a sale.',
        },
        isSmart && {
          ...money,
          order: 211,
          label: 'Set a Floor Price',
          name: names.floorPrice,
          required: true,
        },
      ]}
    />
  )
}
