/*
 * Turns the status flags on an item's listings into what the inventory asks for: where it is
 * listed, where and when it sold, and whether it counts as active, sold or a draft. Own and
 * external listings are first reduced to entries of true flags, and the maps, filters and the
 * search for a sold listing work on those entries. The item-level steps go through itemSelector,
 * so a result is remembered for each item object and shared by its callers, who must not change
 * it.
 */
import { mapValues } from 'es-toolkit/object'
import { getValidDate } from '../getValidDate'
import type { ListingsByPlace } from '../item/Listing'
import type { ListingStatus, ListingStatusKey } from '../item/ListingStatus'
import { lookUp } from '../lookUp'
import { LISTABLE_MARKETPLACES } from '../marketplaces/marketplaces'
import { isRecord } from '../storedValues'
import { externalListings, itemAllListings, itemListings } from './listingSources'
import { itemAllSales, itemSaleRecord } from './sales'
import { itemSelector } from './selector'

/** A listing's key with its true status keys, of which the first is its status. */
type ListingStatusEntry = { status: ListingStatusKey[]; listing: string }

export type ListingStatusMap = Record<string, ListingStatus>

export type InventoryStatus = 'active' | 'sold' | 'draft'

const trueKeys = (status: ListingStatus) =>
  (Object.keys(status) as ListingStatusKey[]).filter((key) => status[key] === true)

function statusEntries(listings: ListingsByPlace): ListingStatusEntry[] {
  const entries: ListingStatusEntry[] = []
  for (const listing in listings) {
    const status = listings[listing]?.status
    // A status record without a true flag still gives an entry, with an empty list; a listing
    // whose status is null or absent is left out.
    if (listing && isRecord(status)) entries.push({ status: trueKeys(status), listing })
  }
  return entries
}

function statusMap(entries: ListingStatusEntry[]): ListingStatusMap {
  const map: ListingStatusMap = {}
  // Only the first true flag survives: { listed: true, sold: true } becomes { listed: true }, and
  // no true flag gives {}.
  for (const { listing, status } of entries) map[listing] = status[0] ? { [status[0]]: true } : {}
  return map
}

/**
 * Looks through all the true flags, so a listing can count here under a flag that statusMap drops.
 */
const listingsWith = (key: ListingStatusKey, entries: ListingStatusEntry[]) =>
  entries.filter(({ status }) => status.includes(key)).map(({ listing }) => listing)

const isSold = ({ status }: ListingStatusEntry) => status.includes('sold') || status.includes('shipped')

/** The inventory calls a listing without a status a draft. */
export const statusOrDraft = (status: ListingStatus | undefined): ListingStatusKey | 'draft' =>
  (isRecord(status) && trueKeys(status)[0]) || 'draft'

export const itemListingsStatus = itemSelector((item) => statusEntries(itemListings(item)))

export const itemExternalListingsStatus = itemSelector((item) => statusEntries(externalListings(item)))

export const itemListingsStatusMap = itemSelector((item) => statusMap(itemListingsStatus(item)))

export const itemExternalListingsStatusMap = itemSelector((item) =>
  statusMap(itemExternalListingsStatus(item)),
)

export const itemStatusListed = itemSelector((item) => listingsWith('listed', itemListingsStatus(item)))

export const itemStatusNotListed = itemSelector((item) => listingsWith('notListed', itemListingsStatus(item)))

export const itemStatusByMarketplace = itemSelector((item) => {
  const listings: ListingsByPlace = itemListings(item)
  // A place without a status stays in the result as a draft, where statusEntries would skip it.
  return mapValues(listings, (listing) => ({ status: statusOrDraft(listing?.status) }))
})

/** The marketplace or other place where the item sold. */
export const itemMarketplaceSold = itemSelector(
  (item) =>
    itemSaleRecord(item)?.marketplace ||
    (itemListingsStatus(item).find(isSold) ?? itemExternalListingsStatus(item).find(isSold))?.listing,
)

/**
 * The place comes from the sale record or the first sold listing, but the date is read from the
 * listing at that place.
 */
export const itemDateSold = itemSelector((item) =>
  getValidDate(lookUp(itemAllListings(item), itemMarketplaceSold(item))?.dateSold),
)

/** An item of several units can be active and sold at once. */
export const itemInventoryStatus = itemSelector((item): InventoryStatus[] => {
  const listed = itemStatusListed(item)
  // Being listed at a place outside LISTABLE_MARKETPLACES does not make the item active.
  const isActive = LISTABLE_MARKETPLACES.some((marketplace) => listed.includes(marketplace))
  const hasSold = itemAllSales(item).length > 0 || itemDateSold(item) !== undefined
  if (isActive) return hasSold ? ['active', 'sold'] : ['active']
  return hasSold ? ['sold'] : ['draft']
})
