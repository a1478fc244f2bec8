/*
 * Derives what the screens show from the raw sale detection state: rows, counts, request
 * parameters, device activity, failed delistings and the progress of a run. saleDetectionSelectors
 * closes over one state object and computes on each call, so it must be built again when the state
 * changes. Search documents pass through converters from the inventory screens, which gives
 * detected sales the same row shape as inventory items.
 */
import { TimestampTimeAgo } from '#/core/dates/TimestampTimeAgo'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { DelistProgress } from '#/item/listing/delistAll'
import { isListableMarketplace } from '#/marketplaces/handler/marketplaceHasCapability'
import { getValidTime } from '#/model/getValidDate'
import { MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'
import {
  DEVICE_ACTIVE_MS,
  type DetectedSaleHit,
  type DevicePresence,
  SD_MARKETPLACES,
} from '#/model/saleDetection'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import { listOrEmpty } from '#/model/storedValues'
import { ESItemListings } from '#/screens/Inventory/rows/documentSales'
import { elasticToInventoryItem } from '#/screens/Inventory/rows/elasticToInventoryItem'
import type { InventoryListItem, ItemAlertGroup } from '#/screens/Inventory/rows/InventoryListItem'
import type { SaleDetectionState } from './saleDetectionState'

export type DetectedSale = InventoryListItem & Pick<DetectedSaleHit, 'sale'>

export type MarketplaceDelist = DelistProgress & { marketplace: Marketplace }

/**
 * processing and success are not true together. When both are false, the run has ended with at
 * least one error.
 */
export interface DelistsStatus {
  itemDelists: MarketplaceDelist[]
  errors: MarketplaceDelist[]
  processing: boolean
  success: boolean
}

/**
 * A failed attempt matters only while the listing is in one of these states; once it is down, the
 * old messages are ignored.
 */
const STILL_UP = ['queueDelisting', 'delisting', 'listed']

/** The time at which a computer that sends no further report counts as off. */
export const activeUntil = ({ deviceId, lastPresenceEventDate }: DevicePresence) =>
  deviceId ? (getValidTime(lastPresenceEventDate) ?? 0) + DEVICE_ACTIVE_MS : 0

/**
 * Each error message becomes a group whose key is the whole text, such as "From Depop delist
 * attempt (5 mins ago): It failed. Try again."
 */
function failedDelistings(document: InventorySearchDocument): ItemAlertGroup[] {
  return Object.entries(ESItemListings(document))
    .filter(([, listing]) => STILL_UP.includes(listing?.status ?? ''))
    .flatMap(([marketplace, listing]) =>
      listOrEmpty(listing?.delisting_attempt_messages)
        .filter(({ type }) => type === 'error')
        .map(({ timestamp, message }) => {
          const timeAgo = TimestampTimeAgo(getValidTime(timestamp))
          const attempt = `From ${marketplaceNames(marketplace)} delist attempt`
          // Without a usable timestamp the bracket is left out.
          return { groupKey: `${attempt}${timeAgo ? ` (${timeAgo})` : ''}: ${message}`, bulletKeys: [] }
        }),
    )
}

export function saleDetectionSelectors(state: SaleDetectionState) {
  const { config, soldItems, settingsPopUp, searchPagination } = state
  return {
    // The total over all pages, not the rows at hand, and 0 before the first answer.
    count: () => state.searchResultMetrics.totalHits ?? 0,
    requestProps: () => ({ sortBy: settingsPopUp.sortBy, page: searchPagination.pageIndex }),
    dismissAllStatus: () => state.dismissAllSales.status,
    // The clock is read at the call, so the passing of time alone does not make a component draw
    // again. Without a device activeUntil gives 0, which is long past.
    hasActiveConnection: () => Date.now() < activeUntil(state.lastActiveDevice),
    // Looks at the switches alone, whether or not the marketplace is connected.
    isEnabledInAnyMarketplace: () => SD_MARKETPLACES.some((id) => config.saleDetection[id]?.enabled),

    results: (isMultiQuantityOn: boolean): DetectedSale[] =>
      soldItems.map(({ item, sale }) => ({
        ...elasticToInventoryItem(item, {
          isMultiQuantityItemsEnabled: () => isMultiQuantityOn,
          isListableMarketplace,
        }),
        sale,
      })),

    // Searches the loaded page only; an item that is not on it has no messages.
    delistingAttemptMessages(itemID: string): ItemAlertGroup[] {
      const hit = soldItems.find(({ item }) => item.item_id === itemID)
      return hit ? failedDelistings(hit.item) : []
    },

    /** Nothing until "Delist All" has been started for the item. */
    getItemDelistsStatus(itemID: string | undefined): DelistsStatus | undefined {
      const { listings } = state.itemsDellistAllProcess.find((each) => each.itemID === itemID) ?? {}
      // Going through MARKETPLACES keeps the order steady however the progress arrives. Example:
      // one success, one error and one idle give two entries, one of them in errors, with
      // processing and success both false.
      const itemDelists = MARKETPLACES.flatMap((marketplace) => {
        const progress = listings?.[marketplace]
        return progress && progress.status !== 'idle' ? { ...progress, marketplace } : []
      })
      // This must come before the summary: every() is true for an empty list, so an item without a
      // run would count as a success.
      if (itemDelists.length === 0) return undefined
      return {
        itemDelists,
        errors: itemDelists.filter(({ status }) => status === 'error'),
        processing: itemDelists.some(({ status }) => status === 'processing'),
        success: itemDelists.every(({ status }) => status === 'success'),
      }
    },
  }
}
