import type { StoredItem } from '#/model/item/Item'
import { MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import { itemListings } from '#/model/selectors/listingSources'
import { recordOrEmpty } from '#/model/storedValues'
import { isOldItemVersion } from './ladder/versionLadder'
import { hasNumberedCategory } from './steps/depop'
import { hasOldPricing, hasOldWeight } from './steps/whatnot'

/**
 * The stored listings that every load rebuilds from older fields, over whatever was written into them since.
 * They must be stored as loaded before anything in the item changes.
 */
export function outdatedListings(stored: StoredItem): readonly Marketplace[] {
  if (isOldItemVersion(stored)) return MARKETPLACES

  const listings = itemListings(stored)
  const whatnot = recordOrEmpty(listings.whatnot?.marketplaceSpecifics)
  const hasOldFields: Partial<Record<Marketplace, boolean>> = {
    depop: hasNumberedCategory(listings.depop),
    whatnot: hasOldPricing(whatnot) || hasOldWeight(whatnot),
  }
  return MARKETPLACES.filter((id) => hasOldFields[id] || 'listings' in recordOrEmpty(listings[id]))
}
