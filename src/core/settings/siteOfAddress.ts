import { MARKETPLACE_SITES, type MarketplaceSite, marketplaceOrigins } from './marketplaceOrigins'

/** Which marketplace host of the settings an address is on. Scheme and port must be that host's too. */
export function siteOfAddress(address: string): MarketplaceSite | undefined {
  // Stricter than `URL`, so that no two parsers can disagree on the host: no user name, no backslash.
  const origin = /^https?:\/\/[a-z\d.-]+(:\d+)?(?=[/?#]|$)/i.exec(address)?.[0].toLowerCase()
  if (!origin) return undefined
  if (origin.replace(/\/\/[^.]+\./, '//') === marketplaceOrigins['shopify-shops']) return 'shopify-shops'
  return MARKETPLACE_SITES.find((site) => marketplaceOrigins[site] === origin)
}
