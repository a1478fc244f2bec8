import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'

const web = marketplaceOrigins.tradesy

export const MAX_TITLE_LENGTH = 70

/** Tradesy is met only in old items. */
export const TRADESY = {
  imageLimit: 12,
  minImageLimit: 3,
  tagsLimit: 5,
  baseUrl: web,
  apiUrl: `${web}/api`,
  sellUrl: `${web}/sell`,
  uploadImgUrl: `${marketplaceOrigins['tradesy-images']}/mu`,
  sellApiUrl: `${web}/api/sell/ajax-save-draft-listing/`,
  createListingUrl: (listingPath: string) => `${web}${listingPath}`,
  listingPath: ['listings', 'tradesy'],
  skipCategorySpecificsFields: new Set([
    'style-name',
    'description',
    'brand',
    'condition-tags',
    'condition-wear',
    'condition-list',
    'condition-note',
    'color',
    'barcode-upc',
  ]),
  listingURLPattern: `${web}/i/name/number/ or ${web}/edit-item/number/`,
  getEditItemURL: (itemId: string) => `${web}/edit-item/${itemId}/`,
} as const

export const SIZE_BY_COUNTRY_FIELDS = [
  { id: 'property[size-shoes-eu]', display: 'EU Size', key: 'eu' },
  { id: 'property[size-shoes-us]', display: 'US Size', key: 'us' },
] as const
