import type { ListingEvent } from '#/model/listing/ListingEvent'
import { transition } from '#/model/listing/transition'
import type { OpenItem } from '../items/itemDocuments'

/** Takes a listing through these events in turn, by the same table as the app. */
export function transitionListing(
  document: OpenItem,
  marketplaceID: string,
  ...events: ListingEvent[]
): void {
  let listing = document.item.listings?.[marketplaceID] ?? {}
  for (const event of events) {
    const { change } = transition({ listing, event, marketplaceID, now: Date.now() })
    document.updateListing(marketplaceID, change)
    listing = { ...listing, ...change }
  }
}
