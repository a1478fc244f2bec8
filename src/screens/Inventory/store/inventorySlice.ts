/*
 * Holds the inventory screen's state transitions: the progress and answers of its queries, the
 * filters, sort and page, and the copying of an item. A query reports its start, then its success
 * or error, under a request number, and answers older than the latest request of the same kind are
 * dropped. Nothing here starts a search; a change to filters or page alters the query derived from
 * the state, and that sets one off. Changes that affect which items match also return to the first
 * page.
 */
import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit'
import { toDayText } from '#/core/dates/dayText'
import type { HandledErrorType } from '#/core/errors/HandledErrorType'
import type { BoundActions } from '#/core/store/useTralixCreateState'
import type { InventoryStatus } from '#/model/selectors/statuses'
import type { InventoryAnswer } from '../search/buildInventoryItemsQuery'
import type { AdvancedFilter, DateFilterName } from '../search/InventorySearchQuery'
import { DEFAULT_PAGE_INDEX } from '../search/searchWindow'
import type { SortOptionKey } from '../search/sortOptions'
import {
  type FilterView,
  getInitialState,
  type InventoryState,
  type ItemCopyState,
  type ListView,
  type QueryKind,
} from './InventoryState'
import { calculateMetrics, readDocuments } from './readAnswer'

type Request = { type: QueryKind; requestID: number }
/**
 * `isFistQuery` says that the query had no filter, so its total is that of the whole inventory.
 */
type Answered = Request & { data: InventoryAnswer; isFistQuery: boolean }
type DateChoice = { dateFilterName: DateFilterName; startDate: Date; endDate?: Date }

/**
 * With request 5 the latest, an answer to 4 is dropped. A higher number than the stored one passes
 * as well, because a query that fails before its start was reported still has to deliver its
 * error.
 */
const isLatest = (state: InventoryState, { type, requestID }: Request) =>
  requestID >= (state.queries[type].requestID ?? 0)

function toFirstPage(state: InventoryState) {
  state.searchPagination.pageIndex = DEFAULT_PAGE_INDEX
}

/**
 * Resets the page with every change, since the old page number may not exist in the new result.
 */
function setFilters(state: InventoryState, filters: Partial<InventoryState['searchFilters']>) {
  Object.assign(state.searchFilters, filters)
  toFirstPage(state)
}

/**
 * Keeps at most one filter per name; a replaced one moves to the end. The list is a new array even
 * if nothing was removed, so the query counts as changed.
 */
function replaceAdvancedFilter(state: InventoryState, name: AdvancedFilter['name'], next?: AdvancedFilter) {
  const others = state.searchFilters.advancedFilters.filter((filter) => filter.name !== name)
  setFilters(state, { advancedFilters: next ? [...others, next] : others })
}

export const inventorySlice = createSlice({
  name: 'inventory',
  initialState: getInitialState,
  reducers: {
    onSearchInit(state, { payload: { type, requestID } }: PayloadAction<Request>) {
      // Merges instead of replacing, so an earlier error stays visible while the next attempt
      // loads. Success replaces the whole record and thereby removes it.
      Object.assign(state.queries[type], { status: 'loading', requestID })
    },
    onSearchSuccess(state, { payload }: PayloadAction<Answered>) {
      if (!isLatest(state, payload)) return
      const { type, requestID, data, isFistQuery } = payload
      const metrics = calculateMetrics(data, state.searchPagination.pageSize)

      if (type === 'metrics') state.searchInventoryMetrics = metrics
      if (type === 'status') state.searchStatusMetrics = metrics
      if (type === 'search') {
        // With 3 pages left the last index is 2, so an index of 3 turns back to 2. No hits give 0
        // pages, and `Math.max` keeps the index from becoming -1.
        const lastPage = Math.max(metrics.pages - 1, 0)
        if (state.searchPagination.pageIndex > lastPage) {
          // The page has gone with its last item. Turning back starts the search that ends the loading.
          state.searchPagination.pageIndex = lastPage
          return
        }
        // `current` hands over plain objects instead of Immer's drafts, so unchanged documents can
        // keep their identity and with it their memoized rows.
        state.searchResults = readDocuments(data, current(state).searchResults)
        state.searchResultMetrics = metrics
        if (isFistQuery) state.totalInventoryMetrics = metrics
      }
      state.queries[type] = { status: 'loaded', requestID }
    },
    onSearchError(state, { payload }: PayloadAction<Request & { error: HandledErrorType }>) {
      if (!isLatest(state, payload)) return
      const { type, requestID, error } = payload
      state.queries[type] = { status: 'error', requestID, error }
      // Counts of other filters would close tabs that now have items.
      if (type === 'status') state.searchStatusMetrics = null
    },

    setSortOptionKey(state, { payload: { sort } }: PayloadAction<{ sort: SortOptionKey }>) {
      state.searchPagination.sortOptionKey = sort
      toFirstPage(state)
    },
    // The page is taken as given; one past the end is brought back when the search is answered.
    setPageIndex(state, { payload: { page } }: PayloadAction<{ page: number }>) {
      state.searchPagination.pageIndex = page
    },
    setListView(state, { payload: listView }: PayloadAction<ListView>) {
      state.listView = listView
    },
    setFlags(state, { payload: flags }: PayloadAction<{ mqEnable: boolean }>) {
      state.flags = flags
    },

    /** Without a view it closes the sheet, or opens a closed one. The view that is open closes it too. */
    toggleFilters({ searchFilters }, { payload: view }: PayloadAction<FilterView | false | undefined>) {
      if (view) searchFilters.visible = view === searchFilters.visible ? false : view
      else searchFilters.visible = searchFilters.visible ? false : 'filters'
    },
    setTextSearch(state, { payload: { text } }: PayloadAction<{ text: string }>) {
      setFilters(state, { text })
    },
    setStatus(state, { payload: { status } }: PayloadAction<{ status: InventoryStatus[] }>) {
      // Drops statuses known to have no items: with counts of draft 0 and active 5, choosing both
      // leaves active. While the counts are unknown all are kept. If none is left, the empty list
      // means every status.
      const counts = state.searchStatusMetrics?.status
      setFilters(state, { status: status.filter((name) => !counts || counts[name]) })
    },
    setLabels(state, { payload: { labels } }: PayloadAction<{ labels: string[] }>) {
      setFilters(state, { labels })
    },
    setMarketplaces(state, { payload: { marketplaces } }: PayloadAction<{ marketplaces: string[] }>) {
      setFilters(state, { marketplaces })
    },
    setViewMarketplacesNotListed(state, { payload: { notListed } }: PayloadAction<{ notListed: boolean }>) {
      state.searchFilters.marketplacesNotListed = notListed
      // Without a chosen marketplace the mode does not alter the query, so the page may stay.
      if (state.searchFilters.marketplaces.length > 0) toFirstPage(state)
    },
    /** The text, the status and the sort stay. */
    clearFilters(state) {
      setFilters(state, {
        visible: false,
        marketplaces: [],
        marketplacesNotListed: false,
        labels: [],
        advancedFilters: [],
      })
    },

    setAdvancedDateFilterByName(state, { payload }: PayloadAction<DateChoice>) {
      const { dateFilterName: name, startDate, endDate } = payload
      // Dates are stored as text, and an open end as an empty string.
      const value = { dateStart: toDayText(startDate), dateEnd: endDate ? toDayText(endDate) : '' }
      replaceAdvancedFilter(state, name, { type: 'date-filter', name, value })
    },
    removeAdvancedFilterByName(state, { payload }: PayloadAction<{ filterName: AdvancedFilter['name'] }>) {
      replaceAdvancedFilter(state, payload.filterName)
    },
    setShowDuplicates(state) {
      replaceAdvancedFilter(state, 'duplicates', { type: 'binary-filter', name: 'duplicates' })
    },
    setAdvancedImportedFromByMarketplace(state, { payload }: PayloadAction<{ marketplaces: string[] }>) {
      const origins = payload.marketplaces
      const filter = { type: 'origin-filter', name: 'item_origin', value: { origins } } as const
      // An empty list, or one of nothing but empty strings, removes the filter instead of storing
      // one without an origin.
      replaceAdvancedFilter(state, filter.name, origins.some(Boolean) ? filter : undefined)
    },
    removeAdvancedImportedFromByMarketplace(state) {
      replaceAdvancedFilter(state, 'item_origin')
    },

    setItemCopying(state, { payload: copy }: PayloadAction<ItemCopyState>) {
      // Success counts only while the copy is pending, so one that finishes after being dismissed
      // does not bring its notice back. Other statuses are stored whatever came before.
      if (copy.status !== 'copied' || state.copy?.status === 'pending') state.copy = copy
    },
    unsetItemCopying(state, { payload: { force } }: PayloadAction<{ force: boolean }>) {
      // Without `force` only a finished copy is removed, whether made or failed; one still idle or
      // pending stays.
      if (force || state.copy?.status === 'copied' || state.copy?.status === 'error') state.copy = undefined
    },
  },
})

export type InventoryActions = BoundActions<typeof inventorySlice>
