/*
 * Serves the config of one entry of SITES, or null when the ID leads to none.
 */
import { lookUp } from '#/model/lookUp'
import { SITES } from '../sites/sites'
import type { EndpointGroup } from './WebApi'

export const marketplaceConfigEndpoints: EndpointGroup = (api) => {
  api.get('/api/config/marketplace/:marketplaceID', (c) =>
    c.json(lookUp(SITES, c.req.param('marketplaceID'))?.config ?? null),
  )
}
