/*
 * Draws one detected sale: picture, title, the marketplaces where the item is still on sale, facts
 * about the sale, and buttons to delist or to add details. The row is matched with the sale
 * recorded in the item store, and that record, if found, goes both to the facts and to the details
 * form. A press on the header or on the facts opens the item.
 */
import { StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { itemImageStyles } from '#/components/pictures/itemImageStyles'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors } from '#/components/theme'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'
import { Cover } from '#/screens/Inventory/cards/Cover'
import { useOpenItem } from '#/screens/Inventory/list/useOpenItem'
import { DelistAllBtn } from '../delistAll/DelistAllBtn'
import type { DetectedSale } from '../store/saleDetectionSelectors'
import { SaleDetectionRowCardInfo } from './SaleDetectionRowCardInfo'

/**
 * Takes the whole row as its props. The SKU line is left out when the SKU is missing or empty.
 */
function SaleDetectionRowCardHeader({ previewImg, title, sku }: DetectedSale) {
  return (
    <Container horizontal>
      <Cover uri={previewImg} style={itemImageStyles.saleDetection} />
      <Container fill justifyContent="center" gap="x1" padding="x3">
        <Txt bold color={colors.link} numberOfLines={1} style={styles.title}>
          {title}
        </Txt>
        {sku ? <Txt.Hint numberOfLines={1}>{`SKU: #${sku}`}</Txt.Hint> : null}
        <SaleDetectionRowCardMarketplaces />
      </Container>
    </Container>
  )
}

function SaleDetectionRowCardMarketplaces() {
  // Worked out from the item in the store and not from the row, so a marketplace drops out of the
  // logos once the store no longer has the item on sale there.
  const marketplaces = marketplacesOnSale(useItemSelectors().item())
  if (marketplaces.length === 0) return null
  return (
    <Container testID="still-listed" horizontal flexWrap="wrap" gap="x2" marginT="x1">
      {marketplaces.map((id) => (
        <MarketplaceLogo key={id} marketplaceID={id} />
      ))}
    </Container>
  )
}

/**
 * The row says which sale is meant, by item, marketplace and event; `record` adds what is already
 * stored about it and may be undefined.
 */
function AddSaleDetailsBtn({ row, record }: { row: DetectedSale; record?: SaleRecord }) {
  const { navigate } = useAppNavigation()
  const analytics = useProductAnalytics()

  function open() {
    // Tracked before navigating, so the click counts whether or not the form is completed.
    analytics.track('Add Sales Details button clicked')
    navigate('SaleDetectionDetails', {
      formType: 'sale_detection',
      editMode: true,
      itemID: row.itemID,
      previewImg: row.previewImg,
      marketplaceID: row.sale.marketplace,
      eventId: row.sale.eventId,
      sale: record,
    })
  }

  return <Btn primary fill text="Add Sale Details" onPress={open} />
}

/** The row comes from the search. Where the item is listed, and its sales, come from the enclosing item store. */
export function SaleDetectionRowCard(row: DetectedSale) {
  // The argument tells the hook which screen the item is opened from.
  const openItem = useOpenItem('fromSaleDetection')
  // An item can have several sales on one marketplace, so the event id picks the right one. With
  // records e1 and e2 and a row for e2, the second is taken. Without a match the result is
  // undefined, and the facts fall back on the row's own date.
  const record = useItemSelectors()
    .listingsSales(row.sale.marketplace)
    .find(({ event_id }) => event_id === row.sale.eventId)

  return (
    <Card testID="detected-sale" padding="zero" style={styles.card}>
      <ClickableViewComponent onPress={() => openItem(row)} style={styles.opener}>
        <SaleDetectionRowCardHeader {...row} />
      </ClickableViewComponent>
      <Container gap="x3" padding="x3">
        <SaleDetectionRowCardInfo row={row} record={record} onPress={() => openItem(row)} />
        <Container horizontal gap="x2">
          <DelistAllBtn {...row} />
          <AddSaleDetailsBtn row={row} record={record} />
        </Container>
      </Container>
    </Card>
  )
}

/**
 * The card clips whatever reaches past its edge. The opener's outline is therefore drawn 2 inside
 * its border, or the focus ring would be cut off.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderColor: colors.grayLightPlus1 },
  opener: { outlineOffset: -2 },
  title: { textDecorationLine: 'underline' },
})
