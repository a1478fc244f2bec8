/*
 * Decides which marketplaces can be connected and records a connection once the seller has
 * consented. The site account is opened first because the connection document is made from it.
 */
import { type API_MARKETPLACES, isAPIMarketplace } from '#/model/marketplaces/marketplaces'
import type { Backend } from '../Backend'
import type { Seller } from '../Seller'
import type { Consent } from '../sites/frame/Site'
import type { SiteName } from '../sites/frame/SiteName'
import { isSiteName, SITES } from '../sites/sites'

export type WebAppMarketplace = Extract<SiteName, (typeof API_MARKETPLACES)[number]>

/**
 * Both checks are needed to bear out the type: the name must be a site and an API marketplace.
 */
export function isWebAppMarketplace(name: string): name is WebAppMarketplace {
  return isSiteName(name) && isAPIMarketplace(name)
}

/** What the real web app does once the marketplace has let the seller in: it writes the connection document. */
export function connectMarketplace(
  { documents, siteAccounts }: Backend,
  { uid, region }: Seller,
  marketplaceID: WebAppMarketplace,
  consent: Consent,
): void {
  const account = siteAccounts.open(marketplaceID, consent.username)
  siteAccounts.endExpiry(account)
  // The path holds one document per marketplace, in the documents of the seller's own region.
  documents[region].set(`users/${uid}/connections/${marketplaceID}`, {
    marketplaceID,
    ...SITES[marketplaceID].connectionDocument(account, consent),
  })
}
