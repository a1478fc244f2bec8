import { toNumber } from '#/core/numbers/toNumber'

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

/** The seller's own prices, by item identifier. */
export type CustomOffers = Record<string, { offerPrice?: Amount } | undefined>

type OfferTerms = Prices & { itemId: string; percentageOff?: Amount; customOffers?: CustomOffers }

const toCent = (amount: number) => Number(amount.toFixed(2))

/** What the seller sees before sending. Each figure is rounded on its own. */
export function calculateOfferFigures({
  percentageOff,
  costOfGoods = 0,
  ...prices
}: Prices & { percentageOff?: Amount; costOfGoods?: number }) {
  const price = getEligibleItemPrice(prices)
  const discount = calculatePercentageOffer({ price, percentageOff })
  const offer = price - discount
  return { offer: toCent(offer), discount: toCent(discount), earnings: toCent(offer - costOfGoods) }
}

/** An item without a price gives an offer of 0, which must not be sent. */
export function calculateOfferValue({ itemId, customOffers, ...terms }: OfferTerms) {
  const custom = toNumber(customOffers?.[itemId]?.offerPrice)
  return { offerPrice: custom || calculateOfferFigures(terms).offer, isCustomOfferPrice: Boolean(custom) }
}

/** The marketplaces that take whole dollars only, and which way an offer goes there. */
export const WHOLE_DOLLAR_OFFERS: Partial<Record<string, 'down' | 'up'>> = {
  poshmark: 'down',
  vestiaire: 'up',
}

export function roundOfferFor(marketplaceId: string, offerPrice: number): number {
  const direction = WHOLE_DOLLAR_OFFERS[marketplaceId]
  return direction ? { down: Math.floor, up: Math.ceil }[direction](offerPrice) : offerPrice
}
