import { useEffect, useLayoutEffect, useRef } from 'react'
import { knownConnection } from '#/marketplaces/connections/knownConnection'
import { connectionsSelectors } from '#/marketplaces/connections/store/connectionsSelectors'
import { useConnectionState } from '#/marketplaces/connections/useConnectionState'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { useSendOffersState } from '../store/sendOffersState'

export type ActiveConnection = 'checking' | 'connected' | 'missing'

/** How the active marketplace's connection stands. When it turns connected, the list starts at its first page. */
export function useActiveConnection(): ActiveConnection {
  const { reloadEligibleItems } = useSendOffersClient()
  const marketplaceId = useSendOffersState(sendOfferSelectors.activeMarketplace)
  const standing = useConnectionState((state) => connectionsSelectors.standing(state, marketplaceId))
  const connection = standing === 'unclear' ? 'missing' : standing
  const before = useRef(connection)

  // What could not be found out before is tried again, before the list says that it is missing.
  useLayoutEffect(() => void knownConnection(marketplaceId), [marketplaceId])

  useEffect(() => {
    if (connection === 'connected' && before.current !== 'connected') reloadEligibleItems()
    before.current = connection
  }, [connection, reloadEligibleItems])

  return connection
}
