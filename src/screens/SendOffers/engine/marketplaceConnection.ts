/*
 * Reads a marketplace's connection from the store and shapes it for a handler, adding the device's
 * user agent.
 */
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { getMarketplaceDeviceUserAgentSync } from '#/marketplaces/connections/userAgent'
import type { Connection } from '#/marketplaces/handler/MarketplaceHandler'

export const getMarketplaceConnection = (marketplaceId: string) =>
  connectionsSelectors.marketplace(connectionActions.getState(), marketplaceId)

/** The connection as a handler takes it at this moment. Nothing without an account. */
export function getHandlerConnection(marketplaceId: string): Connection | undefined {
  // A marketplace without an entry falls back to `{}` and so counts as having no account. The
  // status is not looked at here; fetchPage checks for 'connected' itself.
  const { user, extras = {}, cookies = '' } = getMarketplaceConnection(marketplaceId) ?? {}
  if (!user?.id) return undefined
  return { user, extras, cookies, userAgent: getMarketplaceDeviceUserAgentSync(marketplaceId) }
}
