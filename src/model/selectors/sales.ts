import { randomUUID } from '#/core/text/randomUUID'
import { getValidTime } from '../getValidDate'
import type { StoredItem } from '../item/Item'
import type { ListingsByPlace, StoredListing } from '../item/Listing'
import type { SaleRecord } from '../item/SaleRecord'
import type { StoredDate } from '../item/StoredDate'
import { lookUp } from '../lookUp'
import { isRecord, listOrEmpty } from '../storedValues'
import { externalListings, itemAllListings, itemListings } from './listingSources'
import { getGrossProfits, saleProfit } from './profits'
import { itemSelector } from './selector'

export const SALE_RECORD_SORT_KEY = 'date_sold'

/** The item's legacy sale as a sale like any other: one unit, dated by its listing where it has no dates. */
export function getSaleRecord(item?: StoredItem | null): SaleRecord | undefined {
  const sale = item?.saleRecord
  if (!isRecord(sale)) return undefined

  const listing = lookUp(itemListings(item), sale.marketplace)
  const external = lookUp(externalListings(item), sale.marketplace)
  return {
    ...sale,
    date_sold: sale.date_sold || listing?.dateSold || external?.dateSold || undefined,
    date_listed: sale.date_listed || listing?.dateListed || external?.dateListed || undefined,
    quantity: 1,
    source: 'saleRecord',
    id: randomUUID(),
  }
}

/**
 * The legacy sale's dates as fields of its own; absent ones change nothing. To be written before its listing's
 * dates become those of another sale.
 */
export function legacySaleDates(item: StoredItem): [path: string[], date: StoredDate | undefined][] {
  const sale = getSaleRecord(item)
  return [
    [['saleRecord', 'date_sold'], sale?.date_sold],
    [['saleRecord', 'date_listed'], sale?.date_listed],
  ]
}

export const listingSales = (listing: StoredListing | undefined): SaleRecord[] =>
  listOrEmpty(listing?.sales).filter(isRecord)

export const getListingsSales = (listings: ListingsByPlace) => Object.values(listings).flatMap(listingSales)

const saleTime = (sale: SaleRecord) => getValidTime(sale[SALE_RECORD_SORT_KEY]) ?? Number.MAX_SAFE_INTEGER

/** Earliest first; sales without a date come last. */
export function getAllSales(sales: readonly SaleRecord[], legacySale?: SaleRecord | null): SaleRecord[] {
  const all = sales.filter(isRecord)
  if (legacySale) all.push({ ...legacySale, id: randomUUID() })
  return all.sort((a, b) => saleTime(a) - saleTime(b))
}

export const itemSaleRecord = itemSelector(getSaleRecord)

export const itemListingsSales = itemSelector((item) => getListingsSales(itemAllListings(item)))

export const itemAllSales = itemSelector((item) => getAllSales(itemListingsSales(item), itemSaleRecord(item)))

export const itemAllSalesSortBySoldDate = itemAllSales

/** Of the legacy sale only, like `itemNetProfits`. */
export const itemGrossProfits = itemSelector((item) => getGrossProfits(itemSaleRecord(item)))

export const itemNetProfits = itemSelector((item) => saleProfit(itemSaleRecord(item)))
