import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { StoredItem } from '#/model/item/Item'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { AttemptAction } from '#/model/listing/listingState'
import type { ItemKey } from '../../document/getItemPath'
import type { ListingKey } from '../transitionListing'

/** One try to list or delist one item on one marketplace. */
export interface Attempt extends ListingKey, ItemKey {
  action: AttemptAction
  /** Of the item, for what the seller is told after she has left it. */
  title?: string
}

/** What the screens get: nothing after a success. */
export type AttemptResult = ListingAttemptMessage[] | undefined

export type AttemptOutcome<Answer> =
  /** The marketplace did it. `stored` is the item after this device has told it so. */
  | { type: 'done'; answer: Answer; stored?: StoredItem }
  /** The marketplace did it, and the item could not be told yet. `told` ends when this device stops trying. */
  | { type: 'unsaved'; answer: Answer; messages: ListingAttemptMessage[]; told: Promise<void> }
  /** An earlier attempt did it, which the caller's copy of the item did not show yet. */
  | { type: 'needless' }
  | { type: 'failed'; error: HandledErrorType; messages?: ListingAttemptMessage[] }
