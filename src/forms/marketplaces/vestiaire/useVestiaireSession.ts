import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'

/** Absent also while the connection has expired, so that every look-up is made anew after a reconnect. */
export function useVestiaireSession() {
  const session = useMarketplaceSession('vestiaire')
  return useMarketplaceConnection('vestiaire')?.status === 'connected' ? session : undefined
}
