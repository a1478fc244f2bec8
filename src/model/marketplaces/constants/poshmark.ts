import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { domainOf } from '../siteHosts'

const web = marketplaceOrigins.poshmark
const api = `${web}/vm-rest`

/** Marks a group of categories in a category's path. */
export const GROUP_CATEGORY_PREFIX = 'group:'
export const MAX_TITLE_LENGTH = 80
export const MAX_DESCRIPTION_LENGTH = 1500
export const DELIST_ERRORS_TO_RETRY = [
  'ProductReservedError',
  'NotFoundError',
  'InsufficientPrivilegesError',
] as const

export const POSHMARK = {
  apiUrl: api,
  baseUrl: web,
  createUrl: `${web}/create-listing`,
  app_version: '5.04',
  pm_version: '2025.8.1',
  /** The size of a page of the closet. */
  limit: 48,
  offerFee: 20,
  offerApiVersion: 3,
  tagsLimit: 3,
  imageLimit: 16,
  createListingUrl: (postId: string) => `${web}/listing/${postId}`,
  getListingUrl: (postId: string) => `${web}/edit-listing/${postId}`,
  createImageUrl: (postId: string) => `${web}/api/posts/${postId}/media/scratch?app_type=web`,
  createImageUrlFallback: (postId: string) => `${web}/api/posts/${postId}/media`,
  createListingIdUrl: (userId: string) => `${api}/users/${userId}/posts`,
  updateListingUrl: (postId: string) => `${api}/posts/${postId}`,
  publishedListingUrl: (postId: string) => `${api}/posts/${postId}/status/published`,
  getDiscountShippingUrl: (userId: string) => `${api}/users/${userId}/seller_shipping_discounts/post`,
  getOfferDiscountShippingUrl: (userId: string) => `${api}/users/${userId}/seller_shipping_discounts/offer`,
  getEarningsUrl: (userId: string) => `${api}/users/${userId}/seller_earnings/post`,
  getEligibleItemsUrl: (userId: string) => `${api}/users/${userId}/newsfeed/like`,
  getSendOfferUrl: (postId: string) => `${api}/posts/${postId}/likes/users/offers`,
  getGetActiveOffersUrl: (postId: string) => `${api}/posts/${postId}/offers/active`,
  getFilteredPostsUrls: (userId: string) => `${api}/users/${userId}/posts/filtered`,
  salesUrl: (userId: string) => `${api}/users/${userId}/orders/sales`,
  orderUrl: (userId: string, orderId: string) => `${api}/users/${userId}/orders/sales/${orderId}`,
  dateFieldId: DATE_FIELDS.created,
  listingURLPattern: `${web}/listing/any-name-number`,
  saleState: { cancelled: 'Cancelled' },
  cookieDomain: domainOf(web),
  tokenCookieName: 'jwt',
} as const
