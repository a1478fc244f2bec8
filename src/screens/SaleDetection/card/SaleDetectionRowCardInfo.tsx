/*
 * Shows the facts of a detected sale in one line: alerts, a sold badge with the day, the
 * marketplace's logo and a label for items with several units. It combines three sources: the row
 * from the search, the delisting attempts in the Sale Detection store, and the sales in the item
 * store.
 */
import { Pressable, StyleSheet } from 'react-native'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Label } from '#/components/messages/Label'
import { InventoryListingStatusBadge } from '#/components/messages/statusBadges'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors, sizes } from '#/components/theme'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { hasBeenMultiQuantityOnce } from '#/model/selectors/quantities'
import { Alerts } from '#/screens/Inventory/cards/Alerts'
import { printDay } from '#/screens/Sales/printDay'
import { useSaleDetectionSelectors } from '../store/saleDetectionContexts'
import type { DetectedSale } from '../store/saleDetectionSelectors'

/**
 * Kept outside the component, so the label gets the same object on each render.
 */
const MULTI_QUANTITY = { name: 'Multi Quantity', color: colors.blue }

/**
 * `record` is missing when the item store has no sale with the row's event id.
 */
interface Props {
  row: DetectedSale
  record?: SaleRecord
  onPress(): void
}

/** It holds a button, so it stands outside the card's own; a press beside that still opens the item. */
export function SaleDetectionRowCardInfo({ row, record, onPress }: Props) {
  const { itemID, dateSold, sale, quantity, errors, warnings } = row
  // Messages from delisting attempts take the place of the row's own errors; the two are not
  // merged.
  const failedDelistings = useSaleDetectionSelectors().delistingAttemptMessages(itemID)
  // Called without a marketplace, unlike in the card, so the count is not limited to the one of
  // this sale. With two sales the check below receives true and 2, even if the row has no
  // quantity.
  const saleCount = useItemSelectors().listingsSales().length
  // Stands after the hooks, which must run in the same order on each render. A row without a date
  // shows no alerts either.
  if (!dateSold) return null

  return (
    <Container horizontal alignItems="center" gap="x3">
      <Alerts
        type="detectedSale"
        errors={failedDelistings.length > 0 ? failedDelistings : errors}
        warnings={warnings}
      />
      <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.facts}>
        <Container alignItems="center" gap={2}>
          <InventoryListingStatusBadge status="sold" />
          {/* The row's date is that of the item's latest sale, which may be another. */}
          <Txt.Hint>{printDay(record?.date_sold ?? dateSold)}</Txt.Hint>
        </Container>
        {sale.marketplace ? (
          <MarketplaceLogo marketplaceID={sale.marketplace} testID={`logo-sold-${sale.marketplace}`} />
        ) : null}
        {hasBeenMultiQuantityOnce(quantity ?? 0, saleCount > 1, saleCount) && (
          <Label label={MULTI_QUANTITY} />
        )}
      </Pressable>
    </Container>
  )
}

/**
 * The facts fill the space beside the alerts, which makes that whole area pressable, and wrap when
 * they do not fit on one line.
 */
const styles = StyleSheet.create({
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: sizes.x3 },
})
