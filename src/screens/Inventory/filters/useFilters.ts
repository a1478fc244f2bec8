import type { AdvancedFilter } from '../search/InventorySearchQuery'
import { useInventoryActions, useInventoryState } from '../store/inventoryContexts'

/** The filters in force, and the actions that change them at once: there is no step to apply them. */
export function useFilters() {
  const { searchFilters, searchPagination, searchResultMetrics, listView } = useInventoryState()
  const { advancedFilters } = searchFilters
  const view = {
    ...searchFilters,
    sortOptionKey: searchPagination.sortOptionKey,
    searchResultMetrics,
    listView,
    dayRangeOf: (name: AdvancedFilter['name']) =>
      advancedFilters.filter((filter) => filter.type === 'date-filter').find((filter) => filter.name === name)
        ?.value,
    origins: advancedFilters.find((filter) => filter.type === 'origin-filter')?.value.origins ?? [],
    showsDuplicates: advancedFilters.some(({ name }) => name === 'duplicates'),
  }
  return [view, useInventoryActions()] as const
}
