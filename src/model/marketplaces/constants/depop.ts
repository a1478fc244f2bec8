/*
 * Gathers the addresses, limits and texts for Depop. Pages for people hang on the web origin and
 * requests on the API origin, both taken from the settings when the module loads.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { domainOf } from '../siteHosts'

const web = marketplaceOrigins.depop
/**
 * The paths below begin with a slash and carry their own version, v1 or v2, so neither belongs
 * here.
 */
const api = `${marketplaceOrigins['depop-api']}/api`

export const MAX_DESCRIPTION_LENGTH = 1000

export const DEPOP = {
  baseUrl: web,
  apiUrl: api,
  /** The name of the cookie that holds the bearer token. */
  authToken: 'access_token',
  createUrl: `${web}/products/create/`,
  delistUrl: `${api}/v1/products/`,
  // The public page goes by the slug, whereas the API addresses below take the listing's ID.
  createListingUrl: (slug: string) => `${web}/products/${slug}`,
  maxDescriptionLength: MAX_DESCRIPTION_LENGTH,
  tagsLimit: 5,
  imageLimit: 8,
  getListingDetailsUrl: (listingId: string | number) => `${api}/v2/products/${listingId}/`,
  getSendOffersURL: (listingId: string | number) => `${api}/v2/offers/seller/products/${listingId}/offers/`,
  getItemByIdURL: (listingId: string | number) => `${api}/v2/product/by-id/${listingId}/`,
  getEligibleItemsToOffer: `${api}/v1/user/likes/notifications/`,
  shippingProvidersUrl: `${api}/v1/shipping-providers/`,
  shippingPreferencesUrl: `${api}/v1/shipping-preferences/`,
  shippingAddressesProvidersUrl: `${api}/v1/addresses/`,
  cookieDomain: `.${domainOf(web)}`,
  searchProducts: `${api}/v2/search/products/`,
  defaultPerPage: 24,
  dateField: DATE_FIELDS.synced,
  listingURLPattern: `${web}/products/slug`,
} as const

export const depopHelpersText = {
  freeShipping: 'Free Shipping is currently being offered. This item is now twice as likely to sell',
  internationalShippingNotOffered: 'Worldwide shipping is not being offered',
} as const
