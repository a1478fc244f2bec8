/*
 * Replaces the address of a Poshmark listing with one built from its listed id when the stored
 * address doesn't mention Poshmark.
 */
import { Logger } from '#/core/context/Logger'
import type { StoredItem } from '#/model/item/Item'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { listingOf } from '../draft'

/** Some Poshmark listings were once saved with the address of another marketplace's. */
export function patchPoshmarkUrl(item: StoredItem) {
  const listing = listingOf(item, 'poshmark')
  const { listedID, listingURL } = listing
  // Without an id no address can be built, and an absent address isn't filled in.
  if (!listedID || !listingURL || String(listingURL).includes('poshmark')) return

  Logger().info('Poshmark url issue detected', { itemID: item.itemID, userID: item.userID })
  listing.listingURL = POSHMARK.createListingUrl(listedID)
}
