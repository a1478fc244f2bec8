/*
 * Finds the stored item behind each liked listing. The listing identifiers go out in paced groups,
 * the answers come back as one list, and that list is indexed by identifier so that each entry can
 * look up its item and be enriched from it. The request function is passed in as a dependency,
 * which lets tests replace the web API.
 */
import { mergeMap, type Observable } from 'rxjs'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { StoredItem } from '#/model/item/Item'
import type { ListableMarketplace } from '#/model/marketplaces/marketplaces'
import type { EligibleItemToOffer } from './eligibleItemToOffer'
import { enrichEligibleItem, type InventoryFields, type MarketplaceEntry } from './enrichEligibleItem'
import { fetchByListingIds } from './fetchByListingIds'

type ItemsByListingIdsQuery = { listingIds: string[]; marketplaceId: string }

export async function getItemsByListingIds(
  { apiClient }: WithApiClient,
  params: ItemsByListingIdsQuery,
): Promise<StoredItem[]> {
  return (await apiClient.get<StoredItem[]>('/api/item/items-by-listing-ids', { params })).data
}

type MatchedItem<Entry = EligibleItemToOffer> = {
  eligibleItem: Entry & InventoryFields
  tralixItem: StoredItem
}

/**
 * Milliseconds waited before each request, the first ones included.
 */
const PAUSE_MS = 200

/**
 * Links each entry to the inventory item that is listed under its listing identifier, and drops the others.
 * Emits one by one, in the given order, once every answer is in.
 */
export function areEligibleOfferItemInTralix$<Entry extends MarketplaceEntry>(
  dependencies: { getItemsByListingIds(query: ItemsByListingIdsQuery): Promise<StoredItem[]> },
  {
    eligibleItemsToOffer,
    marketplaceId,
  }: { eligibleItemsToOffer: Entry[]; marketplaceId: ListableMarketplace },
): Observable<MatchedItem<Entry>> {
  const fetchItems = (listingIds: string[]) =>
    dependencies.getItemsByListingIds({ listingIds, marketplaceId })

  return fetchByListingIds(eligibleItemsToOffer, PAUSE_MS, fetchItems).pipe(
    mergeMap((items) => {
      const listedItems = listedByListingId(items, marketplaceId)
      // Walking the entries, not the fetched items, keeps the given order whatever order the
      // answers came in. An empty array drops an entry that has no match.
      return eligibleItemsToOffer.flatMap((entry) => {
        const tralixItem = listedItems.get(String(entry.listingId))
        return tralixItem
          ? { eligibleItem: enrichEligibleItem(entry, tralixItem, marketplaceId), tralixItem }
          : []
      })
    }),
  )
}

/** Some marketplaces' identifiers are stored as numbers. */
function listedByListingId(items: StoredItem[], marketplaceId: ListableMarketplace) {
  // This filter has to run before the map is built. Of two items with the same identifier the
  // later one wins, so a delisted copy could otherwise replace the listed one.
  const listed = items.filter(({ listings }) => listings?.[marketplaceId]?.status?.listed === true)
  return new Map(listed.map((item) => [String(item.listings?.[marketplaceId]?.listedID), item]))
}
