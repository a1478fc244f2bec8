import { type ComponentRef, startTransition, useDeferredValue, useEffect, useRef, useState } from 'react'
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { PullToRefresh } from '#/components/layout/PullToRefresh'
import { FailedState } from '#/components/messages/FailedState'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { CARD_GAP, ItemRow } from '../cards/ItemRow'
import { NoItems } from '../empty/NoItems'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { useInventorySelectors, useInventoryState } from '../store/inventoryContexts'
import { useInventoryRefresh } from '../store/useInventoryRefresh'
import { FetchingCards } from './FetchingInventory'
import { SaleDetectionBtn } from './SaleDetectionBtn'
import { SortByTrigger } from './SortByTrigger'
import { useIsSearchSlow } from './useIsSearchSlow'
import { useOpenItem } from './useOpenItem'

/** Every frame: Android drops what a longer pause holds back, and may drop the arrival at the top. */
const SCROLL_REPORT_MS = 16

const CARDS_IN_VIEW = 6

/** Of new cards, those in view are drawn first and the others just after. */
function useTopFirst(rows: InventoryListItem[]) {
  const [drawn, setDrawn] = useState<InventoryListItem[]>([])
  useEffect(() => startTransition(() => setDrawn(rows)), [rows])
  const drawnIDs = new Set(drawn.map(({ itemID }) => itemID))
  return rows.filter(({ itemID }, index) => index < CARDS_IN_VIEW || drawnIDs.has(itemID))
}

/**
 * A page is short, so its cards are all drawn, between the seller's keys and presses. Scrolling then costs
 * no script time, and a card that stays through a search is only moved.
 */
function Cards({ isStale }: { isStale: boolean }) {
  const listView = useDeferredValue(useInventoryState().listView)
  const rows = useTopFirst(useDeferredValue(useInventorySelectors().results(), []))
  const openItem = useOpenItem('refreshInventory')
  return (
    <View style={[styles.cards, isStale && styles.stale]}>
      {rows.map((row) => (
        <ItemRow key={row.itemID} details={row} listView={listView} onOpen={openItem} />
      ))}
    </View>
  )
}

function ListContent({ onRetry }: { onRetry: () => void }) {
  const { errorDetails, isLoading, isEmptyQuery } = useInventorySelectors()
  const hidesSortWhenEmpty = useIsFlagEnabled('MOB_IMPORTER_REMINDER')
  const isSlow = useIsSearchSlow()
  const error = errorDetails()

  // The last results would stand under filters that they do not match.
  if (error)
    return isLoading() ? <FetchingCards /> : <FailedState message={error.message} onRetry={onRetry} />
  if (isSlow && isEmptyQuery()) return <FetchingCards />
  return (
    <>
      {!(isEmptyQuery() && hidesSortWhenEmpty) && (
        <>
          <SaleDetectionBtn />
          <SortByTrigger isBusy={isSlow} />
        </>
      )}
      {isEmptyQuery() ? <NoItems /> : <Cards isStale={isSlow} />}
    </>
  )
}

export function ItemLists({ onScroll }: Pick<ScrollViewProps, 'onScroll'>) {
  const query = useInventorySelectors().searchQuery()
  const refresh = useInventoryRefresh()
  const list = useRef<ComponentRef<typeof ScrollView>>(null)

  // Another page, order or filter begins at its top.
  useEffect(() => {
    if (query) list.current?.scrollTo({ y: 0, animated: false })
  }, [query])

  return (
    <ScrollView
      ref={list}
      testID="List Items"
      refreshControl={<PullToRefresh onRefresh={refresh} />}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={SCROLL_REPORT_MS}
      onScroll={onScroll}
      style={styles.list}
      contentContainerStyle={[layoutStyles.column, styles.content]}
    >
      <ListContent onRetry={refresh} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.blackLightPlus3 },
  content: {
    flexGrow: 1,
    paddingHorizontal: sizes.x4 - CARD_GAP / 2,
    paddingTop: 10,
    paddingBottom: sizes.x1,
  },
  stale: { opacity: 0.6 },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
})
