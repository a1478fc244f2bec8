// The seller corrects what the app knows of a listing. The marketplace is not asked.
import type { Item } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { track } from '../operations/track'
import {
  assertHasIdentifiers,
  assertItemIsSaved,
  type ListingConnection,
  trackCrosslisting,
} from './listingRules'
import { toListed, toNotListed, writeListingUpdate } from './listingUpdates'

export interface MarkAsNotListedArgs {
  item: Item
  marketplaceID: string
  source?: string
}

export interface MarkAsListedArgs extends MarkAsNotListedArgs {
  marketplace: Pick<ListingConnection, 'user'>
  listingURL: string
  listingID: string
}

export async function markAsListed(
  dependencies: ItemDependencies,
  { item, marketplace, marketplaceID, listingURL, listingID: listedID, source }: MarkAsListedArgs,
): Promise<undefined> {
  const { itemID, userID } = item
  assertItemIsSaved(item, dependencies.logger)
  const update = toListed(marketplaceID, { listedID, listingURL, marketplaceAccount: marketplace.user })
  await writeListingUpdate(dependencies, getItemPath(item), update)

  dependencies.logger.debug('Marking the item as listed', { itemID, userID, source })
  track(dependencies, 'Listing Marked as Listed', { item_id: itemID, marketplace_id: marketplaceID, source })
  trackCrosslisting(dependencies, item, { marketplaceID, listedID, source: 'manual' })
}

export async function markAsNotListed(
  dependencies: ItemDependencies,
  { item, marketplaceID, source }: MarkAsNotListedArgs,
): Promise<undefined> {
  const { itemID, userID } = item
  assertHasIdentifiers(item)
  await writeListingUpdate(dependencies, getItemPath(item), toNotListed(marketplaceID))

  dependencies.logger.debug('Marking the item as not listed', { itemID, userID, source })
  track(dependencies, 'Listing Marked as Not Listed', {
    item_id: itemID,
    marketplace_id: marketplaceID,
    source,
  })
}
