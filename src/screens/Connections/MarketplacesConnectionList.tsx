import { Container } from '#/components/BaseElements/Container'
import { Alert } from '#/components/messages/Alert'
import { RetryButton } from '#/components/messages/RetryButton'
import { Logger } from '#/core/context/Logger'
import { useIsFlagAccepted } from '#/core/flags/useIsFlagAccepted'
import { useUserSelectors } from '#/core/session/userContexts'
import {
  getBetaMarketplaceFlagForMobile,
  useCountrySupportedMarketplaces,
} from '#/marketplaces/connections/availability'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useConnectionsAPI } from '#/marketplaces/connections/useConnectionsAPI'
import { useConnectToMarketplace } from '#/marketplaces/connections/useConnectToMarketplace'
import { useGrantsLoad } from '#/marketplaces/connections/useGrantsLoad'
import { isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import { MarketplaceConnectionCardComponent } from './MarketplaceConnectionCardComponent'
import { useBetaFeatureModal } from './useBetaFeatureModal'

export function MarketplacesConnectionList({ apiOnly = false }: { apiOnly?: boolean }) {
  const marketplaces = useCountrySupportedMarketplaces().filter((id) => !apiOnly || isAPIMarketplace(id))
  const connect = useConnectToMarketplace()
  const { disconnect } = useConnectionsAPI({ logger: Logger().extend('marketplacesScreen') })
  const { onBetaModalOpen, modal } = useBetaFeatureModal()

  return (
    <Container gap="x3">
      <GrantsFailure />
      {marketplaces.map((marketplaceID) => (
        <ConnectionCard
          key={marketplaceID}
          marketplaceID={marketplaceID}
          onConnect={connect}
          onDisconnect={disconnect}
          onAskForBeta={onBetaModalOpen}
        />
      ))}
      {modal}
    </Container>
  )
}

/** Without the grants every card reads "Not Connected", whatever the seller has connected. */
function GrantsFailure() {
  const grants = useGrantsLoad()
  if (grants.status !== 'error') return null
  return (
    <>
      <Alert error title="Your connections could not be loaded." text={grants.message} />
      <RetryButton onPress={grants.reload} />
    </>
  )
}

interface CardProps {
  marketplaceID: string
  onConnect(marketplaceID: string): void
  onDisconnect(marketplaceID: string): void
  onAskForBeta(marketplaceID: string, betaFlag: string): void
}

function ConnectionCard({ marketplaceID, onConnect, onDisconnect, onAskForBeta }: CardProps) {
  const connection = useMarketplaceConnection(marketplaceID)
  const countryCode = useUserSelectors().countryCode()
  const betaFlag = getBetaMarketplaceFlagForMobile(marketplaceID, countryCode)
  const isBetaAccepted = useIsFlagAccepted(betaFlag)

  return (
    <MarketplaceConnectionCardComponent
      marketplaceID={marketplaceID}
      countryCode={countryCode}
      status={connection?.status}
      user={connection?.user}
      errorMessage={connection?.error?.message}
      dismissed={connection?.dismissed}
      onPressConnect={() =>
        betaFlag && !isBetaAccepted ? onAskForBeta(marketplaceID, betaFlag) : onConnect(marketplaceID)
      }
      onPressDisconnect={() => onDisconnect(marketplaceID)}
    />
  )
}
