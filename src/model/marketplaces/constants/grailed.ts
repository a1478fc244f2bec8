import { marketplaceClients } from '#/core/settings/marketplaceClients'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { hostNameOf } from '../siteHosts'

const web = marketplaceOrigins.grailed
const api = `${web}/api`

export const MAX_TITLE_LENGTH = 60

export const GRAILED = {
  baseUrl: web,
  apiUrl: api,
  createUrl: `${web}/sell`,
  /** The size of a page of the wardrobe. */
  limit: 40,
  headers: { apiVersion: 'application/grailed.api.v1' },
  imgPresignUrl: `${api}/photos/presign/listing`,
  uploadImgUrl: marketplaceOrigins['grailed-media'],
  listingsUrl: `${api}/listings`,
  measurementsGuideUrl: `${web}/how-to-sell/measurements`,
  /** Grailed's share of a sale, in percent. */
  offerFee: 9,
  brandsLimit: 3,
  tagsLimit: 10,
  imageLimit: 25,
  getUserURL: () => `${api}/users/me`,
  getDelistUrl: (listingId: string | number) => `${api}/listings/${listingId}`,
  getSendOfferURL: (listingId: string | number) => `${api}/listings/${listingId}/seller_offers`,
  getWardrobeURL: (userId: string | number) => `${api}/users/${userId}/wardrobe`,
  getAddressURL: (userId: string | number) => `${api}/users/${userId}/postal_addresses`,
  getShippingLabelTypesURL: () => `${api}/config/shipping_label_types`,
  createListingUrl: (listingId: string | number) => `${web}/listings/${listingId}`,
  cookieDomain: hostNameOf(web),
  cookieCsrfName: 'csrf_token',
  listenCookies: 'grailed_jwt',
  cookieUserIdName: 'ajs_user_id',
  dateFieldId: DATE_FIELDS.created,
  listingURLPattern: `${web}/listings/number`,
  algolia: {
    url: `${marketplaceOrigins['grailed-search']}/1/indexes/*/queries`,
    appId: marketplaceClients.grailedSearchAppId,
    apiKey: marketplaceClients.grailedSearchKey,
    indexName: 'Listing_by_heat_production',
  },
} as const

export const SHIPPING_METHOD_CHOICES = {
  grailed_label: {
    label: 'Grailed Label',
    value: 'grailed_label',
    helper: 'Recommended: Get a prepaid USPS label instantly when your item sells.',
  },
  my_own: { label: 'My Own', value: 'my_own', helper: 'Required for items weighing over 20 pounds (9kg).' },
} as const

export const SHIPPING_METHOD_OPTIONS = Object.values(SHIPPING_METHOD_CHOICES)
