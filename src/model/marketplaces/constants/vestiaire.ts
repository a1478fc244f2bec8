import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { domainOf } from '../siteHosts'

const web = marketplaceOrigins.vestiaire
const secondApi = marketplaceOrigins['vestiaire-api']

export const MAX_NUMBER_OF_IMAGES = 16
export const MIN_NUMBER_OF_IMAGES = 3
export const MAX_DESCRIPTION_LENGTH = 1000

export const VESTIAIRE = {
  baseUrl: web,
  apiUrl: { v1: `${web}/api/`, v2: `${secondApi}/` },
  /** The name of the cookie that holds the session token. */
  authToken: 'EZBO_SESSION_vdclive',
  createListingUrl: (listingId: string | number) => `${web}/${listingId}.shtml`,
  getSendOffersUrl: (listingId: string | number) => `${secondApi}/products/${listingId}/negotiations`,
  defaultPerPage: 60,
  imageLimit: MAX_NUMBER_OF_IMAGES,
  submitAnItem: `${web}/submit-an-item.shtml`,
  cookieDomain: `.${domainOf(web)}`,
  getDelistUrl: (_listingId: string | number) => '',
  dateField: DATE_FIELDS.synced,
  listingURLPattern: '',
  shippingSetupUrl: `${web}/my-account.shtml`,
} as const

/** The characters that Vestiaire refuses in a description. A new pattern each time, since it keeps a position. */
export const EMOJI_REGEX = () => /[\u00a9\u00ae\u2070-\u3300\u{1f000}-\u{1fbff}]/gu

export const SYMBOLS_ALLOWED = '# ; " \' % $ @ ` & * ( ) [ ] /  - + : '
