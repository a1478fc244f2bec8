import { marketplaceNames } from '#/core/text/marketplaceNames'
import { transitionalStatus } from '#/model/item/ListingStatus'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import { getMissingSaleDetails } from '#/model/selectors/missingSaleDetails'
import { ESItemAllSales, ESItemListings } from './documentSales'
import type { ItemAlertGroup } from './InventoryListItem'

/** A question that is not answered counts as answered with no. */
export interface RowOptions {
  isMultiQuantityItemsEnabled?(): boolean
  isListableMarketplace?(marketplaceID: string): boolean
}

const groupOf = (groupKey: string, bulletKeys: string[]): ItemAlertGroup[] =>
  bulletKeys.length > 0 ? [{ groupKey, bulletKeys }] : []

/** What the item's sales lack. */
export function getItemWarnings(document: InventorySearchDocument): ItemAlertGroup[] {
  const sales = ESItemAllSales(document)
  if (sales.length === 0) return []

  const missing = new Set<string>(
    sales.filter((sale) => sale.is_missing_sale_details).flatMap(getMissingSaleDetails),
  )
  if (!document.item?.category) missing.add('category')
  return groupOf(
    'missing.saleDetails',
    Array.from(missing, (detail) => `missing.saleDetails.${detail}`),
  )
}

/** What is on its way to another status may stay as it is, as when the app has ended in the middle. */
const MAY_BE_ON_SALE: readonly unknown[] = ['listed', ...transitionalStatus]

const getListedMarketplaces = (document: InventorySearchDocument, { isListableMarketplace }: RowOptions) =>
  Object.entries(ESItemListings(document))
    .filter(([id, listing]) => MAY_BE_ON_SALE.includes(listing?.status) && isListableMarketplace?.(id))
    .map(([id]) => marketplaceNames(id))

/** For an item that has sold: where it could be sold again although nothing is left. */
export function getItemErrors(document: InventorySearchDocument, options: RowOptions): ItemAlertGroup[] {
  const listedOn = getListedMarketplaces(document, options)
  const quantity = document.item?.quantity
  if (options.isMultiQuantityItemsEnabled?.() && typeof quantity === 'number') {
    return quantity > 0 ? [] : groupOf('error.listing.quantity', listedOn)
  }
  return groupOf('This item is still listed on:', listedOn)
}
