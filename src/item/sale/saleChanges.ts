import { Timestamp } from 'firebase/firestore'
import { getLocalDate } from '#/core/dates/readDates'
import { TralixError } from '#/core/errors/TralixError'
import { toNumber } from '#/core/numbers/toNumber'
import { isBlank } from '#/model/emptiness'
import type { Item, StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { isOnSale, isSold } from '#/model/listing/listingState'
import { isStillInStock, stockAfterSale } from '#/model/listing/stockAfterSale'
import { transition } from '#/model/listing/transition'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import { getNewListingStatus } from '#/model/selectors/afterSale'
import { itemQuantity } from '#/model/selectors/quantities'
import { itemListingsSales, legacySaleDates, listingSales } from '#/model/selectors/sales'
import type { FieldChange } from '../document/fieldChanges'
import { listingChanges } from '../listing/transitionListing'
import type { ComposedSale } from './composeSale'

export interface SaleEntry {
  /** As the seller saw it. */
  item: Item
  /** As it was when she began to enter the sale. */
  itemAtStart: Item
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

const storedSalesOf = (stored: StoredItem, place: string) => listingSales(storedListingOf(stored, place))

const SALE_IS_GONE = 'This sale has been deleted in the meantime, so it could not be changed.'

const MAY_BE_RECORDED =
  'Another sale of this item has come in since you opened this form, so nothing was recorded. If yours is a further one, please open the form again.'

/** Of a sale that has come in meanwhile, the seller may be entering the same one. */
function mayBeRecorded(stored: StoredItem, { itemAtStart, marketplaceID, form }: SaleEntry): boolean {
  const known = itemListingsSales(itemAtStart).map(({ id }) => id)
  const others = itemListingsSales(stored).filter(({ id }) => !known.includes(id))
  const isDetectedThere = others.some(
    ({ source, marketplace }) => source === 'saleEvent' && marketplace === marketplaceID,
  )
  return isDetectedThere || (others.length > 0 && itemQuantity(stored) < Number(form.quantitySold))
}

/** The fields that a sale changes in the item as it is stored now, and no others. */
export function saleChanges(stored: StoredItem, entry: SaleEntry): FieldChange[] {
  const { marketplaceID, sale, saleToEdit } = entry
  const sales = storedSalesOf(stored, marketplaceID)
  const recorded = sales.find(
    ({ id, event_id }) => id === sale.id || (event_id && event_id === sale.event_id),
  )
  const isLegacy = saleToEdit?.source === 'saleRecord'
  const isStillThere = recorded || (isLegacy && hasLegacySale(stored, marketplaceID))
  if (saleToEdit?.id && !isStillThere) throw new TralixError(SALE_IS_GONE)
  if (!saleToEdit && !recorded && mayBeRecorded(stored, entry)) throw new TralixError(MAY_BE_RECORDED)

  // It may have been stored by this very form, whose answer was lost.
  const takesStock = !isLegacy && (!recorded || isStillInStock(recorded))
  const record: SaleRecord = {
    ...sale,
    id: recorded?.id ?? sale.id,
    ...(isLegacy && { source: 'listingSale' }),
  }

  return [
    ...detailChanges(stored, entry),
    ...(isLegacy ? legacySaleRemoval(stored, entry) : legacySaleDates(stored)),
    ...(takesStock ? stockChanges(stored, entry) : []),
    [
      [...homeOf(marketplaceID), 'sales'],
      recorded ? sales.map((old) => (old === recorded ? record : old)) : [...sales, record],
    ],
  ]
}

/** The oldest items tell of their sale by a listing's status alone. */
const hasLegacySale = (stored: StoredItem, place: string) =>
  Boolean(stored.saleRecord) ||
  (isSold(storedListingOf(stored, place) ?? {}) && storedSalesOf(stored, place).length === 0)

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

/** The form's table was worked out for the item as it was then. Here the same rules meet the stored one. */
function stockChanges(
  stored: StoredItem,
  { item, marketplaceID: saleMarketplace, form }: SaleEntry,
): FieldChange[] {
  const { stock, listings } = stockAfterSale(stored, {
    saleMarketplace,
    saleQuantity: toNumber(form.quantitySold, 0),
    shouldRelist: form.shouldRelistCheck,
  })

  const ofListings = listings.flatMap(({ marketplace, listing, quantity }): FieldChange[] => {
    if (isOnSale(listing) && form.manageMQCheck === false) return []
    const changes: FieldChange[] = [[['listings', marketplace, 'overrides', 'quantity'], String(quantity)]]
    const hasSoldOut = getNewListingStatus({ marketplace, saleMarketplace, quantity }) === 'sold'
    const isToRelist = !hasSoldOut && marketplace === saleMarketplace && form.shouldRelistCheck
    if (!hasSoldOut && !isToRelist) return changes

    const event = { type: 'sold', seen: item.listings[marketplace], isToRelist } as const
    const { change } = transition({ listing, event, marketplaceID: marketplace, now: Date.now() })
    return [...changes, ...listingChanges(marketplace, change)]
  })

  return [[['generalDetails', 'quantity'], String(stock)], ...ofListings]
}
