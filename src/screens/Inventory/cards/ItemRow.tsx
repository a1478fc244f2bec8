import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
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
    <View style={[styles.cell, listView === 'grid' && styles.half]}>
      <Card testID="item-card" padding="zero" style={styles.card}>
        <Body details={details} onPress={() => onOpen(details)} />
      </Card>
    </View>
  )
})

const styles = StyleSheet.create({
  cell: { width: '100%', paddingHorizontal: CARD_GAP / 2, paddingBottom: CARD_GAP },
  half: { width: '50%' },
  card: { flexGrow: 1, overflow: 'hidden' },
})
