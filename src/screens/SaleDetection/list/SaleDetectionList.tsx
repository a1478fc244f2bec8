/*
 * Scrolls the detected sales below their header, with pull to refresh. Rows reads the shared state
 * and decides between loader, failure, empty note and cards, while SaleDetectionList looks after
 * the scroll position. The component does not fetch by itself on mounting: it shows what the state
 * holds and asks for a refresh on a pull or a retry.
 */
import { type ComponentRef, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { PullToRefresh } from '#/components/layout/PullToRefresh'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { FailedState } from '#/components/messages/FailedState'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { ItemStoreProvider } from '#/item/store/ItemStoreProvider'
import { SubscribeItemEffect } from '#/screens/Sales/SubscribeItemEffect'
import { SaleDetectionRowCard } from '../card/SaleDetectionRowCard'
import {
  useSaleDetectionActions,
  useSaleDetectionSelectors,
  useSaleDetectionState,
} from '../store/saleDetectionContexts'
import { useSaleDetectionRefresh } from '../store/useSaleDetectionRefresh'
import { SaleDetectionListHeader } from './SaleDetectionListHeader'

function PageFailure({ message, hasRows }: { message: string; hasRows: boolean }) {
  const { setLoading } = useSaleDetectionActions()
  const refresh = useSaleDetectionRefresh()

  // Marks the state as loading before asking again; a pull to refresh skips this step and calls
  // refresh alone.
  function retry() {
    setLoading()
    refresh()
  }

  // Rows that are already there stay in view below a LoadFailure. With none, FailedState has the
  // list to itself.
  const Failure = hasRows ? LoadFailure : FailedState
  return <Failure message={message} onRetry={retry} />
}

/**
 * The parts are not exclusive: old rows can stand below a loader or a failure. Cards are keyed by
 * the sale's event, so two sales of one item get an item store each.
 */
function Rows() {
  const { status, error } = useSaleDetectionState()
  const { results, count } = useSaleDetectionSelectors()
  const rows = results(useIsFlagEnabled('MULTI_QUANTITY_ITEMS'))
  // A page that has run empty while sales are left is about to be replaced.
  const isWaiting = status === 'loading' || (!error && rows.length === 0 && count() > 0)

  // With no rows, no error and a count of 12 the loader shows; "You are up to date!" needs a
  // loaded status and a count of 0.
  return (
    <>
      {error && <PageFailure message={error.message} hasRows={rows.length > 0} />}
      {isWaiting && (
        <Container centered padding="x6">
          <CustomLoader height={20} testID="saleDetection-loader" />
        </Container>
      )}
      {status === 'loaded' && count() === 0 && (
        <Card>
          <Txt align="center">You are up to date!</Txt>
        </Card>
      )}
      {rows.map((row) => (
        <ItemStoreProvider key={row.sale.eventId}>
          <SaleDetectionRowCard {...row} />
          <SubscribeItemEffect itemID={row.itemID} />
        </ItemStoreProvider>
      ))}
    </>
  )
}

export function SaleDetectionList() {
  const { sortBy, page } = useSaleDetectionSelectors().requestProps()
  const refresh = useSaleDetectionRefresh()
  const list = useRef<ComponentRef<typeof ScrollView>>(null)

  // Another page or order begins at its top.
  useEffect(() => void list.current?.scrollTo({ y: 0, animated: false }), [sortBy, page])

  return (
    <ScrollView
      ref={list}
      refreshControl={<PullToRefresh onRefresh={refresh} />}
      style={styles.list}
      contentContainerStyle={[layoutStyles.column, styles.content]}
    >
      <SaleDetectionListHeader />
      <Rows />
    </ScrollView>
  )
}

/**
 * flexGrow lets the content fill the height of the list when there are few rows.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.blackLightPlus3 },
  content: { flexGrow: 1, gap: sizes.x3, padding: sizes.x4 },
})
