/*
 * Keeps one record for each seller's uid, in which marketplace IDs map to true or false. The GET
 * route answers with the whole record, or an empty object for a seller without one, and the POST
 * route changes a single entry through setGranted.
 */
import type { Backend } from '../Backend'
import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const PATH = '/api/granted_marketplaces'

const grantsOf = (backend: Backend) => backend.records<Record<string, boolean>>('grantedMarketplaces')

export function setGranted(backend: Backend, uid: string, marketplaceID: string, granted: boolean): void {
  const grants = grantsOf(backend)
  // The spread keeps the seller's other marketplaces. A withdrawn grant stays as false instead of
  // vanishing.
  grants.set(uid, { ...grants.get(uid), [marketplaceID]: granted })
}

/** The marketplaces that a seller has allowed the app to use. */
export const grantedMarketplacesEndpoints: EndpointGroup = (api, backend) => {
  api.get(PATH, (c) => c.json(grantsOf(backend).get(c.var.seller.uid) ?? {}))

  api.post(PATH, async (c) => {
    const { marketplaceID, operation } = await c.req.json<Record<string, unknown>>()
    if (typeof marketplaceID !== 'string' || (operation !== 'add' && operation !== 'delete')) {
      throw new WebApiError(400, 'Name a marketplace and the operation "add" or "delete".')
    }
    setGranted(backend, c.var.seller.uid, marketplaceID, operation === 'add')
    return c.json({})
  })
}
