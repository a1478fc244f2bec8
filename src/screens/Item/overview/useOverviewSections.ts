import { partition } from 'es-toolkit'
import { hasMarketplaceForm } from '#/forms/marketplaces/marketplaceForms'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useCountrySupportedMarketplaces } from '#/marketplaces/connections/availability'
import { useConnectionsSelectors } from '#/marketplaces/connections/useConnectionState'
import { LISTABLE_MARKETPLACES, type Marketplace } from '#/model/marketplaces/marketplaces'

/** Sorts the marketplaces into the overview's sections. Only one that has a form is offered. */
export function useOverviewSections() {
  const offered: Marketplace[] = useCountrySupportedMarketplaces().filter(hasMarketplaceForm)
  const connections = useConnectionsSelectors()
  const { listing } = useItemSelectors()

  const [granted, notConnected] = partition(
    offered,
    (id) => connections.grantedMarketplaces()[id] === true || connections.isConnected(id),
  )
  const notSupported = LISTABLE_MARKETPLACES.filter(
    (id) => !offered.includes(id) && listing(id)?.status?.listed,
  )
  return { granted, notConnected, notSupported }
}
