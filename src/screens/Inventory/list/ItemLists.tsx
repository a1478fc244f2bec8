import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { useCallback, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { PullToRefresh } from '#/components/layout/PullToRefresh'
import { FailedState } from '#/components/messages/FailedState'
import { colors, layoutStyles, sizes } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useDebounce } from '#/core/hooks/useDebounce'
import { CARD_GAP, ItemRow } from '../cards/ItemRow'
import { NoItems } from '../empty/NoItems'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { useInventorySelectors, useInventoryState } from '../store/inventoryContexts'
import { useInventoryRefresh } from '../store/useInventoryRefresh'
import { FetchingCards } from './FetchingInventory'
import { SortByTrigger } from './SortByTrigger'
import { useOpenItem } from './useOpenItem'

/** A search that is answered sooner shows no sign of loading. */
const SLOW_SEARCH_MS = 300

const NO_ROWS: InventoryListItem[] = []
const KEEP_OFFSET = { disabled: true }
const keyOf = (item: InventoryListItem) => item.itemID

/** What stands in the place of the cards. */
function EmptyState() {
  const { errorDetails, isLoading } = useInventorySelectors()
  const refresh = useInventoryRefresh()
  const error = errorDetails()
  if (!error) return <NoItems />
  return isLoading() ? (
    <FetchingCards />
  ) : (
    <FailedState marginT="x12" message={error.message} onRetry={refresh} />
  )
}

export function ItemLists({ onScroll }: Pick<FlashListProps<InventoryListItem>, 'onScroll'>) {
  const { listView } = useInventoryState()
  const { results, errorDetails, isLoading, isEmptyQuery, searchQuery } = useInventorySelectors()
  const refresh = useInventoryRefresh()
  const openItem = useOpenItem()
  const list = useRef<FlashListRef<InventoryListItem>>(null)
  const isSlow = useDebounce(isLoading(), SLOW_SEARCH_MS) && isLoading()
  const hidesSortWhenEmpty = useIsFlagEnabled('MOB_IMPORTER_REMINDER')
  const showsSort = !errorDetails() && !(hidesSortWhenEmpty && isEmptyQuery())
  const query = searchQuery()

  useEffect(() => {
    if (query) list.current?.scrollToOffset({ offset: 0, animated: false })
  }, [query])

  const renderItem = useCallback(
    ({ item }: { item: InventoryListItem }) => (
      <ItemRow details={item} listView={listView} onOpen={openItem} />
    ),
    [listView, openItem],
  )

  return (
    <View style={styles.ground}>
      <View style={[layoutStyles.column, layoutStyles.fill]}>
        <FlashList
          key={listView}
          ref={list}
          testID="List Items"
          // After a failure the last results would stand under filters that they do not match.
          data={errorDetails() ? NO_ROWS : results()}
          numColumns={listView === 'grid' ? 2 : 1}
          keyExtractor={keyOf}
          renderItem={renderItem}
          ListHeaderComponent={showsSort ? <SortByTrigger isBusy={isSlow} /> : null}
          ListEmptyComponent={EmptyState}
          refreshControl={<PullToRefresh onRefresh={refresh} />}
          maintainVisibleContentPosition={KEEP_OFFSET}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
          onScroll={onScroll}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.blackLightPlus3 },
  content: { paddingHorizontal: sizes.x4 - CARD_GAP / 2, paddingBottom: sizes.x1 },
})
