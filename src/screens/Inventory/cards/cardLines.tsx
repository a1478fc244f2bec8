import { StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { borderRadius, colors, sizes } from '#/components/theme'
import { marketplaceIconMeasure } from '#/model/marketplaces/logoSizes'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { InventoryListItem } from '../rows/InventoryListItem'
import type { ListView } from '../store/InventoryState'

export function ItemTitle({ title }: { title: string }) {
  return (
    <TextHighlight bold numberOfLines={1}>
      {title}
    </TextHighlight>
  )
}

export function ItemSku({ sku }: { sku: string }) {
  if (!sku) return null
  return <TextHighlight Component={Txt.Hint} numberOfLines={1}>{`SKU: ${sku}`}</TextHighlight>
}

export const listedMarketplaces = ({ listings }: InventoryListItem) =>
  LISTABLE_MARKETPLACES.filter((id) => listings[id].status === 'listed')

const TILES = {
  grid: { side: 32, logo: 18, gap: sizes.x2 },
  row: { side: 40, logo: 24, gap: sizes.x3 },
}

export function MarketplaceIcons({ marketplaces, listView }: { marketplaces: string[]; listView: ListView }) {
  if (marketplaces.length === 0) return null
  const { side, logo, gap } = TILES[listView]
  const logoSize = (id: string) => (listView === 'grid' ? logo : Math.min(logo, marketplaceIconMeasure(id)))
  return (
    <Container horizontal flexWrap="wrap" gap={gap}>
      {marketplaces.map((id) => (
        <Container key={id} centered width={side} height={side} style={styles.tile}>
          <MarketplaceLogo marketplaceID={id} size={logoSize(id)} />
        </Container>
      ))}
    </Container>
  )
}

const styles = StyleSheet.create({
  tile: {
    borderRadius: borderRadius.base,
    backgroundColor: colors.white,
    boxShadow: '-2px 4px 6px rgba(0, 0, 0, 0.1)',
  },
})
