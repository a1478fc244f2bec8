/*
 * Describes Depop to the shared site code: its addresses, login, switches, pages, calls and
 * catalogue, and what a demo listing still needs. The parts with logic of their own come from the
 * neighbouring modules and are only wired together here.
 */
import { kebabCase } from 'es-toolkit'
import type { SessionSite } from '../frame/Site'
import { depopCalls } from './depopCalls'
import { depopFields, depopSize } from './depopFields'
import { depopSwitches } from './depopSwitches'
import { depopTree } from './depopTree'
import { homePage } from './homePage'

const PORTLAND = 'Portland, Oregon, United States'

export const depopSite: SessionSite = {
  name: 'Depop',
  colour: '#c81e00',
  listingPath: (slug) => `/products/${slug}`,
  slugOf: ({ seller, title }) => `${seller} ${title}`,
  login: {
    paths: ['/login', '/signup'],
    cookies: ['access_token'],
    credentials: { 'depop-api': 'bearer', 'depop-media': 'signature' },
    accountIdIn: (request) => request.header('depop-userid'),
  },
  switches: depopSwitches,
  pages: homePage,
  calls: depopCalls,
  catalogue: { tree: depopTree, fields: depopFields, mapSize: depopSize, brandValue: kebabCase },
  demo: {
    // Changes the specifics it is given in place. The place is spread last, so its values replace
    // those already in the location, and other keys stay.
    complete({ depop: { marketplaceSpecifics: specifics } }) {
      const place = {
        id: PORTLAND,
        address: PORTLAND,
        countryCode: 'US',
        geoLat: 45.520247,
        geoLng: -122.674194,
      }
      specifics.location = { ...specifics.location, ...place }
      specifics.shippingMethod = 'own'
      // A posted product that names no shipping method is refused unless it has a national cost.
      specifics.nationalShippingCost = '6.50'
    },
  },
}
