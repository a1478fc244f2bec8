/*
 * Draws the bottom row of a wide card: the alert triangle, when and where the item was sold, how
 * and when it was shipped, and its notes. The parts return nothing when their data is missing. The
 * sale and the shipment share one pressable area that opens the item, while the alerts and the
 * notes open sheets of their own.
 */
import { type PropsWithChildren, useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { SVGImages } from '#/components/pictures/SVGImages'
import { borderLineStyles, colors, sizes } from '#/components/theme'
import { prettyPrintDateShort } from '#/core/dates/printDates'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { AlertMessages } from './AlertMessages'
import { Alerts } from './Alerts'

/**
 * The marks differ in size: the logo is 24, the carrier picture 22, the parcel 19 and the notes
 * icon 30. Giving them all a line at least as high as the tallest icon keeps the captions beneath
 * level.
 */
const MARK_HEIGHT = 30

/** The marks stand on one line, and the captions on the next. */
function Block({ caption, testID, children }: PropsWithChildren<{ caption: string; testID?: string }>) {
  return (
    <Container testID={testID} alignItems="center">
      <Container horizontal centered gap="x2" minHeight={MARK_HEIGHT}>
        {children}
      </Container>
      <Txt.Hint>{caption}</Txt.Hint>
    </Container>
  )
}

function Sold({ dateSold, marketplaceSold }: InventoryListItem) {
  // The date decides whether the block appears. A sale with a date but no marketplace shows the
  // badge alone.
  if (!dateSold) return null
  return (
    <Block testID="sold-item" caption={prettyPrintDateShort(dateSold)}>
      <InventoryListingStatusBadge status="sold" />
      {marketplaceSold && (
        <MarketplaceLogo marketplaceID={marketplaceSold} size={24} testID={`logo-sold-${marketplaceSold}`} />
      )}
    </Block>
  )
}

function Shipped({ dateShipped, carrier }: InventoryListItem) {
  // A shipment without a carrier, or with the carrier "Other", has no picture to look up and gets
  // the parcel instead. The test id tells the two apart: "Other" for the one, "unknown" for a
  // carrier that is null or undefined.
  if (!dateShipped) return null
  return (
    <Block testID="shipped-item" caption={prettyPrintDateShort(dateShipped)}>
      {carrier && carrier !== 'Other' ? (
        <SVGImages id={carrier} size={22} accessibilityLabel={`Shipped with ${carrier}`} />
      ) : (
        <Txt size={19} role="img" accessibilityLabel="Shipped" testID={carrier ?? 'unknown'}>
          📦
        </Txt>
      )}
    </Block>
  )
}

function Notes({ notes }: { notes: string }) {
  // The state stands before the early return because React needs the same hooks in the same order
  // on every render, also when notes become empty.
  const [isOpen, setIsOpen] = useState(false)
  if (!notes) return null
  return (
    <>
      <ClickableViewComponent testID="notes-container" paddingH="x2" onPress={() => setIsOpen(true)}>
        <Block caption="Notes">
          <Icon name="notes" size={MARK_HEIGHT} strokeWidth={1.5} color={colors.blackLightPlus1} />
        </Block>
      </ClickableViewComponent>
      <AlertMessages visible={isOpen} setVisible={setIsOpen}>
        <Txt.Small>{notes}</Txt.Small>
      </AlertMessages>
    </>
  )
}

/** It holds buttons, so it stands outside the card's own; a press between them still opens the item. */
export function StatusRow({ details, onPress }: { details: InventoryListItem; onPress: () => void }) {
  // This is the same truth test that Sold and Shipped make, so the pressable area is never drawn
  // around two empty parts.
  const hasEvents = Boolean(details.dateSold || details.dateShipped)
  if (!hasEvents && !details.notes && details.warnings.length === 0) return null
  // The pressable area is kept out of the accessibility tree and the tab order, because the card's
  // main button already offers the same action there.
  return (
    <Container
      testID="data-item-status-row"
      horizontal
      alignItems="center"
      gap="x4"
      paddingH="x3"
      paddingV="x2"
      style={borderLineStyles.topOnly}
    >
      <Alerts errors={details.errors} warnings={details.warnings} />
      {hasEvents && (
        <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.events}>
          <Sold {...details} />
          <Shipped {...details} />
        </Pressable>
      )}
      <Notes notes={details.notes} />
    </Container>
  )
}

/**
 * The events take all the width between the triangle and the notes, so a press on the blank part
 * of it opens the item too. Long content wraps onto further lines.
 */
const styles = StyleSheet.create({
  events: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: sizes.x4,
    rowGap: sizes.x1,
  },
})
