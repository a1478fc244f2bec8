/*
 * Maps one search document to the flat row that the inventory list works with. Small readers check
 * the type of the item's fields and fall back to an empty value, so a damaged field does not spoil
 * the rest of the row. Listings, the latest sale and the alerts come from helpers that read the
 * same document.
 */
import { isString } from '#/core/text/isString'
import { getValidDate, getValidTime } from '#/model/getValidDate'
import { byMarketplace } from '#/model/marketplaces/marketplaces'
import type { InventorySearchDocument, SearchDate } from '#/model/search/InventorySearchDocument'
import { listOrEmpty, recordOrEmpty } from '#/model/storedValues'
import { ESItemListings, getLastSoldInfo } from './documentSales'
import type { InventoryListItem } from './InventoryListItem'
import { getItemErrors, getItemWarnings, type RowOptions } from './itemAlerts'

// The engine hands a document back as it was given, with fields of any type.
const text = (value: unknown) => (isString(value) || typeof value === 'number' ? String(value) : '')
/**
 * Drops single entries that are not text: `['a', 3]` gives `['a']`.
 */
const texts = (values: string[] | undefined) => listOrEmpty(values).filter(isString)
/**
 * Numeric strings are not converted. A price of `'5'` therefore ends up as 0, and such a quantity
 * as undefined.
 */
const number = (value: unknown) => (typeof value === 'number' ? value : undefined)
const time = (value: SearchDate | undefined) => getValidTime(value) ?? null

/**
 * With the default options no marketplace counts as listable, so the row carries no errors.
 */
export function elasticToInventoryItem(
  document: InventorySearchDocument,
  options: RowOptions = {},
): InventoryListItem {
  const item = recordOrEmpty(document.item)
  const listings = ESItemListings(document)
  const { marketplaceSold, dateSold } = getLastSoldInfo(document)
  // Accepts one status or a list of them: `'sold'` and `['sold']` both give `['sold']`.
  const status = texts([item.status ?? []].flat())

  // `dateModified` turns to the creation date only if `date_listed` is null or undefined; an
  // unreadable one gives null. An undated latest sale can bring warnings but no errors.
  return {
    itemID: document.item_id,
    objectID: text(document.doc_id),
    origin: text(item.origin),
    title: text(item.title),
    sku: text(item.sku),
    previewImg: text(item.cover),
    price: number(item.price) ?? 0,
    quantity: number(item.quantity),
    notes: text(item.notes),
    labels: texts(item.labels),
    status: status.length > 0 ? status : ['draft'],
    listings: byMarketplace((id) => ({
      status: listings[id]?.status ?? 'idle',
      url: listings[id]?.listing_url,
    })),
    marketplace: [
      ...texts(item.listed_on).map((id) => `${id} listed`),
      ...texts(item.not_listed_on).map((id) => `${id} not listed`),
    ],
    dateCreated: time(item.date_created),
    dateModified: time(item.date_listed ?? item.date_created),
    lastListedDate: time(item.date_last_listed),
    dateForStaleCalculation: time(item.date_for_stale_calculation),
    dateListedByMarketplace: byMarketplace((id) => getValidDate(listings[id]?.date_listed)),
    dateLastListedByMarketplace: byMarketplace((id) =>
      getValidDate(listings[id]?.date_last_listed ?? listings[id]?.date_listed),
    ),
    dateSold: time(dateSold),
    marketplaceSold: text(marketplaceSold) || undefined,
    carrier: text(document.shipping?.carrier) || null,
    dateShipped: time(document.shipping?.date_shipped),
    warnings: getItemWarnings(document),
    errors: dateSold ? getItemErrors(document, options) : [],
  }
}
