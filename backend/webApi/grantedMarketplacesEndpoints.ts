import type { EndpointGroup } from './WebApi'
import { WebApiError } from './WebApiError'

const PATH = '/api/granted_marketplaces'

/** The marketplaces that a seller has allowed the app to use. */
export const grantedMarketplacesEndpoints: EndpointGroup = (api, backend) => {
  const grants = backend.records<Record<string, boolean>>('grantedMarketplaces')

  api.get(PATH, (c) => c.json(grants.get(c.var.seller.uid) ?? {}))

  api.post(PATH, async (c) => {
    const { marketplaceID, operation } = await c.req.json<Record<string, unknown>>()
    if (typeof marketplaceID !== 'string' || (operation !== 'add' && operation !== 'delete')) {
      throw new WebApiError(400, 'Name a marketplace and the operation "add" or "delete".')
    }
    const { uid } = c.var.seller
    grants.set(uid, { ...grants.get(uid), [marketplaceID]: operation === 'add' })
    return c.json({})
  })
}
