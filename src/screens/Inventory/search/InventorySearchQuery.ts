import type { InventoryStatus } from '#/model/selectors/statuses'
import type { SortOptionKey } from './sortOptions'

export type DateFilterName =
  'date_sold' | 'date_created' | 'last_modified_date' | 'date_for_stale_calculation'

/** Two day texts; the end is empty while it is not chosen. */
export type DayRange = { dateStart: string; dateEnd: string }

export type DateFilter = {
  type: 'date-filter'
  name: DateFilterName
  value: DayRange
  /** The two texts are the engine's bounds as they stand. */
  keepOriginalDates?: boolean
}

export type BinaryFilter = {
  type: 'binary-filter'
  name: 'duplicates' | 'missing_sale_details' | 'sold_but_listed'
}

/** Marketplaces that items were imported from, and "tralix" for items made in the app. */
export type OriginFilter = { type: 'origin-filter'; name: 'item_origin'; value: { origins: string[] } }

export type ItemsFilter = { type: 'items-filter'; name: 'item_ids'; value: { itemIDs: string[] } }

export type AdvancedFilter = DateFilter | BinaryFilter | OriginFilter | ItemsFilter

/** What to look for. The empty record asks for the first page of everything. */
export type InventorySearchQuery = Partial<{
  aggs: boolean
  itemID: string
  /** Any of them. */
  itemStatus: InventoryStatus[]
  /** All of them. */
  itemLabels: string[]
  /** On every one. */
  listedOn: string[]
  /** On none. */
  notListedOn: string[]
  text: string
  advancedFilters: AdvancedFilter[]
  sortOptionKey: SortOptionKey
  pageIndex: number
  pageSize: number
  /** Holds over `pageSize`, and may be 0. */
  size: number
}>

/** The first page of everything, whose total is therefore the size of the inventory. */
export function isUnfiltered(query: InventorySearchQuery): boolean {
  const lists = [query.listedOn, query.notListedOn, query.itemStatus, query.itemLabels, query.advancedFilters]
  return !query.pageIndex && !query.text && lists.every((list) => list?.length === 0)
}
