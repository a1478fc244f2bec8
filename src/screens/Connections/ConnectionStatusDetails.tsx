/*
 * Explains a connection's state in the body of its card. Errors and expired connections return
 * early with an alert. The other states share one box, which holds the account's details when
 * connected and otherwise the hints from hintsFor.
 */
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { Alert } from '#/components/messages/Alert'
import { borderRadius, colors } from '#/components/theme'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { ConnectionStatus } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'

export interface ConnectionDetails {
  marketplaceID: string
  status?: ConnectionStatus
  user?: MarketplaceAccount
  errorMessage?: string
  /**
   * True if the log-in was closed before it was finished. It only adds a hint, and only where the
   * invitation to connect is shown.
   */
  dismissed?: boolean
}

const UNEXPLAINED_ERROR =
  'Sorry, we do not have the sufficient data to connect the marketplace. Please, try to connect again'

export function ConnectionStatusDetails(details: ConnectionDetails) {
  const { marketplaceID, status, user, errorMessage } = details
  // `||` rather than `??`, so that an empty message also gives way to the general text.
  if (status === 'error') return <Alert error text={errorMessage || UNEXPLAINED_ERROR} />
  if (status === 'expired') {
    return (
      <Alert
        error
        text={getMarketplaceConnectionExpiredError(marketplaceID, 'Please reconnect your account.')}
      />
    )
  }

  // A missing status also ends up here and is treated as not connected. The hints serve as their
  // own keys, so no two in one list may be equal.
  return (
    <Container
      padding="x3"
      gap="x1"
      borderRadius={borderRadius.base}
      backgroundColor={colors.blackLightPlus3}
    >
      {status === 'connected' ? (
        <>
          <AccountRow label="Account" value={user?.username} />
          {user?.email ? <AccountRow label="Email" value={user.email} /> : null}
        </>
      ) : (
        hintsFor(details).map((hint) => (
          <Txt key={hint} color={colors.blackLightPlus1}>
            {hint}
          </Txt>
        ))
      )}
    </Container>
  )
}

/**
 * The order matters: loading wins over the rest, and Shopify returns before the invitation because
 * its card has no button to connect with. After a closed log-in the list has two lines, the notice
 * and then the invitation.
 */
function hintsFor({ marketplaceID, status, dismissed }: ConnectionDetails): string[] {
  if (status === 'loading') return ['Connecting....']
  if (marketplaceID === 'shopify') return ['Shopify is not fully supported on our mobile app.']
  const invitation = `Connect your ${marketplaceNames(marketplaceID)} account to get started.`
  return dismissed ? ['The log-in was closed before it was finished.', invitation] : [invitation]
}

/**
 * The value may be missing, as when a connected account has no user data; the label then stands
 * alone. A long value is cut to one line.
 */
function AccountRow({ label, value }: { label: string; value?: string }) {
  return (
    <Container horizontal gap="x4">
      <Txt color={colors.blackLightPlus1}>{label}</Txt>
      <Txt fill medium align="right" numberOfLines={1}>
        {value}
      </Txt>
    </Container>
  )
}
