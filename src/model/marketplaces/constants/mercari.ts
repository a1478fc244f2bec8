import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { DATE_FIELDS } from '../importerSync'
import { domainOf } from '../siteHosts'

const web = marketplaceOrigins.mercari
const app = marketplaceOrigins['mercari-app']

export const MAX_TITLE_LENGTH = 80
export const MAX_DESCRIPTION_LENGTH = 1000
export const MIN_LISTING_PRICE = 1
export const MAX_LISTING_PRICE = 2000
/** The largest volume of a package with a Mercari label, in cubic inches. */
export const MAX_DIMENSIONS_VALUE = 20412

export const DELIVERY_METHOD_CHOICES = {
  mercari_shipping: {
    label: 'Standard shipping',
    value: 'mercari_shipping',
    helper:
      "Best for sending small items across the U.S. We'll email you a label and you'll ship the item. Save an average of 25% off retail. Includes delivery protection.",
  },
  ship_on_your_own: {
    label: 'Ship on your own',
    value: 'ship_on_your_own',
    helper: 'You provide your own label and ship the item. It’s not covered by shipping protection.',
  },
} as const

export const DELIVERY_METHOD_OPTIONS = Object.values(DELIVERY_METHOD_CHOICES)

const FEES_HINT = 'Applicable fees will be deducted from the final sale price.'

export const mercariHelperMessages = {
  price: `min. ${formatCurrency(MIN_LISTING_PRICE)} / max. ${formatCurrency(MAX_LISTING_PRICE)}`,
  floorPrice: 'Selling fee and shipping fee will be deducted from this floor price when item is sold.',
  offerFloorPrice: FEES_HINT,
  minimumPrice: FEES_HINT,
  smartOffers:
    'Auto-respond to offers. Offers at or above your minimum price will be auto-accepted. Offers below your minimum price will be auto-countered',
} as const

function createListingUrl(listingId: string): string {
  // Every Mercari identifier begins with "m"; another is probably some other marketplace's.
  if (!listingId.startsWith('m'))
    handleException(new TralixError('Posible poshmark URL error', {}, { listingId }))
  return `${web}/us/item/${listingId}`
}

export const MERCARI = {
  apiUrl: `${web}/v1/api`,
  baseUrl: web,
  createUrl: `${web}/sell/`,
  initializeMercari: `${web}/v1/initialize`,
  sellingDashboardUrl: `${web}/us/selling/dashboard/`,
  uploadImgUrl: `${web}/v1/api?dt=1`,
  /** The names of its GraphQL operations. */
  operations: {
    uploadTempListingPhotos: 'uploadTempListingPhotos',
    smartSalesFeeQuery: 'smartSalesFeeQuery',
    createListing: 'createListing',
    sellQuery: 'sellQuery',
    loadNextCustomItemFieldsQuery: 'loadNextCustomItemFieldsQuery',
    sellUserInfoQuery: 'sellUserInfoQuery',
    localDeliveryPartners: 'localDeliveryPartners',
    SetDefaultAddress: 'SetDefaultAddress',
    availableShippingClassesV2: 'availableShippingClassesV2',
    editListing: 'editListing',
    userItemsQuery: 'userItemsQuery',
    grossSalesReportQuery: 'grossSalesReportQuery',
  },
  createListingUrl,
  /** A path on our own static-asset server. */
  categorySpecificsStaticUrl: 'mercari/mercari.sizes.json',
  tagsLimit: 7,
  imageLimit: 12,
  restAPI: { uploadImageUrl: `${app}/v1/temp/photo`, tokenUrl: `${app}/v1/token` },
  cookieDomain: `.${domainOf(web)}`,
  scriptContainerName: 'container-device-options',
  iframeID: 'mercari-iframe',
  dateFieldId: DATE_FIELDS.updated,
  messageUnableAPi: 'Unable to contact API',
  staticCategorySpecifics: 'mercari.master',
  listingURLPattern: `${web}/us/item/m-numbers`,
  pageSize: 20,
} as const
