// The handlers leave out what the history of offers holds. This covers the time until it holds an offer.
import { attempt } from 'es-toolkit'
import { defer, map } from 'rxjs'
import { day } from '#/core/dates/timeUnits'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { getStorage } from '#/core/storage/getStorage'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { EligibleItemToOffer } from '#/marketplaces/offers/eligibleItemToOffer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import type { OffersHandler } from './SendOffersDependencies'

const NOT_YET = Number.POSITIVE_INFINITY

/** By listing: when its last offer reached the history. It outlasts a log-out, which may cut a save off. */
const savedAt = new Map<string, number>()

/** By listing: since when an offer is with the handler or waits for its save. It outlasts the app's end. */
const unsettled = () => getStorage('offers')

export const listingKey = ({ marketplaceId, listingId }: EligibleItemToOffer) =>
  `${marketplaceId}/${listingId}`

function note(results: TralixOffer[], time: number) {
  for (const { item, status } of results) if (status === 'SENT') savedAt.set(listingKey(item), time)
}

/** A full device holds up no offer. */
export function noteLeaving(items: EligibleItemToOffer[]) {
  for (const item of items) attempt(() => unsettled().set(listingKey(item), String(Date.now())))
}

export function noteSettled(items: EligibleItemToOffer[]) {
  for (const item of items) unsettled().remove(listingKey(item))
}

export const noteSent = (results: TralixOffer[]) => note(results, NOT_YET)

export function noteSaved(results: TralixOffer[]) {
  note(results, Date.now())
  noteSettled(results.map(({ item }) => item))
}

/** Nobody knows what became of such an offer, so the seller is told for as long as it could be open. */
function warnIfCutOff(item: EligibleItemToOffer): EligibleItemToOffer {
  const leftAt = Number(unsettled().getString(listingKey(item)) ?? 0)
  const { cutOff, mayHaveArrived } = errorMessagesDict.offers
  return Date.now() - leftAt < day
    ? { ...item, errors: [`${cutOff} ${mayHaveArrived}`, ...item.errors] }
    : item
}

/** A page of the handler's, without the listings whose offer the history lacked when the page was asked for. */
export function fetchEligibleItemsToOffer(handler: OffersHandler, args: EligibleItemsArgs) {
  return defer(() => {
    const askedAt = Date.now()
    const isDue = (item: EligibleItemToOffer) => (savedAt.get(listingKey(item)) ?? 0) < askedAt
    return handler
      .getEligibleItemsToOffer(args)
      .pipe(map(({ data, meta }) => ({ data: data.filter(isDue).map(warnIfCutOff), meta })))
  })
}
