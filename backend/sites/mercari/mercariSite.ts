/*
 * Gathers the site's parts into the one description that the shared site frame works from. The
 * persisted queries are derived from the operations themselves, so the two lists cannot drift
 * apart. Likewise `mapSize` and the static size file draw on the same size lists, so an option id
 * chosen by one is found in the other.
 */
import { randomInt } from 'node:crypto'
import { mapValues } from 'es-toolkit'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { brandByNumber } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { persistedQuery } from './graphQL'
import { mercariCalls } from './mercariCalls'
import { mercariDemo } from './mercariDemo'
import { MERCARI_SIZES, mercariSize } from './mercariFields'
import { MERCARI_OPERATIONS } from './mercariOperations'
import { mercariRelayEndpoints } from './mercariRelayEndpoints'
import { mercariTree } from './mercariTree'

export const mercariSite: SessionSite = {
  name: 'Mercari',
  colour: '#4b58dc',
  listingPath: (id) => `/us/item/${id}`,
  // An "m" and always eleven digits, since the upper bound is excluded: 10000000000 to
  // 99999999999.
  newListingId: () => `m${randomInt(1e10, 1e11)}`,
  login: { paths: ['/login', '/signup'], cookies: ['_mwus', '_mwus.sig'] },
  calls: mercariCalls,
  catalogue: {
    tree: mercariTree,
    // The site tells them itself.
    fields: () => ({}),
    mapSize: mercariSize,
    isToldSizes: true,
    brandValue: brandByNumber,
  },
  demo: mercariDemo,
  config: mapValues(MERCARI_OPERATIONS, (_, name) => persistedQuery(name)),
  staticFiles: { [MERCARI.categorySpecificsStaticUrl]: MERCARI_SIZES },
  endpoints: [mercariRelayEndpoints],
}
