import { brandByName } from '../../catalogue/brands'
import type { ApiSite } from '../frame/Site'
import { etsyDemo } from './etsyDemo'
import { etsyFields, etsySize } from './etsyFields'
import { etsyTree } from './etsyTree'

export const etsySite: ApiSite = {
  name: 'Etsy',
  colour: '#b8480a',
  listingPath: (id) => `/listing/${id}`,
  connectionDocument: ({ id, username, email }, { country }) => ({
    countryCode: country === 'UK' ? 'GB' : 'US',
    user: {
      userID: id,
      email,
      loginName: username,
      shops: [{ shopId: 1, shopName: `${username}'s shop` }],
      shippingTemplates: [
        { shippingTemplateID: 55, title: 'Standard' },
        { shippingTemplateID: 56, title: 'Express' },
      ],
      returnPolicies: [
        { return_policy_id: 9, accepts_returns: true, accepts_exchanges: true, return_deadline: 30 },
        { return_policy_id: 10, accepts_returns: false, accepts_exchanges: false },
      ],
    },
  }),
  termsOf: ({ etsy }) => ({ terms: etsy?.marketplaceSpecifics }),
  catalogue: { tree: etsyTree, fields: etsyFields, mapSize: etsySize, brandValue: brandByName },
  demo: etsyDemo,
}
