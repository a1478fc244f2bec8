import { mapValues } from 'es-toolkit'
import { lookUp } from '#/model/lookUp'
import { persistedQuery } from '../sites/mercari/graphQL'
import { MERCARI_OPERATIONS } from '../sites/mercari/mercariOperations'
import type { EndpointGroup } from './WebApi'

/** What each adapter looks up at run time, because the marketplace changes it between releases of the app. */
const CONFIGS = {
  mercari: mapValues(MERCARI_OPERATIONS, (_, name) => persistedQuery(name)),
  facebook: {
    getRootComponentEditLimit: {
      reservoir: 60,
      reservoirRefreshAmount: 60,
      reservoirRefreshInterval: 60_000,
    },
  },
}

export const marketplaceConfigEndpoints: EndpointGroup = (api) => {
  api.get('/api/config/marketplace/:marketplaceID', (c) =>
    c.json(lookUp<object>(CONFIGS, c.req.param('marketplaceID')) ?? null),
  )
}
