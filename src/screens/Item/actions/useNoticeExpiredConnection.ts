import { noop } from 'es-toolkit'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { useConnectionsAPI } from '#/marketplaces/connections/useConnectionsAPI'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'

/** Gives the function that ends a connection of which an attempt's messages say that it has run out. */
export function useNoticeExpiredConnection() {
  const connections = useConnectionsAPI()

  return (marketplaceID: string, messages: readonly ListingAttemptMessage[]) => {
    const expired = getMarketplaceConnectionExpiredError(marketplaceID)
    if (!messages.some(({ type, message }) => type === 'error' && message === expired)) return
    connections.connectionExpired(marketplaceID)
    // The cookie manager reports its own failure.
    connections.cleanAllCookies(marketplaceID).catch(noop)
  }
}
