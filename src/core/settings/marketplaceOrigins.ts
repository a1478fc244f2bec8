import { localSiteOrigin } from './localAddress'

/** Every host of a marketplace that the app knows, by the name of its local stand-in. */
export const MARKETPLACE_SITES = [
  'depop',
  'depop-api',
  // The storage behind the signed addresses for Depop's photos.
  'depop-media',
  'ebay',
  'ebay-uk',
  'ebay-api',
  'ebay-auth',
  'ebay-registration',
  'ebay-services',
  'etsy',
  'facebook',
  'facebook-mobile',
  'facebook-upload',
  'grailed',
  // The storage bucket that takes Grailed's photos.
  'grailed-media',
  'grailed-search',
  'kidizen',
  'mercari',
  'mercari-app',
  'poshmark',
  'sellhound',
  'sellhound-app',
  'sellwild',
  'sellwild-new',
  'sellwild-api',
  'sellwild-dev-api',
  'shopify',
  'shopify-admin',
  // The domain under which each store has a host of its own.
  'shopify-shops',
  // The storage that takes a store's staged photos.
  'shopify-uploads',
  'tradesy',
  'tradesy-images',
  'vestiaire',
  'vestiaire-api',
  'vinted-uk',
  'vinted-us',
  'whatnot',
  'whatnot-stage',
] as const

export type MarketplaceSite = (typeof MARKETPLACE_SITES)[number]
type MarketplaceOrigins = Readonly<Record<MarketplaceSite, string>>

const SETTING = 'EXPO_PUBLIC_MARKETPLACE_ORIGINS'

// Sellers' sessions travel to these hosts, so only a host on this machine may do without TLS.
const ORIGIN = /^(https:\/\/[a-z\d.-]+|http:\/\/([a-z\d.-]+\.)?localhost|http:\/\/127\.0\.0\.1)(:\d+)?$/

/** The local origins, overridden by a JSON record such as `{"poshmark": "https://poshmark.example"}`. */
export function readMarketplaceOrigins(setting: string | undefined): MarketplaceOrigins {
  const origins = Object.fromEntries(MARKETPLACE_SITES.map((site) => [site, localSiteOrigin(site)]))

  for (const [site, origin] of Object.entries(JSON.parse(setting || '{}'))) {
    if (!Object.hasOwn(origins, site)) throw new Error(`${SETTING} names the unknown site "${site}"`)
    if (typeof origin !== 'string' || !ORIGIN.test(origin)) {
      throw new Error(`${SETTING} needs an https origin, in lower case and without a path, for "${site}"`)
    }
    origins[site] = origin
  }
  return origins as MarketplaceOrigins
}

export const marketplaceOrigins = readMarketplaceOrigins(process.env.EXPO_PUBLIC_MARKETPLACE_ORIGINS)
