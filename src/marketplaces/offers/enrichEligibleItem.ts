/*
 * Merges a liked marketplace listing with the stored item it was matched to, giving the row an
 * offer is made from. The entry is spread first and the inventory's fields are laid over it. Most
 * of those come from the listing's overrides or the item's general details and end as an empty
 * string or 0 when both lack a value. Address, title and prices go the other way: a truthy value
 * of the entry wins.
 */
import { isValidDate } from '#/core/dates/readDates'
import { toNumber } from '#/core/numbers/toNumber'
import { getValidTime } from '#/model/getValidDate'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { ListableMarketplace } from '#/model/marketplaces/marketplaces'
import { conditionMapperAsString } from '#/model/taxonomy/mappers'
import type { EligibleItemToOffer } from './eligibleItemToOffer'

/** What an adapter knows of a liked listing before the inventory is asked. */
export type MarketplaceEntry = Pick<EligibleItemToOffer, 'listingId'> &
  Partial<Pick<EligibleItemToOffer, 'listingUrl' | 'title' | 'price' | 'marketplacePrice'>>

export type InventoryFields = Omit<
  EligibleItemToOffer,
  'id' | 'img' | 'likes' | 'likedAt' | 'listingId' | 'marketplaceId' | 'offersTo' | 'errors'
>

/** The marketplace's own address, title and prices stand; everything else is the inventory's. */
export function enrichEligibleItem<Entry extends MarketplaceEntry>(
  entry: Entry,
  item: StoredItem,
  marketplaceId: ListableMarketplace,
): Entry & InventoryFields {
  const general = item.generalDetails ?? {}
  const listing: StoredListing = item.listings?.[marketplaceId] ?? {}
  const overrides = listing.overrides ?? {}
  // The category comes from the override alone. Without one, its id and display name both end up
  // as empty strings.
  const category = overrides.categoryV2 || undefined
  // One fallback serves both price fields. With an override of '30', a general price of '20' and
  // an entry that has only a marketplacePrice of 25, the row gets price 30 and marketplacePrice
  // 25.
  const price = toNumber(overriding(overrides.price, general.price), 0)
  const condition = overriding(overrides.condition, conditionMapperAsString(marketplaceId)(general.condition))

  return {
    ...entry,
    userId: item.userID ?? '',
    itemId: item.itemID ?? '',
    condition: String(condition || ''),
    category: { id: category?.id ?? '', displayName: category?.displayPath?.join(' > ') ?? '' },
    costOfGoods: toNumber(general.cost, 0),
    listedAt: listedAt(listing),
    listingUrl: entry.listingUrl || listing.listingURL || '',
    sku: overriding(overrides.sku, general.sku) || '',
    title: entry.title || overriding(overrides.title, general.title) || '',
    price: entry.price || price,
    marketplacePrice: entry.marketplacePrice || price,
    brand: overrides.brand ?? '',
    labels: item.labels ?? [],
  }
}

/** An override counts even when the seller has emptied it. */
const overriding = <Value>(override: Value | undefined, general: Value) =>
  override === undefined ? general : override

function listedAt({ lastStatusDate, sales, dateListed, dateCreated }: StoredListing): string {
  // A missing or zero time becomes NaN and so an invalid date; a plain 0 would pass as 1 January
  // 1970.
  const lastListed = new Date(toNumber(lastStatusDate?.listed) || Number.NaN)
  if (isValidDate(lastListed)) return lastListed.toISOString()

  // Without a usable status date, the latest of these wins: a dateListed of 2000 and a dateCreated
  // of 1000 give 1970-01-01T00:00:02.000Z.
  const dates = [...(sales ?? []).map((sale) => sale.date_listed), dateListed, dateCreated]
  const times = dates.flatMap((date) => getValidTime(date) ?? [])
  // The length check matters, since Math.max of nothing is -Infinity and toISOString throws on the
  // invalid date that this makes.
  return times.length > 0 ? new Date(Math.max(...times)).toISOString() : ''
}
