// An item's listings in the form of the inventory's search documents.
import { mapValues } from 'es-toolkit/object'
import { toNumber } from '#/core/numbers/toNumber'
import { getValidDate } from '../getValidDate'
import type { StoredItem } from '../item/Item'
import type { ListingsByPlace, StoredListing } from '../item/Listing'
import type { ListingAttemptMessage } from '../item/ListingAttemptMessage'
import type { ListingStatus } from '../item/ListingStatus'
import type { SaleRecord } from '../item/SaleRecord'
import { messagesIn } from '../listing/listingState'
import { MARKETPLACES } from '../marketplaces/marketplaces'
import { recordOrEmpty } from '../storedValues'
import { delistingDate, lastListingDate } from './dates'
import { categoryPathText } from './fields'
import { externalListings, itemListings, listingOverrides } from './listingSources'
import { getMissingSaleDetails } from './missingSaleDetails'
import { getGrossProfits, getNetProfits } from './profits'
import { listingSales } from './sales'
import { itemSelector } from './selector'
import {
  itemExternalListingsStatusMap,
  itemListingsStatusMap,
  type ListingStatusMap,
  statusOrDraft,
} from './statuses'

/**
 * Derived from what `listingMeta` returns, so a field added there or taken away changes the type
 * of `getListingsMeta` as well.
 */
type ListingMeta = ReturnType<typeof listingMeta>
/**
 * Only the id is certain: an account without one is dropped in `getListingAccounts`, while its
 * email and name may be missing.
 */
type ListingAccount = { marketplace: string; user_id: string; user_email?: string; user_name?: string }

function saleMeta(sale: SaleRecord, listing: StoredListing) {
  // The listing's marketplace wins over the sale's own, so a sale marked 'other' on a listing
  // marked 'ebay' is reported as 'ebay'.
  const marketplace = listing.marketplaceID || sale.marketplace
  // Kept for the net profit below, which starts from it: a price of 10 with fees of 1 gives 10
  // gross and 9 net. Without a numeric price both stay undefined.
  const grossProfits = getGrossProfits(sale)
  // Checked with the marketplace settled above, so a sale is not called incomplete for a
  // marketplace that its listing names.
  const isIncomplete = getMissingSaleDetails({ ...sale, marketplace }).length > 0
  return {
    id: sale.id,
    marketplace_fees: sale.marketplace_fees,
    other_fees: sale.other_fees,
    price_sold: sale.price_sold,
    product_cost: sale.product_cost,
    quantity: sale.quantity,
    shipping_cost: sale.shipping_cost,
    shipping_credit: sale.shipping_credit,
    date_sold: getValidDate(sale.date_sold),
    marketplace,
    gross_profits: grossProfits,
    net_profits: getNetProfits(sale, grossProfits),
    source: sale.source || 'listingSale',
    ...(isIncomplete && { is_missing_sale_details: true }),
  }
}

function attemptMessageMeta({ timestamp, message, origin, type }: ListingAttemptMessage) {
  return { timestamp: getValidDate(timestamp), message, origin, type }
}

function listingMeta(listing: StoredListing, status: ListingStatus | undefined) {
  // Read without the general details beneath, so a listing with no quantity or category of its own
  // gets undefined and an empty text. The text '0' is truthy and still becomes the number 0.
  const { quantity, categoryV2 } = listingOverrides(listing)
  const messages = listing.delistingAttemptMessages
  return {
    status: statusOrDraft(status),
    date_last_listed: getValidDate(lastListingDate(listing)),
    date_listed: getValidDate(listing.dateListed),
    listing_url: listing.listingURL || '',
    listing_id: listing.listedID || '',
    date_delisted: getValidDate(delistingDate(listing)),
    quantity: quantity ? toNumber(quantity) : undefined,
    delisting_attempt_messages: Array.isArray(messages)
      ? messagesIn(messages).map(attemptMessageMeta)
      : undefined,
    sales: listingSales(listing).map((sale) => saleMeta(sale, listing)),
    category: categoryPathText(categoryV2),
    last_item_shared_at: getValidDate(listing.lastItemSharedAt),
  }
}

/**
 * Each status is looked up by the key of its listing, so both maps must come from the same source
 * of listings.
 */
export const getListingsMeta = (
  listings: ListingsByPlace,
  statuses: ListingStatusMap,
): Record<string, ListingMeta> =>
  mapValues(listings, (listing, place) => listingMeta(recordOrEmpty(listing), statuses[place]))

/**
 * Copied first because `sort` works in place and would reorder the shared list.
 */
const MARKETPLACES_BY_NAME = [...MARKETPLACES].sort()

/** The marketplace accounts that the item was listed with. */
export function getListingAccounts(item?: StoredItem | null): ListingAccount[] {
  const listings = itemListings(item)
  // Walks the known marketplaces, not the listing keys: accounts come out in name order, and a
  // place outside the list is left out.
  return MARKETPLACES_BY_NAME.flatMap((marketplace) => {
    const { id, email, username } = recordOrEmpty(listings[marketplace]?.marketplaceAccount)
    // An empty array vanishes in `flatMap`, which drops marketplaces without a listing, without an
    // account, or with an account that has only an email.
    return id ? { marketplace, user_id: id, user_email: email, user_name: username } : []
  })
}

export const itemListingsMeta = itemSelector((item) =>
  getListingsMeta(itemListings(item), itemListingsStatusMap(item)),
)

export const itemExternalListingsMeta = itemSelector((item) =>
  getListingsMeta(externalListings(item), itemExternalListingsStatusMap(item)),
)

export const itemListingAccounts = itemSelector(getListingAccounts)
