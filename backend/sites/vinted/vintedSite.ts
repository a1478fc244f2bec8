/*
 * Gathers what the frame needs to serve Vinted: how a listing is addressed, how a seller logs in,
 * which calls and switches it answers, and its catalogue. The behaviour lives in the imported
 * modules.
 */
import { brandByNumber } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { itemPath, itemUrl } from './itemAddress'
import { MEDIUM_PACKAGE } from './packageSizes'
import { vintedCalls } from './vintedCalls'
import { vintedFields, vintedSize } from './vintedFields'
import { vintedSwitches } from './vintedSwitches'
import { vintedTree } from './vintedTree'

export const vintedSite: SessionSite = {
  name: 'Vinted',
  colour: '#00707a',
  listingPath: itemPath,
  // Unlike the path, the full address depends on the country.
  listingUrl: ({ id }, country) => itemUrl(id, country),
  login: {
    paths: ['/member/signup/select_type'],
    cookies: ['_vinted_fr_session', 'access_token_web', 'refresh_token_web', 'cf_clearance'],
  },
  calls: vintedCalls,
  switches: vintedSwitches,
  catalogue: { tree: vintedTree, fields: vintedFields, mapSize: vintedSize, brandValue: brandByNumber },
  demo: { answers: () => [['packageSizeId', String(MEDIUM_PACKAGE.id)]] },
}
