import { useItemSelectors } from '#/item/store/itemContexts'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import { useConnectionsSelectors } from '#/marketplaces/connections/useConnectionState'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'

/** Sorts the marketplaces into the overview's sections. */
export function useOverviewSections() {
  const offered = useCountrySupportedMarketplaces()
  const connections = useConnectionsSelectors()
  const { listing } = useItemSelectors()

  const granted = offered.filter(
    (id) => connections.grantedMarketplaces()[id] === true || connections.isConnected(id),
  )
  // Neither Shopify's card nor its form can connect, so its tile is also the way back after a session has ended.
  const notConnected = offered.filter((id) =>
    id === 'shopify' ? !connections.isConnected(id) : !granted.includes(id),
  )
  const notSupported = LISTABLE_MARKETPLACES.filter(
    (id) => !offered.includes(id) && listing(id)?.status?.listed,
  )
  return { granted, notConnected, notSupported }
}
