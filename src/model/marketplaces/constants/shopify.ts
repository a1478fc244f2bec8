import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { shopifyAddresses } from '../shopifyAddresses'

export const MAX_TITLE_LENGTH = 255
export const MAX_SKU_LENGTH = 255
export const MAX_BARCODE_LENGTH = 255
export const MAX_TAG_LENGTH = 255
export const MAX_BRAND_LENGTH = 255
/** Shopify's own limit; the app sends no more than `SHOPIFY.imageLimit`. */
export const MAX_NUMBER_OF_IMAGES = 250

export const SHOPIFY = {
  ...shopifyAddresses({
    admin: marketplaceOrigins['shopify-admin'],
    shops: marketplaceOrigins['shopify-shops'],
  }),
  productGlobalId: (number: string) => `gid://shopify/Product/${number}`,
  /** The number in a global identifier such as "gid://shopify/Product/12". */
  extractItemId: (globalId: string) => /\/([^/]*)$/.exec(globalId)?.[1] ?? '',
  connectionPath: (uid: string) => `/users/${uid}/meta/shopify`,
  tagsLimit: 40,
  imageLimit: 16,
  baseUrl: marketplaceOrigins.shopify,
  loginUrl: `${marketplaceOrigins['shopify-admin']}/login`,
  dateFieldId: DATE_FIELDS.created,
  defaultListingStatus: 'ACTIVE',
} as const
