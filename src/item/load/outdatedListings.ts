import type { StoredItem } from '#/model/item/Item'
import { MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import { itemListings } from '#/model/selectors/listingSources'
import { recordOrEmpty } from '#/model/storedValues'
import type { ItemServiceContext } from './ItemServiceContext'
import { isOldItemVersion } from './ladder/versionLadder'
import { hasNumberedCategory } from './steps/depop'
import { hasOldUpc } from './steps/ebay'
import { hasOldPricing, hasOldWeight } from './steps/whatnot'

/**
 * The stored listings that every load rebuilds from older fields, over whatever was written into them since.
 * They must be stored as loaded before anything in the item changes.
 */
export function outdatedListings(
  stored: StoredItem,
  { flags }: Pick<ItemServiceContext, 'flags'>,
): readonly Marketplace[] {
  if (isOldItemVersion(stored)) return MARKETPLACES

  const listings = itemListings(stored)
  const ebay = recordOrEmpty(listings.ebay?.marketplaceSpecifics)
  const whatnot = recordOrEmpty(listings.whatnot?.marketplaceSpecifics)
  const hasUpcField =
    flags.isEbayUpcCategorySpecificFieldEnabled && Boolean(listings.ebay?.overrides?.categoryV2?.id)
  const hasOldFields: Partial<Record<Marketplace, boolean>> = {
    depop: hasNumberedCategory(listings.depop),
    ebay: hasUpcField && hasOldUpc(ebay),
    whatnot: hasOldPricing(whatnot) || hasOldWeight(whatnot),
  }
  return MARKETPLACES.filter((id) => hasOldFields[id] || 'listings' in recordOrEmpty(listings[id]))
}
