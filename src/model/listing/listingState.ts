// What a listing says of itself, also one as a document may hold it.
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { StoredListing } from '../item/Listing'
import type { ListingAttemptMessage } from '../item/ListingAttemptMessage'
import {
  firstStatusKey,
  nonTransitionalStatus,
  type StableStatusKey,
  transitionalStatus,
} from '../item/ListingStatus'
import { isRecord, listOrEmpty } from '../storedValues'

export type AttemptAction = 'list' | 'delist'

export const statusOf = (listing: StoredListing | undefined) => firstStatusKey(listing?.status) ?? 'notListed'

/** The status in which the listing rests; the fallback while it is on its way to another. */
export const getPrevStatus = (listing: StoredListing | undefined, fallback: StableStatusKey) =>
  nonTransitionalStatus.find((key) => key === firstStatusKey(listing?.status)) ?? fallback

export const isSold = ({ status }: StoredListing) => Boolean(status?.sold || status?.shipped)

/** As far as is known: a delisting that is under way may yet fail. */
export const isOnSale = (listing: StoredListing) => ['listed', 'delisting'].includes(statusOf(listing))

export const isUnderWay = (listing: StoredListing) =>
  transitionalStatus.some((key) => key === statusOf(listing))

export const messagesIn = (stored: ListingAttemptMessage[] | undefined) =>
  listOrEmpty(stored).filter((entry) => isRecord(entry) && typeof entry.message === 'string')

const OPEN_OUTCOMES = {
  list: {
    code: 'mayBeListed',
    advice: 'The item may be listed there: please check before you list it again.',
  },
  delist: { code: 'mayStillBeListed', advice: 'The item may still be listed there: please check.' },
} as const

export function noAnswerWarning(action: AttemptAction, marketplaceID: string): ListingAttemptMessage {
  const { code, advice } = OPEN_OUTCOMES[action]
  return { type: 'error', code, message: `${marketplaceNames(marketplaceID)} did not answer. ${advice}` }
}

export function extraListingWarning(
  marketplaceID: string,
  { listedID, listingURL }: Pick<StoredListing, 'listedID' | 'listingURL'>,
): ListingAttemptMessage {
  const message = `${marketplaceNames(marketplaceID)} has a further listing of this item, which is not shown here. Please take it down there: ${listingURL || listedID}`
  return { type: 'error', code: 'extraListing', message, listedID }
}

/** The warning of this listing, if the item knows it only so. */
export const extraListingOf = (listing: StoredListing | undefined, listedID: StoredListing['listedID']) =>
  messagesIn(listing?.listingAttemptMessages).find((warning) => listedID && warning.listedID === listedID)

/** The warnings that something may be on sale which the listing's status and address do not show. */
export function unshownListings(listing: StoredListing | undefined, marketplaceID: string) {
  const stored = messagesIn(listing?.listingAttemptMessages).filter(({ code }) => code)
  // A sale from outside the app has taken the status from an attempt that has not ended.
  const isOvertaken = listing?.claim?.status === 'listing' && !isUnderWay(listing)
  return isOvertaken && stored.length === 0 ? [noAnswerWarning('list', marketplaceID)] : stored
}

/** Only the seller can find out what is true, should no attempt come to tell. */
export const isUnsettled = (listing: StoredListing, marketplaceID: string) =>
  isUnderWay(listing) ||
  unshownListings(listing, marketplaceID).length > 0 ||
  messagesIn(listing.delistingAttemptMessages).some(({ code }) => code)
