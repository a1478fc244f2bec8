/*
 * Checks which actions change what the search asks. Those that alter the filters or the order must
 * go back to the first page, while those that change nothing in the query must leave its record
 * untouched.
 */
import { detachedInventoryStore } from './detachedInventoryStore.testing'
import type { InventoryActions } from './inventorySlice'
import { searchQuery } from './inventoryStateSelectors'

type Step = (actions: InventoryActions) => void

const day = new Date(2024, 0, 15)

test.each<[string, Step]>([
  [
    'a date range',
    (a) => a.setAdvancedDateFilterByName({ dateFilterName: 'date_sold', startDate: day, endDate: day }),
  ],
  ['a filter taken away', (a) => a.removeAdvancedFilterByName({ filterName: 'date_sold' })],
  ['duplicates', (a) => a.setShowDuplicates()],
  ['an origin', (a) => a.setAdvancedImportedFromByMarketplace({ marketplaces: ['ebay'] })],
  ['a text', (a) => a.setTextSearch({ text: 'bag' })],
  ['an order', (a) => a.setSortOptionKey({ sort: 'sku_asc' })],
])('%s returns to the first page', (_, step) => {
  const store = detachedInventoryStore()
  // Starts away from the first page, or a missing reset would go unnoticed. Taking away a filter
  // that was never set resets the page too.
  store.actions.setPageIndex({ page: 3 })
  step(store.actions)
  expect(searchQuery(store.state).pageIndex).toBe(0)
})

test.each<[string, Step]>([
  ['blanks alone', (a) => a.setTextSearch({ text: '  ' })],
  ['the not-listed mode without a marketplace', (a) => a.setViewMarketplacesNotListed({ notListed: true })],
  ['opening the filters', (a) => a.toggleFilters()],
])('%s: no new query', (_, step) => {
  const store = detachedInventoryStore()
  const before = searchQuery(store.state)
  step(store.actions)
  // Compares identity, not content: an equal but new record would set off the effect that searches
  // again.
  expect(searchQuery(store.state)).toBe(before)
})
