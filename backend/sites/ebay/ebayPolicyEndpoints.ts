/*
 * Serves a fixed table of payment, shipping and return policies to the seller who asks, provided
 * the stored eBay connection is opted in.
 */
import type { EndpointGroup } from '../../webApi/WebApi'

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

type EbayConnection = { user?: { BusinessPoliciesSellerOptedIn?: { optedIn?: string } } }

/** Every eBay account that has opted into business policies has the same ones. */
export const ebayPolicyEndpoints: EndpointGroup = (api) => {
  api.get('/api/marketplaces/ebay/business-polices/db-cached', (c) => {
    const connection = c.var.documents.get<EbayConnection>(`users/${c.var.seller.uid}/connections/ebay`)
    // The flag is stored as text, so it is compared with 'true'. A seller who has no connection,
    // or has not opted in, gets an empty object rather than an error.
    return c.json(connection?.user?.BusinessPoliciesSellerOptedIn?.optedIn === 'true' ? POLICIES : {})
  })
}
