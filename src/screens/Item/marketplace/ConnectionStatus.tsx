/*
 * Shows how the connection to one marketplace stands, in a card with a heading, details and action
 * buttons. Only the details wait for the status to settle; the heading and the buttons are there
 * from the start.
 */
import { Card } from '#/components/BaseElements/Card'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { ConnectionActionButtons } from '#/forms/frame/ConnectionActionButtons'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { ConnectionStatusBadge } from '#/screens/Connections/ConnectionStatusBadge'
import { Fact, Facts } from './Facts'

interface Props {
  marketplaceID: Marketplace
}

function ConnectionDetails({ marketplaceID }: Props) {
  // With no connection record the status falls back to idle, which shows the loading text and not
  // an alert.
  const { status = 'idle', user, extras, error } = useMarketplaceConnection(marketplaceID) ?? {}
  if (status === 'idle' || status === 'loading') return <Txt>Loading...</Txt>

  const name = marketplaceNames(marketplaceID)
  // An expired connection still counts as having an account, so its username is shown and the
  // alert about not being connected is not.
  const hasAccount = status === 'connected' || status === 'expired'
  // The comparison is negated, not turned round, so that a missing expiry counts as stale:
  // Number(undefined) is NaN, and NaN > Date.now() is false. The clock is read on render, so a
  // token that runs out while the card is open is noticed at the next render.
  const hasStaleToken = marketplaceID === 'ebay' && !(Number(extras?.tokeExpiresIn) > Date.now())

  return (
    <>
      {!hasAccount && <Alert error text={`${name} is not connected`} />}
      {status === 'error' && error && <Txt.Error>{error.message}</Txt.Error>}
      {hasAccount && hasStaleToken && (
        <Alert error text={`${name} token has expired. Please reconnect in the Settings page`} />
      )}
      <Facts>
        <Fact title={`${name} Account`}>{hasAccount && user?.username}</Fact>
        <Fact title="Status">
          <ConnectionStatusBadge status={status} />
        </Fact>
      </Facts>
    </>
  )
}

export function ConnectionStatus({ marketplaceID }: Props) {
  return (
    <Card gap="x4" testID="Connection Status">
      <Txt.Caption role="heading" aria-level={2}>
        {`${marketplaceNames(marketplaceID)} connection details`}
      </Txt.Caption>
      <ConnectionDetails marketplaceID={marketplaceID} />
      <ConnectionActionButtons marketplaceID={marketplaceID} />
    </Card>
  )
}
