import type { StoredItem } from '../item/Item'
import { MARKETPLACES, type Marketplace } from '../marketplaces/marketplaces'
import { itemAllListings, itemListings } from '../selectors/listingSources'
import { isSupportedMQMarketplace } from '../selectors/quantities'
import { itemSaleRecord, listingSales } from '../selectors/sales'
import { itemSelector } from '../selectors/selector'
import { isSold } from './listingState'

/** A listing's sale that names no place was made there. An old item's single one may have been made anywhere. */
const salePlaces = itemSelector((item) => [
  itemSaleRecord(item)?.marketplace,
  ...Object.entries(itemAllListings(item)).flatMap(([place, listing]) =>
    listingSales(listing).map(({ marketplace }) => marketplace || place),
  ),
])

/** A page for several units goes on offering those that sold elsewhere. Once taken down, it has no identifier. */
function mayOfferSoldUnits(item: StoredItem, marketplaceID: Marketplace): boolean {
  const listing = itemListings(item)[marketplaceID] ?? {}
  return (
    isSold(listing) &&
    Boolean(listing.listedID) &&
    isSupportedMQMarketplace(marketplaceID) &&
    salePlaces(item).some((place) => place && place !== marketplaceID)
  )
}

/** Where the item is listed, or has sold and may still be bought. */
export const marketplacesOnSale = itemSelector((item) =>
  MARKETPLACES.filter((id) => itemListings(item)[id]?.status?.listed || mayOfferSoldUnits(item, id)),
)
