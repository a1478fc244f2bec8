/*
 * Draws grey placeholders in the shape of the inventory while results are on their way.
 * FetchingCards imitates the list alone, for a search under a header that is already there, and
 * FetchingInventory puts outlines of the search box, the filter button and the tabs above it. The
 * store is read only for the list view, so that the placeholders match the layout of the cards to
 * come.
 */
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { CustomLoader } from '#/components/loaders/CustomLoader'
import { SkeletonAnimated } from '#/components/loaders/SkeletonAnimated'
import { colors, layoutStyles, sizes, TOUCH_TARGET } from '#/components/theme'
import { CARD_GAP } from '../cards/ItemRow'
import { statuses } from '../store/InventoryState'
import { useInventoryState } from '../store/inventoryContexts'

/** The lines of cards fade down the page. */
const OPACITIES = [1, 0.85, 0.65, 0.45, 0.3, 0.2]

/**
 * The props are spread last, so a caller can replace the default colour.
 */
const Block = (props: ComponentProps<typeof SkeletonAnimated>) => (
  <SkeletonAnimated backgroundColor={colors.blackLightPlus1} {...props} />
)

/**
 * A tile stacks its picture over the text, and a row sets an 80 wide picture beside it. Half of
 * CARD_GAP on each side leaves a full gap between two tiles.
 */
function CardSkeleton({ isTile }: { isTile: boolean }) {
  return (
    <Card fill horizontal={!isTile} padding="zero" marginH={CARD_GAP / 2} style={styles.clipped}>
      <Block borderRadius={0} width={isTile ? '100%' : 80} height={isTile ? 150 : 116} />
      <Container fill={!isTile} justifyContent="center" padding="x3" gap="x2">
        <Block width="85%" height={14} />
        <Block width="45%" height={10} />
        <Block width={sizes.x20} height={sizes.x6} />
      </Container>
    </Card>
  )
}

/**
 * Six opacities give six lines: 12 tiles in a grid, or 6 cards in a list. The opacity is also the
 * key of its line, so the values must stay distinct.
 */
export function FetchingCards() {
  const isGrid = useInventoryState().listView === 'grid'
  return (
    <>
      <Container role="status" horizontal centered gap="x2" minHeight={TOUCH_TARGET} marginB={CARD_GAP}>
        <CustomLoader height={20} testID="loading-spinner" />
        <Txt bold>Fetching Inventory</Txt>
      </Container>
      {OPACITIES.map((opacity) => (
        <Container key={opacity} horizontal marginB={CARD_GAP} opacity={opacity}>
          <CardSkeleton isTile={isGrid} />
          {isGrid && <CardSkeleton isTile />}
        </Container>
      ))}
    </>
  )
}

/** The whole screen in outline, until the first search has ended. */
export function FetchingInventory() {
  // The side padding is reduced by the half gap that each card adds, which brings the card edges
  // back to sizes.x4. ItemLists uses the same sum, so the cards do not jump sideways when they
  // replace the outline.
  return (
    <>
      <Container padding="x4" gap="x5" style={layoutStyles.column}>
        <Container horizontal alignItems="center" gap="x4">
          <Block fill height={40} />
          <Block width={sizes.x6} height={sizes.x6} />
        </Container>
        <Container horizontal justifyContent="space-around">
          {statuses.map((status) => (
            <Block key={status} width={sizes.x16} height={sizes.x4} />
          ))}
        </Container>
      </Container>
      <Container fill backgroundColor={colors.blackLightPlus3} style={styles.clipped}>
        <Container paddingT={10} paddingH={sizes.x4 - CARD_GAP / 2} style={layoutStyles.column}>
          <FetchingCards />
        </Container>
      </Container>
    </>
  )
}

/**
 * On a card this cuts the square picture block to the card's own shape; on the page it cuts off
 * the lines that do not fit the screen.
 */
const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } })
