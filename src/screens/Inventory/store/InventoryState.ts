import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import type { InventoryStatus } from '#/model/selectors/statuses'
import type { AdvancedFilter, DateFilterName } from '../search/InventorySearchQuery'
import { DEFAULT_PAGE_INDEX, DEFAULT_PAGE_SIZE } from '../search/searchWindow'
import { DEFAULT_SORT_OPTION, type SortOptionKey } from '../search/sortOptions'
import type { InventoryMetrics } from './readAnswer'

/** In the order of the tabs. */
export const statuses: readonly InventoryStatus[] = ['draft', 'active', 'sold']

export type ListView = 'grid' | 'row'

export type FilterView =
  'filters' | 'sort_by' | 'marketplaces_listed_on' | 'advanced' | 'advanced_imported_from' | DateFilterName

/** The totals of the whole inventory; one page of items; the totals under every filter but the status. */
export type QueryKind = 'metrics' | 'search' | 'status'

interface QueryProgress {
  status: 'idle' | 'loading' | 'loaded' | 'error'
  /** Of the latest request. Answers to earlier ones no longer count. */
  requestID?: number
  /** Stays while the next attempt is loading. */
  error?: HandledErrorType
}

export interface ItemCopyState {
  itemId: string
  status: 'idle' | 'pending' | 'copied' | 'error'
  error?: HandledErrorType
}

export interface InventoryState {
  listView: ListView
  queries: Record<QueryKind, QueryProgress>
  searchFilters: {
    visible: FilterView | false
    text: string
    labels: string[]
    /** Empty for all. */
    status: InventoryStatus[]
    marketplaces: string[]
    /** Items must be listed on none of the marketplaces instead of on every one. */
    marketplacesNotListed: boolean
    advancedFilters: AdvancedFilter[]
  }
  searchPagination: { sortOptionKey: SortOptionKey; pageIndex: number; pageSize: number }
  searchResults: InventorySearchDocument[]
  searchResultMetrics: InventoryMetrics | null
  searchInventoryMetrics: InventoryMetrics | null
  searchStatusMetrics: InventoryMetrics | null
  /** Of the last search that had no filter. */
  totalInventoryMetrics: InventoryMetrics | null
  copy?: ItemCopyState
  flags?: { mqEnable: boolean }
}

export function getInitialState(): InventoryState {
  return {
    listView: 'grid',
    queries: { metrics: { status: 'idle' }, search: { status: 'idle' }, status: { status: 'idle' } },
    searchFilters: {
      visible: false,
      text: '',
      labels: [],
      status: [],
      marketplaces: [],
      marketplacesNotListed: false,
      advancedFilters: [],
    },
    searchPagination: {
      sortOptionKey: DEFAULT_SORT_OPTION,
      pageIndex: DEFAULT_PAGE_INDEX,
      pageSize: DEFAULT_PAGE_SIZE,
    },
    searchResults: [],
    searchResultMetrics: null,
    searchInventoryMetrics: null,
    searchStatusMetrics: null,
    totalInventoryMetrics: null,
  }
}
