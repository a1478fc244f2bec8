import type { Context } from 'hono'
import type { Backend } from '../../Backend'
import type { SiteEnv } from '../frame/SiteCalls'

// Every store has the same collections, locations and sales channel.

export const PUBLICATION = { id: 'gid://shopify/Publication/1', name: 'Online Store' }

export const COLLECTIONS = [
  { id: 'gid://shopify/Collection/11', title: 'Vintage Finds', type: 'custom' },
  { id: 'gid://shopify/Collection/12', title: 'New Arrivals', type: 'smart' },
  { id: 'gid://shopify/Collection/13', title: 'Summer', type: 'custom' },
  { id: 'gid://shopify/Collection/14', title: 'Everyday Wear', type: 'custom' },
]

export function locationsOf({ var: { takeRefusal } }: Context<SiteEnv>) {
  const stall = { id: 'gid://shopify/Location/21', name: 'Market Stall', shipsInventory: false }
  const studio = {
    id: 'gid://shopify/Location/22',
    name: 'Home Studio',
    shipsInventory: !takeRefusal('noShippingLocation'),
  }
  return takeRefusal('secondLocation') ? [stall, studio] : [studio]
}

/** In the path on the unified admin site, or in a store's own host. */
export const storeNameOf = (c: Context<SiteEnv>) => c.req.param('store') ?? c.env.host.store ?? ''

/** By the store's name, under the identifier of its owner's account. */
export const storesOf = (backend: Backend) => backend.records<true>('shopifyStores')
