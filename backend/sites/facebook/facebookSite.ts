/*
 * Describes Facebook as a site that is used through a login session, and joins its calls, switches
 * and category tree. Fields and sizes are left empty in the catalogue.
 */
import { conditionMapperAsString } from '#/model/taxonomy/mappers'
import { brandByName } from '../../catalogue/brands'
import type { SessionSite } from '../frame/Site'
import { facebookCalls } from './facebookCalls'
import { facebookSwitches } from './facebookSwitches'
import { facebookTree } from './facebookTree'

export const facebookSite: SessionSite = {
  name: 'Facebook',
  colour: '#1668dc',
  listingPath: (id) => `/marketplace/item/${id}`,
  login: { paths: ['/login', '/signup'], cookies: ['xs', 'c_user'] },
  calls: facebookCalls,
  switches: facebookSwitches,
  // A category's attributes are asked of the site itself, at the moment of listing.
  catalogue: { tree: facebookTree, fields: () => ({}), mapSize: () => ({}), brandValue: brandByName },
  demo: {
    // The condition is the first entry of the demo item's `look`, translated into Facebook's own
    // value. The overrides are added to those already there, while the marketplace specifics are
    // replaced whole.
    complete({ facebook }, { title, description, look: [condition] }) {
      Object.assign(facebook.overrides, {
        title,
        description,
        condition: conditionMapperAsString('facebook')(condition),
      })
      facebook.marketplaceSpecifics = {
        deliveryMethod: 'local_only',
        location: {
          objectID: 'Portland, Oregon, United States',
          _geoloc: { lat: 45.520247, lng: -122.674194 },
        },
      }
    },
  },
  config: { getRootComponentEditLimit: { tokensPerInterval: 10, interval: 3 * 60_000 } },
}
