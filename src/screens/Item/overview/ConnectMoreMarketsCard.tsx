/*
 * Renders a card that offers connections to the given marketplaces. A press on a logo either
 * connects at once or, for a beta that is not yet accepted, asks the parent to open the beta
 * modal. The outcome comes back through the connection state of each marketplace, which the button
 * reads to show progress and a separate alert reads to show failure. The button at the bottom
 * leads to the connections screen instead.
 */
import { StyleSheet } from 'react-native'
import { Btn } from '#/components/BaseElements/Btn'
import { Card } from '#/components/BaseElements/Card'
import { ClickableViewComponent } from '#/components/BaseElements/ClickableViewComponent'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { MarketplaceLogo } from '#/components/pictures/MarketplaceLogo'
import { colors, sizes } from '#/components/theme'
import { useIsFlagAccepted } from '#/core/flags/useIsFlagAccepted'
import { useCountryCode } from '#/core/session/useCountryCode'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { getBetaMarketplaceFlagForMobile } from '#/marketplaces/connections/availability'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useConnectToMarketplace } from '#/marketplaces/connections/useConnectToMarketplace'
import { BetaBadge } from '#/screens/Connections/BetaBadge'
import { useBetaFeatureModal } from '#/screens/Connections/useBetaFeatureModal'

export function ConnectMoreMarketsCard({ marketplaces }: { marketplaces: readonly string[] }) {
  const { navigate } = useAppNavigation()
  // One modal serves all the buttons. It is rendered once at the end of the card, and
  // onBetaModalOpen tells it which marketplace and flag to ask about.
  const { onBetaModalOpen, modal } = useBetaFeatureModal()

  return (
    <Card gap="x4">
      <Txt.Title role="heading" align="center">
        Connect More Marketplaces
      </Txt.Title>
      <Container horizontal flexWrap="wrap" justifyContent="center" gap="x2">
        {marketplaces.map((id) => (
          <MarketplaceConnectionButton key={id} marketplaceID={id} onAskForBeta={onBetaModalOpen} />
        ))}
      </Container>
      {marketplaces.map((id) => (
        <ConnectionFailure key={id} marketplaceID={id} />
      ))}
      <Btn primary text="Marketplace Connections" onPress={() => navigate('MarketplaceConnections')} />
      {modal}
    </Card>
  )
}

interface ButtonProps {
  marketplaceID: string
  onAskForBeta(marketplaceID: string, betaFlag: string): void
}

/**
 * A component per marketplace, because its hooks could not be called inside a map over a list
 * whose length may change.
 */
function MarketplaceConnectionButton({ marketplaceID, onAskForBeta }: ButtonProps) {
  const connect = useConnectToMarketplace()
  // While the connection is loading the button is disabled, so a second press cannot start another
  // attempt, and the logo shows as busy.
  const isConnecting = useMarketplaceConnection(marketplaceID)?.status === 'loading'
  // Without a flag there is no badge and a press connects directly. With one, the badge stays even
  // after acceptance, but the press then connects and no longer opens the modal.
  const betaFlag = getBetaMarketplaceFlagForMobile(marketplaceID, useCountryCode())
  // The hook runs even when there is no flag, since hooks cannot be conditional. The press handler
  // tests betaFlag first, so the answer counts only where a flag exists.
  const isBetaAccepted = useIsFlagAccepted(betaFlag)

  return (
    <ClickableViewComponent
      testID={`connect-${marketplaceID}`}
      alignItems="center"
      style={{ minWidth: 64 }}
      gap="x2"
      disabled={isConnecting}
      onPress={() =>
        betaFlag && !isBetaAccepted ? onAskForBeta(marketplaceID, betaFlag) : connect(marketplaceID)
      }
    >
      <Container aria-hidden style={styles.frame}>
        <MarketplaceLogo marketplaceID={marketplaceID} state={isConnecting ? 'busy' : undefined} />
      </Container>
      <Txt.Hint medium color={colors.tralixBlack}>
        {marketplaceNames(marketplaceID)}
      </Txt.Hint>
      {betaFlag ? <BetaBadge marketplaceID={marketplaceID} /> : null}
    </ClickableViewComponent>
  )
}

/**
 * The alerts stand below the row of logos, one for each marketplace that failed, so the message
 * has the full width and names its marketplace in the title.
 */
function ConnectionFailure({ marketplaceID }: { marketplaceID: string }) {
  const { status, error } = useMarketplaceConnection(marketplaceID) ?? {}
  // An error left over under another status is not shown, nor is an error status without an error
  // object, which would have no message to print.
  if (status !== 'error' || !error) return null
  return <Alert error title={`${marketplaceNames(marketplaceID)}:`} text={error.message} />
}

const styles = StyleSheet.create({
  frame: { padding: sizes.x3, borderWidth: 3, borderRadius: 32, borderColor: colors.gray },
})
