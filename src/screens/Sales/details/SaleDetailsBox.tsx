/*
 * Draws a card that sums up an item's sales and leads to the "SaleDetails" screen. A flag and the
 * item's multi-quantity state decide together whether it shows figures or only a notice that sends
 * the seller to the website. With figures, MQCostSection chooses between the costs of one record
 * and the sums over several.
 */
import { Card } from '#/components/BaseElements/Card'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useItemSelectors } from '#/item/store/itemContexts'
import { missingDetails } from './missingDetails'
import { CostsSection, Divider, MQSaleSummary, ProfitSection } from './saleLines'

const MQ_DISABLED =
  'This item has Multi Quantity sales which are currently not supported on our mobile app. Please visit the website to see the sold details and edit them.'

/** What the item's sales on a marketplace, or for "general" all of them, have brought in. */
export function SaleDetailsBox({ marketplaceID }: { marketplaceID: string }) {
  const { navigate } = useAppNavigation()
  const { listingsSales, isMQSold } = useItemSelectors()
  // The hook stands first so that it runs on every render; after the "||" it could be skipped,
  // which React forbids. An item without multi-quantity sales is enabled whatever the flag says.
  const isEnabled = useIsFlagEnabled('MARK_AS_SOLD_MQ_MOBILE') || !isMQSold()
  const sales = listingsSales(marketplaceID)
  // When not enabled, only the "general" box remains, so the notice does not repeat for each
  // marketplace.
  if (sales.length === 0 || (!isEnabled && marketplaceID !== 'general')) return null

  // The warning of missing details is drawn in both cases, but the arrow and the press only when
  // enabled.
  return (
    <ClickableViewComponent
      accessibilityLabel="Sale Details Box"
      disabled={!isEnabled}
      onPress={() => navigate('SaleDetails', { marketplaceID })}
    >
      <Card gap="x2" testID={`${marketplaceID}-saleDetails`}>
        <Container horizontal alignItems="center" justifyContent="space-between">
          <Txt.Title>Sale Details 💰</Txt.Title>
          {isEnabled && <Icon name="chevron-right" size={20} color={colors.blackLightPlus1} />}
        </Container>
        <Divider />
        {sales.some((sale) => missingDetails(sale).length > 0) && (
          <Alert warning text="Missing Sale Details" testID="item-sale-missingDetails-warning" />
        )}
        {isEnabled ? <MQCostSection marketplaceID={marketplaceID} /> : <Alert warning text={MQ_DISABLED} />}
      </Card>
    </ClickableViewComponent>
  )
}

function MQCostSection({ marketplaceID }: { marketplaceID: string }) {
  const { isMQSold, saleRecord, saleSummary } = useItemSelectors()
  const summary = saleSummary(marketplaceID)
  // Without multi-quantity sales the one record is itemised, and if there is none the sums stand
  // in. The profit is taken from the summary either way.
  const onlySale = isMQSold() ? undefined : saleRecord()
  return (
    <>
      {onlySale ? <CostsSection saleRecord={onlySale} /> : <MQSaleSummary summary={summary} />}
      <Divider />
      <ProfitSection total profit={summary.total_profit} />
    </>
  )
}
