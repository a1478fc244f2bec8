import { Logger } from '#/core/context/Logger'
import { getStorage } from '#/core/storage/getStorage'
import type { StableStatusKey } from '#/model/item/ListingStatus'
import type { ListingUpdate } from '../listingUpdates'
import type { Attempt } from './Attempt'

/** Stays on the device, past a restart or a log-out, until the item's document holds the attempt's outcome. */
export interface AttemptNote {
  action: Attempt['action']
  /** The listing when the attempt began. */
  before: { status?: StableStatusKey; listedID: string }
  /** What the document must be told, should the app end now. */
  update: ListingUpdate
  /** Whether the marketplace has said what it did. */
  isAnswered: boolean
}

type Listing = Omit<Attempt, 'action'>

const notes = () => getStorage('attempts')

const keyOf = ({ path, marketplaceID }: Listing) => `${path}/${marketplaceID}`

export function readNote(listing: Listing): AttemptNote | undefined {
  const text = notes().getString(keyOf(listing))
  return text ? JSON.parse(text) : undefined
}

/** A full device must not turn the marketplace's success into a failure. */
export function keepNote(listing: Listing, note: AttemptNote) {
  try {
    notes().set(keyOf(listing), JSON.stringify(note))
  } catch (error) {
    Logger().warn('Failed to note an attempt', { marketplaceID: listing.marketplaceID }, error)
  }
}

export function removeNote(listing: Listing) {
  notes().remove(keyOf(listing))
}
