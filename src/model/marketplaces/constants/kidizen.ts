import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { hostNameOf } from '../siteHosts'

const web = marketplaceOrigins.kidizen

export const MAX_TITLE_LENGTH = 255
export const MAX_NUMBER_OF_IMAGES = 10
export const IMAGE_SIZE = 1242

export const KIDIZEN = {
  baseUrl: web,
  createUrl: `${web}/items/new`,
  profileUrl: `${web}/settings/profile`,
  createListingUrl: (slugOrPath: string) => `${web}/items/${slugOrPath.replace(/^items\//, '')}`,
  imageLimit: MAX_NUMBER_OF_IMAGES,
  limitItems: 50,
  listingURLPattern: `${web}/items/slug`,
} as const

export const KIDIZEN_CONNECT = {
  marketplaceID: 'kidizen',
  oAuthURL: `${web}/login/`,
  registerURL: `${web}/`,
  baseURL: hostNameOf(web),
  extension: true,
} as const

export const strings = {
  feesWarning: 'Kidizen charges 12% (+ $.50) sales fee',
  pricingWarning: 'Don’t forget! The cost of shipping is included in your list price.',
  canBePurchasedAloneHelper:
    'Item can only be purchased when order contains at least 1 other item, including other bundle-only items.',
  excludedFromDiscountHelper: 'Item is excluded from your shop discount.',
} as const

export const errors = {
  listingValidation: 'The item you were trying to list is invalid',
  unexpectedListingResult:
    "Sorry, we couldn't check the result after the listing process. Please, check your account to see if the item was successfully listed",
  missingPermissions:
    "We don't have the required permissions to post on Kidizen yet. Please, make sure to accept our chrome extension permissions request.",
  alreadyDelisted:
    "The item you were trying to delist wasn't found, so we are assuming it was already delisted. Please, confirm if the item is already delisted on Kidizen.",
  importerItemNotFound:
    "The item you requested to import wasn't found. Please make sure the item stills active under your account.",
  apiUserDetails: "We couldn't make the request to Kidizen, please check your connection and try again",
  unexpectedNetworkError:
    "We couldn't make the request to Kidizen, please check your connection and try again",
  loggedOut:
    'Sorry, we detected you are logged out from Kidizen. Please, make sure that you are still connected to Kidizen and try again!',
  imageDownload:
    'Some image(s) could not be uploaded to the marketplace listing. If you have an image on this item that shows as a white square, it probably did not saved correctly. Please delete that image and upload it again',
  imageUpload:
    "We couldn't list this item to Kidizen, the issue could be related to the size or amount of images. Please try using less than 10 images.",
  importingValidation: 'We are unable to retrieve the following fields',
  unexpectedParseError:
    'We were unable to grab you Kidizen listings. Please, check your listings and if your account active. Meanwhile, we already have been notified to check what happened.',
  unexpectedUnableToDelist:
    'We were unable to initialize the delisting process. Please, confirm if your item is valid for delisting. Meanwhile, we have been notified to check what happened.',
  unexpectedDelistingResponse:
    'We were unable to detect if the delisting response was successful, please confirm if your item is still listed. Meanwhile, we have been notified to check what happened.',
  serviceUnavailable:
    "Kidizen's site is temporarily unavailable. Please try again later, or get in touch with us if this continues.",
} as const
