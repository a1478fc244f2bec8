import { findKey } from 'es-toolkit/object'
import type { MarketplaceSite } from '#/core/settings/marketplaceOrigins'
import { siteOfAddress } from '#/core/settings/siteOfAddress'

/** The hosts that may see a marketplace's session. Storage buckets and search services are not among them. */
const SESSION_OWNERS: Record<string, MarketplaceSite[]> = {
  depop: ['depop', 'depop-api'],
  facebook: ['facebook', 'facebook-mobile', 'facebook-upload'],
  grailed: ['grailed'],
  kidizen: ['kidizen'],
  mercari: ['mercari'],
  poshmark: ['poshmark'],
  shopify: ['shopify-admin', 'shopify-shops'],
  vestiaire: ['vestiaire', 'vestiaire-api'],
  vinted: ['vinted-uk', 'vinted-us'],
}

/** The marketplace whose session an address may get, if any. */
export function sessionOwnerOf(address: string): string | undefined {
  const site = siteOfAddress(address)
  return site && findKey(SESSION_OWNERS, (sites) => sites.includes(site))
}
