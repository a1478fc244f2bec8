/*
 * Supplies a demo's eBay answers, where the condition replaces a trait of that name and is empty
 * without an override, and merges shipping and payment values into the existing specifics in
 * place.
 */
import { merge } from 'es-toolkit/object'
import type { SiteDemo } from '../frame/Site'

export const ebayDemo: SiteDemo = {
  answers: ({ traits }, _, { ebay }) =>
    Object.entries({ ...traits, condition: ebay.overrides.condition ?? '' }),
  complete({ ebay }) {
    merge(ebay.marketplaceSpecifics, {
      shipping: { type: 'Flat', cost: '8.95', handling: '1' },
      shippingService: 'USPSPriority',
      paypalEmail: 'shop@tralix.test',
      acceptReturns: 'ReturnsNotAccepted',
    })
  },
}
