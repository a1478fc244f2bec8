import { createSelector, weakMapMemoize } from '@reduxjs/toolkit'
import { isListableMarketplace } from '#/marketplaces/handler/marketplaceHasCapability'
import type { InventorySearchDocument } from '#/model/search/InventorySearchDocument'
import { elasticToInventoryItem } from '../rows/elasticToInventoryItem'
import { type InventorySearchQuery, isUnfiltered } from '../search/InventorySearchQuery'
import type { InventoryState as State } from './InventoryState'
import type { Counts } from './readAnswer'

const NONE: string[] = []
const NO_COUNTS: Counts = {}

/** The mode makes no difference while no marketplace is chosen. */
const marketplacesIf = (notListed: boolean) => (state: State) => {
  const { marketplaces, marketplacesNotListed } = state.searchFilters
  return marketplacesNotListed === notListed && marketplaces.length > 0 ? marketplaces : NONE
}

/** The query without its sort and page. Like `searchQuery`, it is a new record only when it asks something new. */
export const filterQuery = createSelector(
  [
    (state: State) => state.searchFilters.status,
    (state: State) => state.searchFilters.labels,
    marketplacesIf(false),
    marketplacesIf(true),
    (state: State) => state.searchFilters.text.trim(),
    (state: State) => state.searchFilters.advancedFilters,
  ],
  (itemStatus, itemLabels, listedOn, notListedOn, text, advancedFilters): InventorySearchQuery => ({
    aggs: true,
    itemStatus,
    itemLabels,
    listedOn,
    notListedOn,
    text,
    advancedFilters,
  }),
)

export const searchQuery = createSelector(
  [filterQuery, (state: State) => state.searchPagination],
  (filters, pagination): InventorySearchQuery => ({ ...filters, ...pagination }),
)

const toRow = weakMapMemoize((document: InventorySearchDocument, mqEnable: boolean) =>
  elasticToInventoryItem(document, { isMultiQuantityItemsEnabled: () => mqEnable, isListableMarketplace }),
)

const results = createSelector(
  [(state: State) => state.searchResults, (state: State) => state.flags?.mqEnable ?? false],
  (documents, mqEnable) => documents.map((document) => toRow(document, mqEnable)),
)

/** Of the whole inventory, by label identifier. */
export const getLabelsMetrics = (state: State): Counts => state.searchInventoryMetrics?.labels ?? NO_COUNTS

/** Status and error are those of the search: the two queries for totals never hide the list or excuse it. */
export const inventoryStateSelectors = {
  searchQuery,
  results,
  isLoading: ({ queries }: State) => queries.search.status === 'loading',
  /** No search has ended yet. */
  isStarting: (state: State) => !state.searchResultMetrics && !state.queries.search.error,
  /** Under a filter that total is not brought up to date. */
  isEmptyInventory: (state: State) =>
    state.totalInventoryMetrics?.total === 0 && isUnfiltered(searchQuery(state)),
  isEmptyQuery: (state: State) => state.searchResultMetrics?.total === 0,
  errorDetails: ({ queries }: State) => queries.search.error ?? null,
  /** Nothing while the counts are unknown. */
  itemStatusCount: (state: State) => state.searchStatusMetrics?.status,
  /** The text and the status do not count. */
  filtersAppliedCount: ({ searchFilters: { marketplaces, labels, advancedFilters } }: State) =>
    marketplaces.length + labels.length + advancedFilters.length,
}
