/*
 * Fills in a demo listing's Etsy terms in place, with a shipping template and a return policy that
 * the Etsy connection offers.
 */
import { merge } from 'es-toolkit/object'
import type { SiteDemo } from '../frame/Site'

export const etsyDemo: SiteDemo = {
  complete({ etsy }) {
    merge(etsy.marketplaceSpecifics, {
      listingType: 'physical',
      listingState: 'active',
      renewalOption: 'automatic',
      whenMade: 'before_2006',
      shippingTemplateID: '55',
      returnPolicyID: 9,
      personalizationIsOptional: false,
    })
  },
}
