import { Timestamp } from 'firebase/firestore'
import { getLocalDate } from '#/core/dates/readDates'
import { toNumber } from '#/core/numbers/toNumber'
import { isBlank } from '#/model/emptiness'
import type { Item, StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { isTralixSupportedMarketplace, MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { listingSales } from '#/model/selectors/sales'
import type { FieldChange } from '../document/fieldChanges'
import type { ComposedSale } from './composeSale'

export interface SaleEntry {
  /** As loaded: its quantities are those that the seller saw. */
  item: Item
  marketplaceID: string
  form: MarkAsSoldValues & { marketplaceBrand?: string }
  sale: ComposedSale
  saleToEdit?: SaleRecord
}

export const isExternalMarketplace = (place: string) => !isTralixSupportedMarketplace(place)

/** Where the listing of a place of sale is kept. */
const homeOf = (place: string) =>
  [isExternalMarketplace(place) ? 'externalListings' : 'listings', place] as const

function storedListingOf(stored: StoredItem, place: string): StoredListing | undefined {
  return stored[homeOf(place)[0]]?.[place]
}

export const storedSalesOf = (stored: StoredItem, place: string) =>
  listingSales(storedListingOf(stored, place))

/** The fields that a sale changes in the item as it is stored now, and no others. */
export function saleChanges(stored: StoredItem, entry: SaleEntry): FieldChange[] {
  const { marketplaceID, sale, saleToEdit } = entry
  const sales = storedSalesOf(stored, marketplaceID)
  const isRecorded = sales.some(({ id }) => id === sale.id)
  const isLegacy = saleToEdit?.source === 'saleRecord'
  const isAppended = !isRecorded && (isLegacy || !saleToEdit?.id)
  // A correction leaves the stock alone, and so does a new sale that is sent a second time.
  const takesStock = !saleToEdit?.quantity && (Boolean(saleToEdit?.id) || !isRecorded)

  const record: SaleRecord = isLegacy ? { ...sale, source: 'listingSale' } : sale
  const newSales = isAppended ? [...sales, record] : sales.map((old) => (old.id === sale.id ? record : old))

  return [
    ...detailChanges(stored, entry),
    ...(isLegacy ? legacySaleRemoval(stored, entry) : []),
    ...(takesStock ? stockChanges(entry) : []),
    [[...homeOf(marketplaceID), 'sales'], newSales],
  ]
}

/** An item from before there were quantities is out of stock only by its legacy sale, so that is written down. */
function legacySaleRemoval(stored: StoredItem, { item }: SaleEntry): FieldChange[] {
  const hasQuantity = !isBlank(stored.generalDetails?.quantity)
  return [
    [['saleRecord'], null],
    [['generalDetails', 'quantity'], hasQuantity ? undefined : item.generalDetails.quantity],
  ]
}

function detailChanges(stored: StoredItem, { form }: SaleEntry): FieldChange[] {
  const { saleRecord, dateListed, dateSold, brand, marketplaceBrand, category } = form
  const place = saleRecord.marketplace
  const listedAt = dateListed ? toNumber(getLocalDate(dateListed).getTime()) : undefined
  const isNewPlace = isExternalMarketplace(place) && !storedListingOf(stored, place)

  const fields: StoredListing = {
    ...(isNewPlace && initExternalMarketplace(place)),
    dateListed: listedAt && Timestamp.fromMillis(listedAt),
    dateSold: dateSold ? toNumber(getLocalDate(dateSold).getTime()) : undefined,
    // One write cannot name both a record and a field in it.
    ...(marketplaceBrand && { overrides: undefined }),
  }
  return [
    ...Object.entries(fields).map(([field, value]): FieldChange => [[...homeOf(place), field], value]),
    [[...homeOf(place), 'overrides', 'brand'], marketplaceBrand || undefined],
    [['generalDetails', 'brand'], brand || undefined],
    [['generalDetails', 'categoryV2'], category || undefined],
  ]
}

function initExternalMarketplace(place: string): StoredListing {
  const now = Date.now()
  return {
    marketplaceID: place,
    type: 'listing',
    status: { sold: true },
    dateCreated: now,
    dateLastModified: now,
    categorySpecifics: {},
    overrides: {},
    marketplaceSpecifics: {},
  }
}

function stockChanges({ item, form }: SaleEntry): FieldChange[] {
  const lessSold = (stock: unknown) =>
    String(Math.max(0, toNumber(stock, 0) - toNumber(form.quantitySold, 0)))

  return [
    [['generalDetails', 'quantity'], lessSold(form.currentQuantity)],
    ...MARKETPLACES.flatMap((id): FieldChange[] => {
      const after = form.newListingsQuantity.find(({ marketplace }) => marketplace === id)
      const quantity = after ? String(after.quantity) : lessSold(item.listings[id]?.overrides.quantity)
      return [
        [['listings', id, 'overrides', 'quantity'], quantity],
        [['listings', id, 'status'], after?.status === 'sold' ? { sold: true } : undefined],
      ]
    }),
  ]
}
