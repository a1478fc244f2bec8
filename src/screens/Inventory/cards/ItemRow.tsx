import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Card } from '#/components/BaseElements/Card'
import type { InventoryListItem } from '../rows/InventoryListItem'
import type { ListView } from '../store/InventoryState'
import { Compact } from './Compact'
import { Expand } from './Expand'

export const CARD_GAP = 12

interface Props {
  details: InventoryListItem
  listView: ListView
  onOpen: (item: InventoryListItem) => void
}

/** One card. It does not read the inventory store, so a search draws it again only if its item has changed. */
export const ItemRow = memo(function ItemRow({ details, listView, onOpen }: Props) {
  const Body = listView === 'grid' ? Compact : Expand
  return (
    <Card testID="item-card" padding="zero" style={styles.card}>
      <Body details={details} onPress={() => onOpen(details)} />
    </Card>
  )
})

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden', marginHorizontal: CARD_GAP / 2, marginBottom: CARD_GAP },
})
