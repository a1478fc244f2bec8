/*
 * Gathers the marketplaces' sites in one table, and derives from it the list of names, the check
 * whether a text is such a name, and the local or own address of a listing. sitesServer.ts takes
 * its sites from here unless it is given others.
 */
import { localSiteOrigin } from '#/core/settings/localAddress'
import type { API_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { Country } from '../catalogue/Country'
import { depopSite } from './depop/depopSite'
import { ebaySite } from './ebay/ebaySite'
import { etsySite } from './etsy/etsySite'
import { facebookSite } from './facebook/facebookSite'
import type { ApiSite, SessionSite } from './frame/Site'
import type { SiteListing } from './frame/SiteListings'
import type { SiteName } from './frame/SiteName'
import { grailedSite } from './grailed/grailedSite'
import { kidizenSite } from './kidizen/kidizenSite'
import { mercariSite } from './mercari/mercariSite'
import { poshmarkSite } from './poshmark/poshmarkSite'
import { shopifySite } from './shopify/shopifySite'
import { vestiaireSite } from './vestiaire/vestiaireSite'
import { vintedSite } from './vinted/vintedSite'
import { whatnotSite } from './whatnot/whatnotSite'

/**
 * Sets the kind of each row: a name in `API_MARKETPLACES` must have an `ApiSite`, any other a
 * `SessionSite`.
 */
type Sites = { [Name in SiteName]: Name extends (typeof API_MARKETPLACES)[number] ? ApiSite : SessionSite }

/** The one way into the marketplaces' folders. A marketplace that the app gains needs its row to compile. */
export const SITES: Sites = {
  depop: depopSite,
  ebay: ebaySite,
  etsy: etsySite,
  facebook: facebookSite,
  grailed: grailedSite,
  kidizen: kidizenSite,
  mercari: mercariSite,
  poshmark: poshmarkSite,
  shopify: shopifySite,
  vestiaire: vestiaireSite,
  vinted: vintedSite,
  whatnot: whatnotSite,
}

/**
 * `Object.keys` is typed as plain strings; the cast holds because the table has exactly the names
 * of `SiteName` as keys.
 */
export const SITE_NAMES = Object.keys(SITES) as SiteName[]

export function isSiteName(name: string): name is SiteName {
  // `in` would also accept inherited names such as `constructor`, which a host name could contain.
  return Object.hasOwn(SITES, name)
}

/** The address that an item keeps of its listing. */
export function listingUrlOf(listing: SiteListing, country: Country): string {
  // Both functions are taken off their site, so they must not rely on `this`. A site's own
  // `listingUrl` wins; Shopify has none, so a listing with the slug `red-coat` gets the local
  // origin and `/products/red-coat`, and one without a slug gets its id there.
  const { listingUrl, listingPath } = SITES[listing.site]
  return (
    listingUrl?.(listing, country) ?? localSiteOrigin(listing.site) + listingPath(listing.slug ?? listing.id)
  )
}
