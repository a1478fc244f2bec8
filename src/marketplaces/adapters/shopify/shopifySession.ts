import { extractCookies } from '#/core/cookies/cookieText'
import type { CookieFacts } from '#/marketplaces/handler/defineCookieHandler'
import type { CookieUrls } from '#/marketplaces/handler/MarketplaceHandler'
import { hostPattern } from '#/marketplaces/shared/hostPatterns'

export type ShopifyExtras = {
  shopId: string
  /** The store's admin address as it was when the seller connected. */
  adminURL: string
  /** Of the moment of connecting. Each operation fetches its own. */
  token: string
}

const ADMIN_COOKIES = ['_secure_admin_session_id_csrf', '_secure_admin_session_id']
const STOREFRONT_COOKIES = ['_shopify_y', '_shopify_s']
const WANTED_COOKIES = /^((?!identity).)*$/

/** Every address is the seller's own store admin, and empty until the seller has named it. */
function shopifyUrls(adminStoreUrl = ''): CookieUrls {
  return {
    cookiesDomainUrl: adminStoreUrl,
    cookiesDomainRegExp: hostPattern(adminStoreUrl),
    login: adminStoreUrl,
    register: adminStoreUrl,
  }
}

export const shopifySession: CookieFacts = {
  marketplaceID: 'shopify',
  urls: shopifyUrls(),
  urlsFor: ({ settings }) => shopifyUrls(settings?.shopify?.adminStoreUrl),
  validateCookies: (cookies) =>
    extractCookies(cookies, ADMIN_COOKIES, WANTED_COOKIES) ??
    extractCookies(cookies, STOREFRONT_COOKIES, WANTED_COOKIES),
}
