import { noop } from 'es-toolkit'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import { storedCookies } from './cookies/sellerCookies'
import { connectionState } from './store/connectionState'
import { connectionsSelectors } from './store/connectionsSelectors'
import { useConnectionsAPI } from './useConnectionsAPI'

/** Gives the function that ends a connection of which an attempt's messages say that it has run out. */
export function useNoticeExpiredConnection() {
  const connections = useConnectionsAPI()

  /** `account` is the connection's, as the attempt was given it: every log-in makes another. */
  return (
    marketplaceID: string,
    messages: readonly ListingAttemptMessage[],
    account?: MarketplaceAccount,
  ) => {
    const expired = getMarketplaceConnectionExpiredError(marketplaceID)
    if (!messages.some(({ type, message }) => type === 'error' && message.includes(expired))) return

    const connection = connectionsSelectors.marketplace(connectionState.getState(), marketplaceID)
    if (connection?.status !== 'connected' || (account && account !== connection.user)) return
    // In another tab of the browser the seller has logged in again.
    const stored = connection.cookies && storedCookies(marketplaceID)
    if (stored && stored !== connection.cookies) return void connections.connect(marketplaceID)

    connections.connectionExpired(marketplaceID)
    // The cookie manager reports its own failure.
    connections.cleanAllCookies(marketplaceID).catch(noop)
  }
}
