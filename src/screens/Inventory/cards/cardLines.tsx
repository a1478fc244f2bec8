import { Container } from '#/components/BaseElements/Container'
import { TextHighlight } from '#/components/BaseElements/TextHighlight'
import { Txt } from '#/components/BaseElements/Txt'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { InventoryListItem } from '../rows/InventoryListItem'

export function ItemTitle({ title }: { title: string }) {
  return (
    <TextHighlight bold numberOfLines={1}>
      {title}
    </TextHighlight>
  )
}

/** A card is named by its lines, which without a title may say nothing. */
export const spokenName = ({ title, sku }: InventoryListItem) =>
  title.trim() ? undefined : `Untitled item${sku && `, SKU: ${sku.replace(/<\/?em>/g, '')}`}`

export function ItemSku({ sku }: { sku: string }) {
  if (!sku) return null
  return <TextHighlight Component={Txt.Hint} numberOfLines={1}>{`SKU: ${sku}`}</TextHighlight>
}

export const listedMarketplaces = ({ listings }: InventoryListItem) =>
  LISTABLE_MARKETPLACES.filter((id) => listings[id].status === 'listed')

/** The pictures are square tiles themselves, so all have one size and need no frame. */
export function MarketplaceIcons({ marketplaces }: { marketplaces: string[] }) {
  if (marketplaces.length === 0) return null
  return (
    <Container horizontal flexWrap="wrap" gap="x1">
      {marketplaces.map((id) => (
        <MarketplaceLogo key={id} marketplaceID={id} size={24} />
      ))}
    </Container>
  )
}
