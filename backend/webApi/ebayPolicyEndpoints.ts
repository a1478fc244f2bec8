/*
 * Answers with a fixed set of eBay payment, shipping and return policies, provided that the seller
 * has an eBay connection document.
 */
import type { EndpointGroup } from './WebApi'

const POLICIES = {
  payment: [{ profileId: '5001', profileName: 'Managed payments' }],
  shipping: [
    { profileId: '6001', profileName: 'Free standard shipping' },
    { profileId: '6002', profileName: 'Calculated shipping' },
  ],
  return: [
    { profileId: '7001', profileName: '30 days, buyer pays' },
    { profileId: '7002', profileName: 'No returns' },
  ],
}

/** Every connected eBay account has the same business policies. */
export const ebayPolicyEndpoints: EndpointGroup = (api) => {
  // Without that document the answer is an empty object, not an error, so the three policy lists
  // may be absent.
  api.get('/api/marketplaces/ebay/business-polices/db-cached', (c) => {
    const isConnected = c.var.documents.get(`users/${c.var.seller.uid}/connections/ebay`)
    return c.json(isConnected ? POLICIES : {})
  })
}
