/*
 * Adjusts values inside the listings' overrides: whole prices where a marketplace is in the list
 * below, and photos for listings that have none. Both functions change the item in place.
 */
import type { StoredItem } from '#/model/item/Item'
import { roundPrice } from '#/model/roundPrice'
import { listOrEmpty } from '#/model/storedValues'
import { copyData, everyListing, listingOf, recordAt } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'

const WHOLE_PRICE_MARKETPLACES = ['facebook', 'grailed', 'poshmark', 'vestiaire'] as const

export function normalizeRoundPrices(item: StoredItem) {
  for (const marketplace of WHOLE_PRICE_MARKETPLACES) {
    const { overrides } = listingOf(item, marketplace)
    // An empty or zero price is left alone.
    if (overrides.price) overrides.price = roundPrice(overrides.price)
  }
}

/** Where photos are managed by marketplace, a listing without any starts from the general ones. */
export async function patchMarketplaceImages(item: StoredItem, { flags }: ItemServiceContext) {
  const images = listOrEmpty(item.generalDetails?.images)
  // The flag is asked for only when there are photos to hand out.
  if (images.length === 0 || !(await flags.isManageImagesByMarketplaceFlagged())) return

  for (const listing of everyListing(item)) {
    const overrides = recordAt(listing, 'overrides')
    // Each listing gets its own copies, so that editing a photo in one doesn't change it in the
    // others.
    if (listOrEmpty(overrides.images).length === 0) overrides.images = images.map(copyData)
  }
}
