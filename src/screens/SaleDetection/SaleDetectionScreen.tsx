/*
 * Lays out the detected sales as a list, with a bar below it for clearing them all and for paging,
 * and with the popups and the progress of clearing on top. The parts pass nothing to one another:
 * they read and change one store through its contexts, so the screen has to be rendered inside
 * that store's providers.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { BottomBar } from '#/components/layout/BottomBar'
import { LoadingSaved } from '#/components/loaders/LoadingSaved'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Alert } from '#/components/messages/Alert'
import { useRefreshWhenStale } from '#/screens/Inventory/useRefreshWhenStale'
import { DelistAllPopUp } from './delistAll/DelistAllPopUp'
import { PaginationV2 } from './list/PaginationV2'
import { SaleDetectionList } from './list/SaleDetectionList'
import { SettingsPopUp } from './list/SettingsPopUp'
import {
  useSaleDetectionActions,
  useSaleDetectionSelectors,
  useSaleDetectionState,
} from './store/saleDetectionContexts'
import { useSaleDetectionAPI } from './store/useSaleDetectionAPI'
import { useSaleDetectionRefresh } from './store/useSaleDetectionRefresh'

function DismissAllBtn() {
  const api = useSaleDetectionAPI()
  const { count, requestProps } = useSaleDetectionSelectors()
  const { setPageIndex } = useSaleDetectionActions()

  // Also after a failure, since it may be only the answer that was lost.
  async function clear() {
    // Waited for, so that the search below does not run while the sales are still being cleared.
    await api.dismissAll()
    setPageIndex({ page: 1 })
    // The page is given explicitly, so the request does not depend on whether the store has taken
    // up the change above. Cleared from page 4, the list is fetched from page 1.
    await api.fetchSales({ ...requestProps(), page: 1 })
  }

  return <Btn outlineBlue text={`Clear All Sales Detected: ${count()}`} onPress={clear} />
}

function Footer() {
  const { dismissAllSales, searchPagination, searchResultMetrics } = useSaleDetectionState()
  const { setPageIndex } = useSaleDetectionActions()
  // Without hits there is nothing to clear or to page through. The whole bar goes, and with it the
  // notice of a failed clearing.
  if (!searchResultMetrics.totalHits) return null
  return (
    <BottomBar notice={dismissAllSales.error && <Alert error text={dismissAllSales.error.message} />}>
      <Container fill gap="x1">
        <DismissAllBtn />
        <PaginationV2
          current={searchPagination.pageIndex}
          totalPages={searchResultMetrics.totalPages}
          handlePagination={(page) => setPageIndex({ page })}
        />
      </Container>
    </BottomBar>
  )
}

/**
 * Follows the status in the store, not the button, which may be gone once the list is empty. Any
 * status other than "clearing" and "done" draws nothing.
 */
function Clearing() {
  const status = useSaleDetectionSelectors().dismissAllStatus()
  if (status === 'clearing') return <LoadingSpinner text="clearing" />
  return status === 'done' ? <LoadingSaved text="done!" /> : null
}

export function SaleDetectionScreen() {
  // The refresh is handed over as a function, and the hook decides when the sales are old enough
  // to load again.
  useRefreshWhenStale(useSaleDetectionRefresh())
  return (
    <Container fill testID="saleDetection-screen">
      <SaleDetectionList />
      <Footer />
      <SettingsPopUp />
      <DelistAllPopUp />
      <Clearing />
    </Container>
  )
}
