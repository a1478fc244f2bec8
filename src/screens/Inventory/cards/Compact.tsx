/*
 * Draws an item as a narrow card with its cover on top, then title, SKU and the logos of the
 * marketplaces it is listed on. One button covers all of that and opens the item. The alerts and
 * the sold badge lie over the top right corner, outside the button, so pressing the triangle opens
 * the messages and not the item.
 */
import { StyleSheet, View } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { useIsTablet } from '#/components/layout/useIsTablet'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { itemImageStyles } from '#/components/pictures/itemImageStyles'
import { sizes } from '#/components/theme'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { Alerts } from './Alerts'
import { Cover } from './Cover'
import { ItemSku, ItemTitle, listedMarketplaces, MarketplaceIcons, spokenName } from './cardLines'
import { urlWithNewSize } from './urlWithNewSize'

/**
 * This replaces the size in the cover's query, so width=150 is requested as width=750; an address
 * without a query stays as it is.
 */
const COVER_PIXELS = 750

/** The body of a card in the grid. */
export function Compact({ details, onPress }: { details: InventoryListItem; onPress: () => void }) {
  // The tablet styles stand last in their arrays, so their heights win over the shared ones. On a
  // phone the entry is false, which React Native skips.
  const onTablet = useIsTablet()
  return (
    <>
      <ClickableViewComponent
        testID="compact-view"
        aria-label={spokenName(details)}
        onPress={onPress}
        style={styles.button}
      >
        <View style={[itemImageStyles.compactContainer, onTablet && styles.tabletFrame]}>
          <Cover
            uri={urlWithNewSize(details.previewImg, COVER_PIXELS)}
            style={[itemImageStyles.compact, onTablet && styles.tabletCover]}
          />
        </View>
        <Container padding="x3" paddingT={10} gap="x2">
          <View>
            <ItemTitle title={details.title} />
            <ItemSku sku={details.sku} />
          </View>
          <MarketplaceIcons marketplaces={listedMarketplaces(details)} />
        </Container>
      </ClickableViewComponent>
      <View style={styles.corner}>
        <Alerts type="compact" errors={details.errors} warnings={details.warnings} />
        {details.dateSold !== null && (
          <View style={styles.badge}>
            <InventoryListingStatusBadge status="sold" />
          </View>
        )}
      </View>
    </>
  )
}

/**
 * The corner covers part of the button. With box-none its gaps let presses through to the card,
 * and with none the badge does so too, which leaves the triangle as the one thing there that
 * reacts. The negative outline offset draws the focus ring inside the button, since the
 * surrounding card clips whatever overflows.
 */
const styles = StyleSheet.create({
  button: { flexGrow: 1, outlineOffset: -2 },
  // On a wider card, a phone's height would cut the item's top and bottom off.
  tabletFrame: { height: 224 },
  tabletCover: { height: 236 },
  corner: {
    position: 'absolute',
    top: sizes.x2,
    right: sizes.x2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    pointerEvents: 'box-none',
  },
  badge: { pointerEvents: 'none' },
})
