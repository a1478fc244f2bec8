/*
 * Builds the document by which the inventory search finds an item. Selectors work out the item's
 * state, while the small converters here reshape sales and listings. Dates pass through the date
 * helper and become ISO text or undefined, and most free texts pass through the text helper, so
 * blank ones count as missing.
 */
import { mapValues, pick } from 'es-toolkit/object'
import type { StoredItem } from '#/model/item/Item'
import type { ListingsByPlace, StoredListing } from '#/model/item/Listing'
import type { SaleRecord } from '#/model/item/SaleRecord'
import type { StoredDate } from '#/model/item/StoredDate'
import { messagesIn } from '#/model/listing/listingState'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type {
  InventorySearchDocument,
  SearchListing,
  SearchSale,
} from '#/model/search/InventorySearchDocument'
import {
  itemDateCreated,
  itemDateForStaleCalculation,
  itemDateModified,
  itemFirstDateListed,
  itemLastDateListed,
  lastListingDate,
} from '#/model/selectors/dates'
import {
  itemCategory,
  itemImagePreviewURL,
  itemLabels,
  itemPrice,
  itemShippingDetails,
} from '#/model/selectors/fields'
import { externalListings, itemGeneralDetails, itemListings } from '#/model/selectors/listingSources'
import { getMissingSaleDetails } from '#/model/selectors/missingSaleDetails'
import { itemQuantityForMq } from '#/model/selectors/quantities'
import { itemSaleRecord, listingSales } from '#/model/selectors/sales'
import { itemInventoryStatus, itemStatusListed, statusOrDraft } from '#/model/selectors/statuses'
import { date, text } from './indexedValues'

/**
 * The check for missing details gets the whole stored sale, not the picked fields, so it can also
 * look at details that the document leaves out.
 */
const toSale = (sale: SaleRecord): SearchSale => ({
  ...pick(sale, [
    'marketplace',
    'price_sold',
    'product_cost',
    'marketplace_fees',
    'shipping_cost',
    'quantity',
  ]),
  date_sold: date(sale.date_sold),
  is_missing_sale_details: getMissingSaleDetails(sale).length > 0,
})

/**
 * A listing carries its own sales, apart from the item's own sale in the document's top-level
 * field. Delisting messages are cut down to the four named fields.
 */
const toListing = (listing: StoredListing): SearchListing => ({
  status: statusOrDraft(listing.status),
  listing_url: text(listing.listingURL),
  date_listed: date(listing.dateListed),
  date_last_listed: date(lastListingDate(listing)),
  sales: listingSales(listing).map(toSale),
  delisting_attempt_messages: messagesIn(listing.delistingAttemptMessages).map((message) =>
    pick(message, ['type', 'origin', 'timestamp', 'message']),
  ),
})

/**
 * A place whose listing is empty keeps its key with the value undefined.
 */
const toListings = (listings: ListingsByPlace) =>
  mapValues(listings, (listing) => (listing ? toListing(listing) : undefined))

export function toSearchDocument(itemID: string, item: StoredItem): InventorySearchDocument {
  const general = itemGeneralDetails(item)
  // Used twice: as it is, and to work out the marketplaces that are left. Whatever is in
  // MARKETPLACES but not in this list ends up in not_listed_on.
  const listedOn = itemStatusListed(item)
  // NaN is turned into undefined below, because JSON would write NaN as null, while an undefined
  // field is left out.
  const quantity = itemQuantityForMq(item)
  // An item without a sale of its own gets an empty record as its sale, not undefined.
  const ownSale = itemSaleRecord(item)
  // May be missing, in which case carrier and shipping date both come out undefined.
  const shipping = itemShippingDetails(item)
  return {
    item_id: itemID,
    doc_id: itemID,
    doc_status: 'active',
    item: {
      title: text(general.title),
      sku: text(general.sku),
      notes: text(general.notes),
      cover: itemImagePreviewURL(item),
      price: itemPrice(item),
      quantity: Number.isNaN(quantity) ? undefined : quantity,
      category: itemCategory(item)?.id,
      status: itemInventoryStatus(item),
      origin: item.origin ?? 'tralix',
      labels: [...itemLabels(item)],
      listed_on: listedOn,
      not_listed_on: MARKETPLACES.filter((id) => !listedOn.includes(id)),
      date_created: date(itemDateCreated(item)),
      date_modified: date(itemDateModified(item)),
      date_listed: date(itemFirstDateListed(item)),
      date_last_listed: date(itemLastDateListed(item)),
      date_for_stale_calculation: date(itemDateForStaleCalculation(item)),
    },
    listings: toListings(itemListings(item)),
    external_listings: toListings(externalListings(item)),
    sale: ownSale ? toSale(ownSale) : {},
    shipping: { carrier: text(shipping?.carrier), date_shipped: date(shipping?.date_shipped as StoredDate) },
  }
}
