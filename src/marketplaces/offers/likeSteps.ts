import { maxBy } from 'es-toolkit'
import { filter, groupBy, map, mergeMap, type Observable, type OperatorFunction, pipe, toArray } from 'rxjs'
import { randomUUID } from '#/core/text/randomUUID'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { ListableMarketplace } from '#/model/marketplaces/marketplaces'
import type { EligibleItemsPage } from './eligibleItemToOffer'
import type { MarketplaceEntry } from './enrichEligibleItem'
import { areEligibleOfferItemInTralix$, getItemsByListingIds } from './inventoryMatch'
import { filterByLastOfferSentAndAddError$, getOffers } from './offerHistory'

/** One buyer's like. Its `itemId` is the marketplace's identifier of the listing. */
export type Like = { itemId: string; createdAt: string; img: string }

/** One list for each listing, once all records are in. */
export function groupByListedId<Record extends { itemId: string }>(): OperatorFunction<Record, Record[]> {
  return pipe(
    groupBy(({ itemId }) => itemId),
    mergeMap((group) => group.pipe(toArray())),
  )
}

/** What the likes of one listing say by themselves. */
export function describeLikes(marketplaceId: ListableMarketplace, likes: Like[]) {
  const newest = maxBy(likes, ({ createdAt }) => Date.parse(createdAt))
  return {
    id: randomUUID(),
    marketplaceId,
    listingId: newest?.itemId ?? '',
    img: newest?.img ?? '',
    likes: likes.length,
    likedAt: newest?.createdAt,
  }
}

/** Keeps the entries that are listed items of the inventory, and adds the inventory's values. */
export function matchWithInventory<Entry extends MarketplaceEntry>(
  context: WithApiClient,
  marketplaceId: ListableMarketplace,
) {
  const api = { getItemsByListingIds: getItemsByListingIds.bind(null, context) }
  return (entries: Observable<Entry>) =>
    entries.pipe(
      toArray(),
      mergeMap((eligibleItemsToOffer) =>
        areEligibleOfferItemInTralix$(api, { eligibleItemsToOffer, marketplaceId }),
      ),
      map(({ eligibleItem }) => eligibleItem),
    )
}

/** Keeps the items whose buyers have had no offer since their like. */
export function keepDueAnOffer<Item extends { listingId: string; likedAt?: string }>(
  context: WithApiClient,
  marketplaceId: ListableMarketplace,
  { skipOffersSentFilter = false } = {},
): OperatorFunction<Item, Item> {
  const api = { getOffers: getOffers.bind(null, context) }
  return pipe(
    toArray(),
    mergeMap((eligibleItemsToOffer) =>
      filterByLastOfferSentAndAddError$(api, { eligibleItemsToOffer, marketplaceId, skipOffersSentFilter }),
    ),
  )
}

/** An earlier step drops an item by emptying its `id`. Emits the others as one list. */
export function filterByEligibleItemId<Item extends { id: string }>(): OperatorFunction<Item, Item[]> {
  return pipe(
    filter(({ id }) => id !== ''),
    toArray(),
  )
}

/** For a feed that names its next page by a cursor, and its last page by none. */
export const cursorMeta = (cursor?: string | null): EligibleItemsPage['meta'] => ({
  cursor: cursor ?? '',
  hasMoreItems: Boolean(cursor),
  lastFetchAt: new Date().toISOString(),
})

/** For a feed whose pages have numbers. `total` counts the items of this page. */
export const numberedMeta = (
  page: number,
  hasMoreItems: boolean,
  total: number,
): EligibleItemsPage['meta'] => ({
  ...cursorMeta(),
  nextPage: page + 1,
  hasMoreItems,
  total,
})
