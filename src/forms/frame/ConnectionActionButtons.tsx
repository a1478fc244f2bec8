/*
 * Draws two buttons side by side for one marketplace: one starts connecting it, the other leads to
 * the screen of connections. The connection's status decides both the text of the first button and
 * whether it can be pressed.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Container } from '#/components/BaseElements/Container'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { mapStatusToConnectionButtonMessage } from '#/core/text/connectionLabels'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useConnectToMarketplace } from '#/marketplaces/connections/useConnectToMarketplace'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

export function ConnectionActionButtons({ marketplaceID }: { marketplaceID: Marketplace }) {
  // Undefined where there is no connection yet, which leaves the first button enabled.
  const status = useMarketplaceConnection(marketplaceID)?.status
  const connect = useConnectToMarketplace()
  const { navigate } = useAppNavigation()

  // For Shopify the first button is disabled whatever the status, which leaves "Settings" as the
  // way on.
  return (
    <Container horizontal gap="x2">
      <Btn
        outlinePrimary
        fill
        text={mapStatusToConnectionButtonMessage(status)}
        disabled={marketplaceID === 'shopify' || status === 'loading'}
        onPress={() => connect(marketplaceID)}
      />
      <Btn outlineBlackLightPlus1 fill text="Settings" onPress={() => navigate('MarketplaceConnections')} />
    </Container>
  )
}
