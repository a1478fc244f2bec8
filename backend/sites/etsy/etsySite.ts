/*
 * Describes Etsy to the rest of the program as one object. The lists of shipping templates and
 * return policies serve twice: `connectionDocument` hands them to the seller's connection, and
 * `termsOf` looks up a listing's stored identifiers in them to show readable terms. An entry taken
 * from either list would therefore lose its wording on listings that still refer to it.
 */
import { whatIsItOptions, whenWasItMadeOptions, whoMadeItOptions } from '#/model/initial/etsyOptions'
import { etsyColors } from '#/model/taxonomy/etsyColors'
import { brandByName } from '../../catalogue/brands'
import type { ApiSite } from '../frame/Site'
import { etsyDemo } from './etsyDemo'
import { etsyFields, etsySize } from './etsyFields'
import { etsyTree } from './etsyTree'

const SHIPPING_TEMPLATES = [
  { shippingTemplateID: 55, title: 'Standard' },
  { shippingTemplateID: 56, title: 'Express' },
]

const RETURN_POLICIES = [
  { return_policy_id: 9, accepts_returns: true, accepts_exchanges: true, return_deadline: 30 },
  { return_policy_id: 10, accepts_returns: false, accepts_exchanges: false },
]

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
      shippingTemplates: SHIPPING_TEMPLATES,
      returnPolicies: RETURN_POLICIES,
    },
  }),
  colors: etsyColors,
  termNames: { whoMade: whoMadeItOptions, whatIsIt: whatIsItOptions, whenMade: whenWasItMadeOptions },
  termsOf({ etsy }) {
    // `isSupply` keeps its initial value whatever the seller answers to "What Is It?".
    const { shippingTemplateID, returnPolicyID, isSupply: _, ...terms } = etsy?.marketplaceSpecifics ?? {}
    // Both sides are compared as text, because a listing may hold '55' where the list has the
    // number 55.
    const template = SHIPPING_TEMPLATES.find(
      (one) => String(one.shippingTemplateID) === String(shippingTemplateID),
    )
    const policy = RETURN_POLICIES.find((one) => String(one.return_policy_id) === String(returnPolicyID))
    // Policy 9 reads 'Within 30 days' and policy 10 'Not accepted'. For an unknown policy this
    // stays undefined, and the stored identifier is shown instead.
    const returns =
      policy && (policy.accepts_returns ? `Within ${policy.return_deadline} days` : 'Not accepted')
    return {
      terms: {
        ...terms,
        shippingProfile: template?.title ?? shippingTemplateID,
        returns: returns ?? returnPolicyID,
      },
    }
  },
  catalogue: { tree: etsyTree, fields: etsyFields, mapSize: etsySize, brandValue: brandByName },
  demo: etsyDemo,
}
