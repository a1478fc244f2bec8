import type { StoredListing } from '../item/Listing'
import type { MarketplaceAccount } from '../item/MarketplaceAccount'
import type { AttemptAction } from './listingState'

/** The listing as whoever asks last saw it, which may lag behind the stored one. */
type Seen = { seen: StoredListing }

type OfAttempt = { attemptID: string }

type Failure = OfAttempt & { action: AttemptAction; marketplaceAccount?: MarketplaceAccount }

type Published = Pick<
  StoredListing,
  'listedID' | 'listingURL' | 'marketplaceAccount' | 'listingAttemptMessages'
>

/** How an attempt ends. Plain JSON, so it can wait on the device. */
interface Outcomes {
  listed: OfAttempt & Published
  delisted: OfAttempt & Pick<StoredListing, 'listedID'>
  refused: Failure & { message: string }
  /** Nobody knows whether the marketplace acted. */
  unanswered: Failure
  /** The app ended while the marketplace was being asked. */
  interrupted: Failure
}

export interface ListingEvents extends Outcomes {
  claimToList: OfAttempt & Seen & { hasSoldOut: boolean }
  claimToDelist: OfAttempt & Seen
  markedListed: Seen & Published
  markedNotListed: Seen
  /** A sale took the last unit that this listing offered. The next one may be put up in a new listing. */
  sold: Seen & { isToRelist?: boolean }
  /** The page of what has sold was to be taken down, and could not be. */
  leftUp: Seen & { message: string }
}

export type ListingEvent<Type extends keyof ListingEvents = keyof ListingEvents> = {
  [Each in Type]: { type: Each } & ListingEvents[Each]
}[Type]

export type OutcomeEvent = ListingEvent<keyof Outcomes>
