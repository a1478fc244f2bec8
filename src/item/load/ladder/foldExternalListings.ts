import { uniqBy } from 'es-toolkit/array'
import { merge } from 'es-toolkit/object'
import { getValidTime } from '#/model/getValidDate'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { externalListings } from '#/model/selectors/listingSources'
import { listingSales } from '#/model/selectors/sales'
import { statusOrDraft } from '#/model/selectors/statuses'
import { isRecord } from '#/model/storedValues'
import { listingOf } from '../draft'

/** Moves what an old item kept among its external listings into the marketplace's own listing. */
export function foldExternalListings(item: StoredItem, marketplace: Marketplace, keys: readonly string[]) {
  const listing = listingOf(item, marketplace)
  const external = externalListings(item)
  const entries: StoredListing[] = keys.flatMap((key) => (isRecord(external[key]) ? external[key] : []))
  const [entry] = entries

  if (entry) {
    const sales = [...entries, listing].flatMap(listingSales).map((sale) => ({ ...sale, marketplace }))
    merge(listing, entry)
    // Merged like the rest, one sale would overwrite another, and "notListed" would stay ahead of "sold".
    listing.sales = uniqBy(sales, (sale) => sale.id ?? getValidTime(sale.date_sold) ?? sale)
    if (statusOrDraft(entry.status) !== 'draft') listing.status = entry.status
  }
  listing.marketplaceID = marketplace
  for (const key of keys) delete external[key]
}
