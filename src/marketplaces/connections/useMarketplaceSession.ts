import { useMemo } from 'react'
import type { Connection, ConnectionExtras } from '#/marketplaces/handler/MarketplaceHandler'
import { useMarketplaceConnection } from './useConnectionState'
import { getMarketplaceDeviceUserAgentSync } from './userAgent'

/**
 * The one way from a form to a marketplace: it hands this to a look-up of the adapter, which asks with
 * `sessionRequest`. Absent while no account is connected; the same record until the connection changes.
 */
export function useMarketplaceSession<Extras = ConnectionExtras>(
  marketplaceID: string,
): Connection<Extras> | undefined {
  const { cookies, user, extras } = useMarketplaceConnection(marketplaceID) ?? {}

  return useMemo(() => {
    if (!cookies || !user) return undefined
    const userAgent = getMarketplaceDeviceUserAgentSync(marketplaceID)
    return { cookies, userAgent, user, extras: (extras ?? {}) as Extras }
  }, [marketplaceID, cookies, user, extras])
}

/** The same, but absent also while the connection has expired, so that a look-up is made anew after a reconnect. */
export function useLiveSession<Extras = ConnectionExtras>(
  marketplaceID: string,
): Connection<Extras> | undefined {
  const session = useMarketplaceSession<Extras>(marketplaceID)
  return useMarketplaceConnection(marketplaceID)?.status === 'connected' ? session : undefined
}
