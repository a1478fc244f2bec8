/*
 * Derives form data, listing statuses, sales totals and status flags from one item state.
 * bindItemSelectors closes over a state and returns functions that compute when called; the
 * costlier parts go through perItem, whose cache hangs on the item object. An item must therefore
 * be replaced and not changed in place, or its cached results go stale. Without an open item,
 * blank initial values serve the selectors that need an item.
 */
import { mapValues, pick, sumBy } from 'es-toolkit'
import { toNumber } from '#/core/numbers/toNumber'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item } from '#/model/item/Item'
import type { Listing } from '#/model/item/Listing'
import { firstStatusKey } from '#/model/item/ListingStatus'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { lookUp } from '#/model/lookUp'
import { MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import { saleProfit } from '#/model/selectors/profits'
import { isMultiQuantity } from '#/model/selectors/quantities'
import { itemAllSales, itemListingsSales, itemSaleRecord } from '#/model/selectors/sales'
import { itemStatusByMarketplace } from '#/model/selectors/statuses'
import type { ItemState, ItemStoreStatus } from './itemState'

const ITEM_FORM_FIELDS = ['type', 'itemID', 'userID', 'version', 'labels', 'generalDetails'] as const

const LISTING_FORM_FIELDS = [
  'type',
  'marketplaceID',
  'overrides',
  'categorySpecifics',
  'marketplaceSpecifics',
] as const

/** The part of an item that the seller edits. Statuses, addresses, dates, messages and sales stay out. */
export type ItemFormData = Pick<Item, (typeof ITEM_FORM_FIELDS)[number]> & {
  listings: { [M in Marketplace]: Pick<Listing<M>, (typeof LISTING_FORM_FIELDS)[number]> }
}

/** Each part is worked out once for an item, so it keeps its identity while only the store's status changes. */
function perItem<Result>(compute: (item: Item, marketplaceID: string) => Result) {
  // The keys are weak, so an item's results can be collected together with the item.
  const results = new WeakMap<Item, Map<string, Result>>()
  return (item: Item, marketplaceID = 'general'): Result => {
    const ofItem = results.get(item) ?? new Map<string, Result>()
    // An undefined result would be worked out again at each call, as ?? cannot tell it from a
    // missing one. The parts below return objects or arrays.
    const result = ofItem.get(marketplaceID) ?? compute(item, marketplaceID)
    results.set(item, ofItem.set(marketplaceID, result))
    return result
  }
}

const formData = perItem(
  (item) =>
    ({
      ...pick(item, ITEM_FORM_FIELDS),
      listings: mapValues(item.listings, (listing) => pick(listing, LISTING_FORM_FIELDS)),
    }) as ItemFormData,
)

const listedMarketplaces = perItem((item) => {
  const statuses = itemStatusByMarketplace(item)
  return MARKETPLACES.filter((id) => statuses[id]?.status === 'listed')
})

/**
 * 'general' is no filter here: it is perItem's default and takes in the sales of all marketplaces.
 */
const listingsSales = perItem((item, marketplaceID) =>
  itemAllSales(item).filter(
    ({ marketplace }) => marketplaceID === 'general' || marketplace === marketplaceID,
  ),
)

/**
 * Amounts are summed by sale record and not multiplied by the quantity: a sale with quantity 2 and
 * price_sold 30 adds 2 to quantity_sold and 30 to total_incoming. A sale without a quantity counts
 * as one piece.
 */
const saleSummary = perItem((item, marketplaceID) => {
  const total = (amountOf: (sale: SaleRecord) => unknown) =>
    sumBy(listingsSales(item, marketplaceID), (sale) => toNumber(amountOf(sale), 0))
  return {
    quantity_sold: total((sale) => sale.quantity ?? 1),
    total_incoming: total((sale) => sale.price_sold),
    marketplace_fees: total((sale) => sale.marketplace_fees),
    shipping_expenses: total((sale) => sale.shipping_cost),
    cost_of_goods: total((sale) => sale.product_cost),
    total_profit: total(saleProfit),
  }
})

const NO_ITEM = getInitFormValues()

/** The selectors of the item store, applied to one state. */
export function bindItemSelectors(state: ItemState) {
  // An idle state hides its item even if it still holds one, as after a failed load, which sets
  // the status to 'idle' and leaves the item in place.
  const item = state.status === 'idle' ? undefined : state.item
  const itemOrDefault = item ?? NO_ITEM
  const isIn = (...statuses: ItemStoreStatus[]) => statuses.includes(state.status)
  const listing = (marketplaceID: string): Listing | undefined => item && lookUp(item.listings, marketplaceID)

  return {
    root: () => state,
    item: () => item,
    // 'saved' and 'created' are neither idle nor ready, so one of these two checks is not the
    // negation of the other.
    isIdle: () => isIn('idle', 'loading', 'saving', 'creating'),
    isCreating: () => isIn('creating', 'new'),
    isReady: () => isIn('new', 'loaded'),
    isNew: () => isIn('new'),
    isNewItem: () => !item?.itemID,
    formData: () => formData(itemOrDefault),

    listing,
    listingStatus: (marketplaceID: string) => firstStatusKey(listing(marketplaceID)?.status) ?? 'notListed',
    listedMarketplaces: () => listedMarketplaces(itemOrDefault),
    listingAttemptMsgs: (marketplaceID: string) => listing(marketplaceID)?.listingAttemptMessages,
    delistingAttemptMsgs: (marketplaceID: string) => listing(marketplaceID)?.delistingAttemptMessages,

    isMQItem: () => isMultiQuantity(item?.generalDetails.quantity),
    isMQSold: () => itemListingsSales(itemOrDefault).length > 0,
    isItemSold: () => listingsSales(itemOrDefault).length > 0,
    saleRecord: () => itemSaleRecord(itemOrDefault),
    // An undefined marketplaceID triggers perItem's default, 'general', and so covers the whole
    // item.
    listingsSales: (marketplaceID?: string) => listingsSales(itemOrDefault, marketplaceID),
    saleSummary: (marketplaceID?: string) => saleSummary(itemOrDefault, marketplaceID),

    hasAISuggestions: () => item?.hasAISuggestions,
    itemAISuggestions: () => item?.suggestions,
  }
}

export type ItemSelectors = ReturnType<typeof bindItemSelectors>
