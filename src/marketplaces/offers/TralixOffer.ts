import type { CustomOffers } from '#/model/offerPrice'
import type { EligibleItemToOffer } from './eligibleItemToOffer'

export type OfferFormValues = {
  countryCode: string
  percentageOff?: number | string
  offerPriceBasedOn?: 'marketplacePrice' | 'tralixPrice'
  customOffers?: CustomOffers
  /** What only one marketplace's form asks. */
  [field: string]: unknown
}

/** What became of the offer for one item, as far as the buyers in its `offersTo` go. */
export type TralixOffer = {
  item: EligibleItemToOffer
  error?: string
  offer: {
    createdAt: string
    expiresAt: string
    formValues: OfferFormValues
    offerPrice: number
    fee: number
    id: string
    isCustomOfferPrice: boolean
    method: string
  }
  status: 'SENT' | 'ERROR'
}
