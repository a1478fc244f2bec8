/*
 * Gathers Etsy's addresses, built on one origin, and the limits of its listing form.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'

const web = marketplaceOrigins.etsy

export const MAX_TITLE_LENGTH = 140
export const MAX_INSTRUCTIONS_LENGTH = 256

export const ETSY = {
  /** Empty, since the authorisation runs in the web app. */
  OAuthUrl: '',
  baseUrl: web,
  // The number alone makes the address; the name shown in `listingURLPattern` is left out.
  createListingUrl: (listingId: string) => `${web}/listing/${listingId}`,
  getListingUrl: (shop: string) => `${web}/your/shops/${shop}/tools/listings/create`,
  dateFieldId: DATE_FIELDS.created,
  defaultListingStatus: 'active',
  listingURLPattern: `${web}/listing/number/any-name`,
  tagsLimit: 13,
  imageLimit: 10,
  materialsLimit: 13,
} as const
