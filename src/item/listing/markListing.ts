// The seller corrects what the app knows of a listing. The marketplace is not asked.
import { TralixError } from '#/core/errors/TralixError'
import type { Item } from '#/model/item/Item'
import type { ListingEvent } from '#/model/listing/ListingEvent'
import { lookUp } from '#/model/lookUp'
import { getItemPath } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { track } from '../operations/track'
import {
  assertHasIdentifiers,
  assertItemIsSaved,
  CHANGED_MEANWHILE,
  type ListingConnection,
  logOddAddress,
  trackCrosslisting,
} from './listingRules'
import { transitionListing } from './transitionListing'

/**
 * `source` goes to the log and the tracking event only; it has no part in the transition.
 */
interface MarkAsNotListedArgs {
  item: Item
  marketplaceID: string
  source?: string
}

interface MarkAsListedArgs extends MarkAsNotListedArgs {
  marketplace: Pick<ListingConnection, 'user'>
  listingURL: string
  listingID: string
}

/**
 * The event is made before the stored item is read, and the callback ignores that item, because
 * `seen` has to be what the caller had in hand. An objection becomes an exception, so the callers'
 * tracking after this is skipped.
 */
async function mark(dependencies: ItemDependencies, item: Item, marketplaceID: string, event: ListingEvent) {
  const { objection } = await transitionListing(
    dependencies,
    { path: getItemPath(item), marketplaceID },
    () => event,
  )
  if (objection) throw new TralixError(CHANGED_MEANWHILE)
}

export async function markAsListed(
  dependencies: ItemDependencies,
  { item, marketplace, marketplaceID, listingURL, listingID: listedID, source }: MarkAsListedArgs,
): Promise<undefined> {
  const { itemID, userID } = item
  assertItemIsSaved(item, dependencies.logger)
  logOddAddress(dependencies.logger, marketplaceID, listingURL)
  // `seen` travels beside the listing that `transitionListing` reads from the store. A listing the
  // item does not have counts as an empty one, as it does there.
  await mark(dependencies, item, marketplaceID, {
    type: 'markedListed',
    seen: lookUp(item.listings, marketplaceID) ?? {},
    listedID,
    listingURL,
    marketplaceAccount: marketplace.user,
  })

  dependencies.logger.debug('Marking the item as listed', { itemID, userID, source })
  track(dependencies, 'Listing Marked as Listed', { item_id: itemID, marketplace_id: marketplaceID, source })
  // Here `source` is how the listing came about, not the `source` argument. The item is the copy
  // from before the write, which does no harm since this marketplace is not looked at.
  trackCrosslisting(dependencies, item, { marketplaceID, listedID, source: 'manual' })
}

export async function markAsNotListed(
  dependencies: ItemDependencies,
  { item, marketplaceID, source }: MarkAsNotListedArgs,
): Promise<undefined> {
  const { itemID, userID } = item
  // Missing identifiers surface as a validation error here, whereas `markAsListed` logs them and
  // throws a `TralixError`.
  assertHasIdentifiers(item)
  const seen = lookUp(item.listings, marketplaceID) ?? {}
  await mark(dependencies, item, marketplaceID, { type: 'markedNotListed', seen })

  dependencies.logger.debug('Marking the item as not listed', { itemID, userID, source })
  track(dependencies, 'Listing Marked as Not Listed', {
    item_id: itemID,
    marketplace_id: marketplaceID,
    source,
  })
}
