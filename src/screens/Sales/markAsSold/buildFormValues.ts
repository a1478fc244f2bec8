import { pick } from 'es-toolkit'
import { extractLocalDate } from '#/core/dates/printDates'
import { toNumber } from '#/core/numbers/toNumber'
import { getValidDate } from '#/model/getValidDate'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import type { FormSaleRecord, MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import type { StoredDate } from '#/model/item/StoredDate'
import { isStillInStock } from '#/model/listing/stockAfterSale'
import { lookUp } from '#/model/lookUp'
import { itemAllSales, itemSaleRecord } from '#/model/selectors/sales'

/** What the form holds. Stock and table are not among it: they follow the stored item. */
export type SaleEntries = Omit<
  MarkAsSoldValues,
  'currentQuantity' | 'newListingsQuantity' | 'quantitySold'
> & {
  quantitySold: number | string
}

const AMOUNTS = [
  'price_sold',
  'product_cost',
  'marketplace_fees',
  'shipping_cost',
  'shipping_credit',
  'other_fees',
] as const

/** Old sales hold texts. What is empty stays so, since 0 is an amount. */
function normalizeSaleRecord(sale: SaleRecord, marketplace: string): FormSaleRecord {
  const amounts = pick(sale, AMOUNTS)
  for (const name of AMOUNTS) if (amounts[name]) amounts[name] = toNumber(amounts[name], 0)
  return { ...amounts, marketplace }
}

function getListingPrice({ listings }: Item, place: string) {
  if (place !== 'ebay') return lookUp<Listing>(listings, place)?.overrides.price
  const formats = listings.ebay.marketplaceSpecifics.pricingFormatDetails
  return formats?.fixedPrice?.buyItNowPrice || formats?.auction?.buyItNowPrice
}

const priceAt = (item: Item, place: string) =>
  toNumber(getListingPrice(item, place) || item.generalDetails.price, 0)

/** The local day of the first that is a date. */
function dayOf(...dates: (StoredDate | undefined)[]): string {
  const date = dates.map(getValidDate).find(Boolean)
  return date ? extractLocalDate(date) : ''
}

function withRecord(item: Item, saleRecord: FormSaleRecord) {
  return {
    marketplaceID: saleRecord.marketplace,
    saleRecord,
    priceSold: saleRecord.price_sold ?? '',
    costOfItem: saleRecord.product_cost ?? '',
    marketplaceFees: saleRecord.marketplace_fees ?? '',
    shippingExpenses: saleRecord.shipping_cost ?? '',
    brand: item.generalDetails.brand ?? '',
    category: item.generalDetails.categoryV2 ?? undefined,
  }
}

function getDatesFromItem(item: Item, place: string, sale?: SaleRecord) {
  const listing = lookUp<Listing>(item.listings, place)
  // The listing's day is that of its last sale, which says nothing about the next.
  const isNextSale = !sale && itemAllSales(item).some(({ marketplace }) => marketplace === place)
  return {
    dateListed: dayOf(sale?.date_listed, listing?.dateListed, listing?.dateCreated, item.dateCreated),
    dateSold: dayOf(sale?.date_sold, isNextSale ? undefined : listing?.dateSold, Date.now()),
  }
}

/** The relist box counts only where it is offered, and is ticked there. */
const TAKING_STOCK = { quantitySold: 1, manageMQCheck: true, shouldRelistCheck: true }

/** A new sale. Until a place is chosen, the item's legacy sale is the best guess. */
export function buildFormValues(item: Item, place = ''): SaleEntries {
  const legacy = place ? undefined : itemSaleRecord(item)
  const saleRecord = legacy?.marketplace
    ? normalizeSaleRecord(legacy, legacy.marketplace)
    : {
        marketplace: place,
        price_sold: priceAt(item, place),
        product_cost: toNumber(item.generalDetails.cost),
        shipping_cost: 0,
      }
  return {
    ...withRecord(item, saleRecord),
    ...getDatesFromItem(item, saleRecord.marketplace),
    ...TAKING_STOCK,
  }
}

export const takesStock = (sale?: SaleRecord) => !sale?.id || isStillInStock(sale)

export function buildFormValuesFromSaleToEdit(item: Item, sale: SaleRecord, routePlace = ''): SaleEntries {
  const place = sale.marketplace || routePlace
  const saleRecord = normalizeSaleRecord(sale, place)
  return {
    ...withRecord(item, { ...saleRecord, price_sold: saleRecord.price_sold ?? priceAt(item, place) }),
    ...getDatesFromItem(item, place, sale),
    costOfItem: sale.product_cost ?? sale.product_cost_original ?? '',
    ...(takesStock(sale) ? TAKING_STOCK : { quantitySold: sale.quantity || 1 }),
  }
}
