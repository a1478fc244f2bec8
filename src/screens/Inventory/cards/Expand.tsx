/*
 * Draws an item as a full-width card: the cover beside its title, date, price, quantity and SKU,
 * then its labels and marketplaces, and last a status row. Everything above the status row is one
 * button. The same onPress goes to both, so the item opens from either. Labels arrive as ids and
 * are looked up in the shared labels state.
 */
import { StyleSheet } from 'react-native'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Label } from '#/components/messages/Label'
import { itemImageStyles } from '#/components/pictures/itemImageStyles'
import { sizes } from '#/components/theme'
import { prettyPrintDate } from '#/core/dates/printDates'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { lookUp } from '#/model/lookUp'
import type { InventoryListItem } from '../rows/InventoryListItem'
import { Cover } from './Cover'
import { ItemSku, ItemTitle, listedMarketplaces, MarketplaceIcons, spokenName } from './cardLines'
import { StatusRow } from './StatusRow'

function InfoRow({ title, sku, price, quantity, dateCreated }: InventoryListItem) {
  const currencySymbol = getUserCurrency(useCountryCode())
  // The test is against undefined and not for truth, so a quantity of 0 is still shown as
  // "Quantity: 0". The price below differs: at 0 it is left out.
  const showsQuantity = useIsFlagEnabled('MULTI_QUANTITY_ITEMS') && quantity !== undefined
  return (
    <Container testID="data-item-info-row" fill justifyContent="center" gap="x2" padding="x3">
      <ItemTitle title={title} />
      <Container horizontal flexWrap="wrap" style={styles.figures}>
        <Txt.Hint>{prettyPrintDate(dateCreated)}</Txt.Hint>
        {price > 0 && (
          <Txt.Small bold tabular>
            {formatCurrency(price, { currencySymbol })}
          </Txt.Small>
        )}
        {showsQuantity && <Txt.Hint tabular>{`Quantity: ${quantity}`}</Txt.Hint>}
      </Container>
      <ItemSku sku={sku} />
    </Container>
  )
}

/** A label that is deleted, or not loaded yet, is left out. */
function LabelsAndMarketplaces({ details }: { details: InventoryListItem }) {
  const { labels: labelsByID } = useLabelsState()
  // The Set drops repeated ids, which would otherwise give two chips the same React key. An id
  // that is not found becomes an empty list, which flatMap removes: a, a, b with b unknown leaves
  // one chip, for a.
  const labels = [...new Set(details.labels)].flatMap((id) => lookUp(labelsByID, id) ?? [])
  const marketplaces = listedMarketplaces(details)
  // Without this the padded container would leave an empty band on the card. The count uses the
  // labels that were found, so a card whose ids are all unknown and which is listed nowhere gets
  // no block either.
  if (labels.length + marketplaces.length === 0) return null
  return (
    <Container gap="x3" padding="x3">
      {labels.length > 0 && (
        <Container horizontal flexWrap="wrap" gap="x2">
          {labels.map((label) => (
            <Label key={label.id} label={label} />
          ))}
        </Container>
      )}
      <MarketplaceIcons marketplaces={marketplaces} />
    </Container>
  )
}

/** The body of a card in the row view. */
export function Expand({ details, onPress }: { details: InventoryListItem; onPress: () => void }) {
  return (
    <>
      <ClickableViewComponent
        testID="expand-view"
        aria-label={spokenName(details)}
        onPress={onPress}
        style={styles.button}
      >
        <Container horizontal>
          <Cover uri={details.previewImg} style={itemImageStyles.expand} />
          <InfoRow {...details} />
        </Container>
        <LabelsAndMarketplaces details={details} />
      </ClickableViewComponent>
      <StatusRow details={details} onPress={onPress} />
    </>
  )
}

/**
 * The outline is drawn inside the button because the card around it clips its overflow.
 */
const styles = StyleSheet.create({
  button: { outlineOffset: -2 },
  figures: { columnGap: sizes.x3 },
})
