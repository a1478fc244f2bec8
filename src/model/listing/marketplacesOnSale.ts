import type { StoredItem } from '../item/Item'
import { MARKETPLACES, type Marketplace } from '../marketplaces/marketplaces'
import { itemListings } from '../selectors/listingSources'
import { isSupportedMQMarketplace } from '../selectors/quantities'
import { itemAllSales } from '../selectors/sales'
import { itemSelector } from '../selectors/selector'
import { isSold } from './listingState'

/** A page for several units goes on offering those that sold elsewhere. Once taken down, it has no identifier. */
function mayOfferSoldUnits(item: StoredItem, marketplaceID: Marketplace): boolean {
  const listing = itemListings(item)[marketplaceID] ?? {}
  return (
    isSold(listing) &&
    Boolean(listing.listedID) &&
    isSupportedMQMarketplace(marketplaceID) &&
    itemAllSales(item).some(({ marketplace }) => marketplace && marketplace !== marketplaceID)
  )
}

/** Where the item is listed, or has sold and may still be bought. */
export const marketplacesOnSale = itemSelector((item) =>
  MARKETPLACES.filter((id) => itemListings(item)[id]?.status?.listed || mayOfferSoldUnits(item, id)),
)
