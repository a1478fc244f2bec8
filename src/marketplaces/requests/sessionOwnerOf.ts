import type { MarketplaceSite } from '#/core/settings/marketplaceOrigins'
import { siteOfAddress } from '#/core/settings/siteOfAddress'

/** The hosts that may see a marketplace's session. Storage buckets and search services are not among them. */
const SESSION_OWNERS: Partial<Record<MarketplaceSite, string>> = {
  depop: 'depop',
  'depop-api': 'depop',
  facebook: 'facebook',
  'facebook-mobile': 'facebook',
  'facebook-upload': 'facebook',
  grailed: 'grailed',
  kidizen: 'kidizen',
  mercari: 'mercari',
  poshmark: 'poshmark',
  'shopify-admin': 'shopify',
  'shopify-shops': 'shopify',
  vestiaire: 'vestiaire',
  'vestiaire-api': 'vestiaire',
  'vinted-uk': 'vinted',
  'vinted-us': 'vinted',
}

/** The marketplace whose cookies an address may get, if any. */
export function sessionOwnerOf(address: string): string | undefined {
  const site = siteOfAddress(address)
  return site && SESSION_OWNERS[site]
}
