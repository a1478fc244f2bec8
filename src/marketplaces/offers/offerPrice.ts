import { toNumber } from '#/core/numbers/toNumber'
import type { OfferFormValues } from './TralixOffer'

type Amount = number | string | undefined

type Prices = { price?: Amount; marketplacePrice?: Amount; offerPriceBasedOn?: string }

export const PERCENTAGE_Off_VALUES = { min: 10, max: 80 } as const

/** The price that the discount is taken from. The other price is never a fallback. */
export function getEligibleItemPrice({ price, marketplacePrice, offerPriceBasedOn }: Prices): number {
  return toNumber(offerPriceBasedOn === 'marketplacePrice' ? marketplacePrice : price, 0)
}

/** The amount taken off, not rounded. */
export function calculatePercentageOffer({ price, percentageOff }: { price: Amount; percentageOff: Amount }) {
  return toNumber(price, 0) * (toNumber(percentageOff, 0) / 100)
}

type OfferTerms = Prices & Pick<OfferFormValues, 'percentageOff' | 'customOffers'> & { itemId: string }

/** An item without a price gives an offer of 0, which must not be sent. */
export function calculateOfferValue({ itemId, customOffers, percentageOff, ...prices }: OfferTerms) {
  const custom = toNumber(customOffers?.[itemId]?.offerPrice)
  if (custom) return { offerPrice: custom, isCustomOfferPrice: true }

  const price = getEligibleItemPrice(prices)
  const offerPrice = Number((price - calculatePercentageOffer({ price, percentageOff })).toFixed(2))
  return { offerPrice, isCustomOfferPrice: false }
}
