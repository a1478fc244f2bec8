import { mapValues } from 'es-toolkit'
import { lookUp } from '#/model/lookUp'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import type { EndpointGroup } from './WebApi'

/** What each adapter looks up at run time, because the marketplace changes it between releases of the app. */
const CONFIGS = {
  mercari: mapValues(MERCARI.operations, (operation) => ({
    extensions: { persistedQuery: { version: 1, sha256Hash: `local-${operation}` } },
  })),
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
