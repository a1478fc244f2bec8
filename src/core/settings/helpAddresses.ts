/*
 * Collects the addresses of help pages and sites, each taken from its own setting or else from the
 * local back end.
 */
import { localAddress, localSiteOrigin } from './localAddress'

export const HELP_CENTER_URL = process.env.EXPO_PUBLIC_HELP_CENTER_URL ?? localAddress('webApp')
export const WEB_SITE_URL = process.env.EXPO_PUBLIC_WEB_SITE_URL ?? localAddress('webApp')
export const BACKGROUND_REMOVER_SITE_URL =
  process.env.EXPO_PUBLIC_BACKGROUND_REMOVER_SITE_URL ?? localAddress('webApp')

export const DEPOP_HELP_URL = process.env.EXPO_PUBLIC_DEPOP_HELP_URL ?? localSiteOrigin('depop')
export const ETSY_HELP_URL = process.env.EXPO_PUBLIC_ETSY_HELP_URL ?? localSiteOrigin('etsy')
export const SHOPIFY_HELP_URL = process.env.EXPO_PUBLIC_SHOPIFY_HELP_URL ?? localSiteOrigin('shopify')
export const VESTIAIRE_HELP_URL = process.env.EXPO_PUBLIC_VESTIAIRE_HELP_URL ?? localSiteOrigin('vestiaire')
