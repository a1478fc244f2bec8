/*
 * Draws the inventory: a loading or failed state until the search can start, a reminder for a
 * seller without items, or else the header, the paged list and the filters. The outer screen turns
 * route parameters into refreshes and label filters, which go to the inventory store. The inner
 * parts read that store themselves, so no props pass between the two halves.
 */
import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback, useEffect, useState } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { FailedState } from '#/components/messages/FailedState'
import type { ScreenProps } from '#/components/navigation/RouteParams'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useUserSelectors } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { ImporterReminder } from './empty/ImporterReminder'
import { Filters } from './filters/Filters'
import { SearchHeader } from './header/SearchHeader'
import { FetchingInventory } from './list/FetchingInventory'
import { ItemLists } from './list/ItemLists'
import { Pagination } from './pagination/Pagination'
import { useInventoryActions, useInventorySelectors, useInventoryState } from './store/inventoryContexts'
import { useInventoryRefresh } from './store/useInventoryRefresh'
import { useRefreshWhenStale } from './useRefreshWhenStale'

/** Shows the items of these labels. Each request comes in a new list. */
function useLabelToFilter(labels: string[] | undefined) {
  const { setStatus, clearFilters, setLabels } = useInventoryActions()
  // The effect compares the list by identity. Drawing the screen again with the same list
  // therefore leaves alone any filters the seller has changed since, while a new list with equal
  // labels applies them again.
  useEffect(() => {
    if (!labels) return
    setStatus({ status: [] })
    clearFilters()
    // The labels are set last, so that nothing clearFilters resets can undo them.
    setLabels({ labels })
  }, [labels, setStatus, clearFilters, setLabels])
}

function PagedList() {
  const { searchResultMetrics, searchPagination } = useInventoryState()
  const { errorDetails } = useInventorySelectors()
  const { setPageIndex } = useInventoryActions()
  const [isAtTop, setIsAtTop] = useState(true)
  const pages = searchResultMetrics?.pages ?? 0
  // The page index counts from zero: with 3 pages the last is index 2. A single page does not
  // count, so there the pagination waits until the list is scrolled.
  const isOnLastOfMany = pages > 1 && searchPagination.pageIndex === pages - 1

  // Nothing happens on focus. The returned cleanup runs when the screen loses focus or unmounts,
  // and useCallback keeps it from running on every render, which would reset the flag while the
  // seller scrolls.
  useFocusEffect(useCallback(() => () => setIsAtTop(true), []))

  return (
    <>
      <ItemLists onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y <= 0)} />
      {pages > 0 && !errorDetails() && (isOnLastOfMany || !isAtTop) && (
        <Pagination
          current={searchPagination.pageIndex}
          totalPages={pages}
          handlePagination={(page) => setPageIndex({ page })}
        />
      )}
    </>
  )
}

/** No search starts without the seller's key, so a failure to get it must show here. */
function Starting() {
  const authKeys = useUserSelectors().userAuthKeys()
  const { fetchServiceKeys } = useUserAPI()
  // Any status but a complete error counts as still loading, including an error status that
  // carries no error to show.
  if (authKeys.status !== 'error' || !authKeys.error) return <FetchingInventory />
  return <FailedState message={authKeys.error.message} onRetry={fetchServiceKeys} />
}

// The screen is drawn again whenever its tab is left or opened.
const Content = memo(function Content() {
  const { isStarting, isEmptyInventory, errorDetails } = useInventorySelectors()
  const offersReminder = useIsFlagEnabled('MOB_IMPORTER_REMINDER')
  if (isStarting()) return <Starting />
  // The error check keeps a failed search from being taken for an empty inventory.
  if (offersReminder && isEmptyInventory() && !errorDetails()) return <ImporterReminder />
  return (
    <Container fill testID="inventory-container">
      <SearchHeader />
      <PagedList />
      <Filters />
    </Container>
  )
})

export function InventoryScreen({ route }: ScreenProps<'InventoryHome'>) {
  useRefreshWhenStale(useInventoryRefresh(), route.params)
  useLabelToFilter(route.params?.labelToFilter)
  // Content takes no props, so memo stops redraws caused by navigation here; it is drawn again
  // when a context it reads changes.
  return <Content />
}
