import { useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { SVGImages } from '#/components/pictures/SVGImages'
import { borderLineStyles, colors, sizes, TOUCH_TARGET } from '#/components/theme'
import { prettyPrintDateShort } from '#/core/dates/printDates'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { AlertMessages } from './AlertMessages'
import { Alerts } from './Alerts'

function Sold({ dateSold, marketplaceSold }: InventoryListItem) {
  if (!dateSold) return null
  return (
    <Container testID="sold-item" horizontal alignItems="center" gap="x2">
      <InventoryListingStatusBadge status="sold" />
      {marketplaceSold && (
        <MarketplaceLogo
          marketplaceID={marketplaceSold}
          size={sizes.x5}
          testID={`logo-sold-${marketplaceSold}`}
        />
      )}
      <Txt.Hint>{prettyPrintDateShort(dateSold)}</Txt.Hint>
    </Container>
  )
}

function Shipped({ dateShipped, carrier }: InventoryListItem) {
  if (!dateShipped) return null
  return (
    <Container testID="shipped-item" horizontal alignItems="center" gap="x2">
      {carrier && carrier !== 'Other' ? (
        <SVGImages id={carrier} size={22} accessibilityLabel={`Shipped with ${carrier}`} />
      ) : (
        <Txt size={19} role="img" accessibilityLabel="Shipped" testID={carrier ?? 'unknown'}>
          📦
        </Txt>
      )}
      <Txt.Hint>{prettyPrintDateShort(dateShipped)}</Txt.Hint>
    </Container>
  )
}

function Notes({ notes }: { notes: string }) {
  const [isOpen, setIsOpen] = useState(false)
  if (!notes) return null
  return (
    <>
      <ClickableViewComponent
        testID="notes-container"
        horizontal
        centered
        gap="x1"
        minHeight={TOUCH_TARGET}
        onPress={() => setIsOpen(true)}
      >
        <Icon name="notes" color={colors.blackLightPlus1} />
        <Txt.Hint>Notes</Txt.Hint>
      </ClickableViewComponent>
      <AlertMessages visible={isOpen} setVisible={setIsOpen}>
        <Txt>{notes}</Txt>
      </AlertMessages>
    </>
  )
}

/** It holds buttons, so it stands outside the card's own; a press between them still opens the item. */
export function StatusRow({ details, onPress }: { details: InventoryListItem; onPress: () => void }) {
  const hasEvents = Boolean(details.dateSold || details.dateShipped)
  if (!hasEvents && !details.notes && details.warnings.length === 0) return null
  return (
    <Container
      testID="data-item-status-row"
      horizontal
      alignItems="center"
      gap="x3"
      paddingH="x3"
      paddingV="x1"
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

const styles = StyleSheet.create({
  events: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: sizes.x4,
    rowGap: sizes.x1,
    minHeight: TOUCH_TARGET,
  },
})
