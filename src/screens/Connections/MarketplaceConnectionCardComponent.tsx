/*
 * Draws the card of one marketplace: logo, name, status badge, details and the button that fits
 * the state. It keeps no state of its own. The status comes in as a prop and selects each part,
 * and presses go back to the caller through the two handlers.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import type { InlineStyleProps } from '#/components/BaseElements/withInlineStyleProps'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { getBetaMarketplaceFlagForMobile } from '#/marketplaces/connections/availability'
import { SaleDetectionSetting } from '#/screens/SaleDetection/connectionCard/SaleDetectionSetting'
import { BetaBadge } from './BetaBadge'
import { ConnectionStatusBadge } from './ConnectionStatusBadge'
import { type ConnectionDetails, ConnectionStatusDetails } from './ConnectionStatusDetails'

/**
 * Combines what the details need with layout props for the card itself.
 */
interface Props extends ConnectionDetails, InlineStyleProps {
  countryCode: string
  onPressConnect(): void
  onPressDisconnect(): void
}

/**
 * What remains in `layout` is spread onto the Card after its own `gap`, so a caller's gap takes
 * precedence.
 */
export function MarketplaceConnectionCardComponent({
  marketplaceID,
  status,
  user,
  errorMessage,
  dismissed,
  countryCode,
  onPressConnect,
  onPressDisconnect,
  ...layout
}: Props) {
  const name = marketplaceNames(marketplaceID)
  // Only "connected" offers to disconnect. "expired" says "Reconnect", and the others say
  // "Connect", with the button disabled while loading so that a second attempt can't start from
  // here.
  const button =
    status === 'connected' ? (
      <Btn outlineBlackLightPlus1 text={`Disconnect ${name}`} onPress={onPressDisconnect} />
    ) : (
      <Btn
        outlinePrimary
        text={`${status === 'expired' ? 'Reconnect' : 'Connect'} ${name}`}
        disabled={status === 'loading'}
        onPress={onPressConnect}
      />
    )

  // Shopify gets no button in any state, in line with its hint that it isn't fully supported on
  // mobile. The sale detection setting appears only for a connected account.
  return (
    <Card testID={`${marketplaceID}-connection-card`} gap="x3" {...layout}>
      <Container horizontal alignItems="center" gap="x3">
        <MarketplaceLogo marketplaceID={marketplaceID} size={40} />
        {getBetaMarketplaceFlagForMobile(marketplaceID, countryCode) ? (
          <BetaBadge marketplaceID={marketplaceID} />
        ) : null}
        <Container fill alignItems="flex-end" gap="x1">
          <Txt bold upper letter={0.5} align="right">
            {name}
          </Txt>
          <ConnectionStatusBadge status={status} testID={`${marketplaceID}-badge`} />
        </Container>
      </Container>
      <ConnectionStatusDetails {...{ marketplaceID, status, user, errorMessage, dismissed }} />
      {status === 'connected' && <SaleDetectionSetting marketplaceID={marketplaceID} />}
      {marketplaceID !== 'shopify' && button}
    </Card>
  )
}
