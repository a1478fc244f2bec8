// The handlers leave out what the history of offers holds. This covers the time until it holds an offer.
import { defer, map } from 'rxjs'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import type { OffersHandler } from './SendOffersDependencies'

const NOT_YET = Number.POSITIVE_INFINITY

/** By listing: when its last offer reached the history. It outlasts a log-out, which may cut a save off. */
const savedAt = new Map<string, number>()

export const listingKey = ({ marketplaceId, listingId }: EligibleItemToOffer) =>
  `${marketplaceId}/${listingId}`

function note(results: TralixOffer[], time: number) {
  for (const { item, status } of results) if (status === 'SENT') savedAt.set(listingKey(item), time)
}

export const noteSent = (results: TralixOffer[]) => note(results, NOT_YET)

export const noteSaved = (results: TralixOffer[]) => note(results, Date.now())

/** A page of the handler's, without the listings whose offer the history lacked when the page was asked for. */
export function fetchEligibleItemsToOffer(handler: OffersHandler, args: EligibleItemsArgs) {
  return defer(() => {
    const askedAt = Date.now()
    const isDue = (item: EligibleItemToOffer) => (savedAt.get(listingKey(item)) ?? 0) < askedAt
    return handler
      .getEligibleItemsToOffer(args)
      .pipe(map(({ data, meta }) => ({ data: data.filter(isDue), meta })))
  })
}
