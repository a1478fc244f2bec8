/*
 * Gathers what the frame needs to run Grailed: its paths, log-in cookies, switches, calls,
 * catalogue and demo values. The switches are read by name through takeRefusal in the calls, so a
 * key renamed here must be renamed there too.
 */
import { merge } from 'es-toolkit/object'
import { brandByNumber } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { GrailedError } from './GrailedError'
import { grailedCalls } from './grailedCalls'
import { grailedFields, grailedSize } from './grailedFields'
import { grailedTree } from './grailedTree'
import { addressesOf } from './shippingCalls'

export const grailedSite: SessionSite = {
  name: 'Grailed',
  colour: '#161a22',
  listingPath: (slug) => `/listings/${slug}`,
  // Id 42 with the title Wool coat gives "42 Wool coat".
  slugOf: ({ id, title }) => `${id} ${title}`,
  login: {
    paths: ['/users/sign_up'],
    cookies: ['grailed_jwt', 'csrf_token'],
    credentials: { 'grailed-media': 'signature' },
    // The path /api/users/105/wardrobe yields "105"; a path of another form yields undefined.
    accountIdIn: ({ path }) => /^\/api\/users\/(\d+)\/wardrobe/.exec(path)?.[1],
  },
  switches: {
    banned: { label: 'Banned account' },
    noAddresses: { label: 'No shipping address' },
    keptToken: { label: 'The token of the log-in is not renewed' },
    unauthorized: {
      label: 'Unauthorized, with status 403',
      request: ' /api/',
      answer: () => new GrailedError(403, 'unauthorized', 'You are not authorized.').toResponse(),
    },
  },
  calls: grailedCalls,
  catalogue: { tree: grailedTree, fields: grailedFields, mapSize: grailedSize, brandValue: brandByNumber },
  demo: {
    // The merge changes marketplaceSpecifics in place and keeps keys it does not name. The address
    // is the first of the account's, so account 57 gets "571".
    complete({ grailed }, { brand }, { account }) {
      grailed.overrides.brands = brand ? [brandByNumber(brand)] : []
      merge(grailed.marketplaceSpecifics, {
        shipping: { us: { amount: 9 } },
        shippingForm: { method: 'my_own', address: String(addressesOf(account)[0]?.id) },
      })
    },
  },
}
