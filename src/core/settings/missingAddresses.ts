import { localSiteOrigin } from './localAddress'
import { MARKETPLACE_SITES, readMarketplaceOrigins } from './marketplaceOrigins'

/** The settings whose default is the local back end, without their `EXPO_PUBLIC_`. */
const ADDRESS_SETTINGS = [
  'FIREBASE_US',
  'FIREBASE_EU',
  'FUNCTIONS_DOMAIN',
  'FUNCTIONS_PROJECT_US',
  'WEB_API_BASE_URL',
  'IMAGE_SERVER_URL',
  'WEB_APP_URL',
  'WEB_SITE_URL',
  'PLACE_SEARCH_URL',
  'PLACE_SEARCH_TOKEN',
  'HELP_CENTER_URL',
  'BACKGROUND_REMOVER_SITE_URL',
  'DEPOP_HELP_URL',
  'ETSY_HELP_URL',
  'SHOPIFY_HELP_URL',
  'VESTIAIRE_HELP_URL',
  'APP_STORE_URL',
  'PLAY_STORE_URL',
]

/** What a build with these settings would still look for on the phone itself. */
export function missingAddresses(settings: Record<string, string | undefined>): string[] {
  const origins = readMarketplaceOrigins(settings.EXPO_PUBLIC_MARKETPLACE_ORIGINS)
  const sites = MARKETPLACE_SITES.filter((site) => origins[site] === localSiteOrigin(site))
  const missing = ADDRESS_SETTINGS.map((name) => `EXPO_PUBLIC_${name}`).filter((name) => !settings[name])
  return sites.length > 0 ? [...missing, `EXPO_PUBLIC_MARKETPLACE_ORIGINS (${sites.join(', ')})`] : missing
}
