import { useEffect, useRef } from 'react'
import type { ConnectionState } from '#/marketplaces/connections/store/connectionState'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { useConnectionState } from '#/marketplaces/connections/useConnectionState'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

export type ActiveConnection = 'checking' | 'connected' | 'missing'

function connectionOf(state: ConnectionState, marketplaceId: string): ActiveConnection {
  const status = connectionsSelectors.marketplaceStatus(state, marketplaceId)
  if (status === 'connected') return 'connected'
  // A marketplace that the seller never allowed is never checked, and stays "idle".
  const awaitsCheck = state.areGrantsLoaded ? state.grantedMarketplaces[marketplaceId] : !state.grantsError
  return status === 'loading' || (status === 'idle' && awaitsCheck) ? 'checking' : 'missing'
}

/** How the active marketplace's connection stands. When it turns connected, the list starts at its first page. */
export function useActiveConnection(): ActiveConnection {
  const { reloadEligibleItems } = useSendOffersClient()
  const marketplaceId = useSendOffersState(sendOfferSelectors.activeMarketplace)
  const connection = useConnectionState((state) => connectionOf(state, marketplaceId))
  const before = useRef(connection)

  useEffect(() => {
    if (connection === 'connected' && before.current !== 'connected') reloadEligibleItems()
    before.current = connection
  }, [connection, reloadEligibleItems])

  return connection
}
