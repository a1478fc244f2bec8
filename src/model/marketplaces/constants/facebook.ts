/*
 * Gathers what the app needs to know of Facebook Marketplace: addresses, form limits, list
 * filters, weight units and error texts. The single constants are defined first and reused in
 * `FACEBOOK`, so a limit or address changed above changes there too.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { hostNameOf } from '../siteHosts'

const web = marketplaceOrigins.facebook

export const MAX_NUMBER_OF_IMAGES = 10
export const MAX_NUMBER_OF_TAGS = 20
export const MAX_TITLE_LENGTH = 99
export const FACEBOOK_MAX_PER_PAGE = 5
/**
 * The whole text must fit, in capitals and with something after the second colon:
 * "SEND:FACEBOOK:x" passes, "SEND:FACEBOOK:" does not.
 */
export const FACEBOOK_MSG_EXP = /^(RETURN|SEND):FACEBOOK:.+$/

export const NEW_ITEM_URL = `${web}/marketplace/create/item?ref=marketplace_tralix`
export const INVENTORY_URL = `${web}/marketplace/you/selling?order=CREATION_TIMESTAMP_DESC`
export const GRAPHQL_URL = `${web}/api/graphql/`

export const FACEBOOK = {
  baseUrl: web,
  createUrl: NEW_ITEM_URL,
  graphQlUrl: GRAPHQL_URL,
  uploadUrl: `${marketplaceOrigins['facebook-upload']}/ajax/react_composer/attachments/photo/upload`,
  inventoryUrl: INVENTORY_URL,
  createListingUrl: (listingId: string) => `${web}/marketplace/item/${listingId}`,
  tagsLimit: MAX_NUMBER_OF_TAGS,
  imageLimit: MAX_NUMBER_OF_IMAGES,
  defaultMaxPerPage: FACEBOOK_MAX_PER_PAGE,
  order: {
    creationTimestampDesc: 'CREATION_TIMESTAMP_DESC',
    creationTimestamp: 'CREATION_TIMESTAMP',
    title: 'TITLE',
    titleDesc: 'TITLE_DESC',
  },
  /** Set in a category's extras when its path is made of the navigational names. */
  navigationalNameBasedKey: 'is_navigational_name_based',
  categoriesCachedKey: 'facebook_categories_cached',
  listingURLPattern: `${web}/marketplace/item/number/`,
} as const

/**
 * `baseURL` is taken from `hostNameOf`, whereas `FACEBOOK.baseUrl` is the origin as the settings
 * give it, so the two are not interchangeable.
 */
export const FACEBOOK_CONNECT = {
  marketplaceID: 'facebook',
  oAuthURL: `${web}/login`,
  registerURL: `${web}/`,
  baseURL: hostNameOf(web),
  extension: true,
} as const

/** The filters of the seller's selling list. */
export const filterMappers = {
  all: { state: null, status: null },
  availableAndInStock: { state: 'LIVE', status: ['IN_STOCK'] },
  soldAndOutOfStock: { state: 'LIVE', status: ['OUT_OF_STOCK'] },
  pending: { state: 'LIVE', status: ['PENDING'] },
  draft: { state: 'DRAFT', status: null },
} as const

export const bigWeightUnits = ['POUND', 'KILOGRAM']
export const smallWeightUnits = ['OUNCE', 'GRAM']
/**
 * Units are accepted in capitals and in small letters, but the two lists above hold only capitals.
 * "pound" is thus found here and not among `bigWeightUnits`, unless it is put in capitals first.
 */
export const weightUnits = [...bigWeightUnits, ...smallWeightUnits, 'pound', 'ounce', 'kilogram', 'gram']

/**
 * Not every entry is a text: `shipping` is a group of its own, so code that goes through the
 * values must allow for an object.
 */
export const errors = {
  facebookFailedToGetId: 'Failed to get item id and url from Facebook',
  facebookFormValidationErrors: "Can't move to next step.",
  facebookFormContainerNotFound: 'Facebook marketplace form container not found',
  facebookImportingValidation: 'We are unable to retrieve the following fields',
  facebookUnableToRetrieveItems: 'We are unable to retrieve facebook items',
  facebookInterceptRequestsTimeout: 'Facebook intercept request timeout',
  facebookUnableToLoadWebRequest: 'Unable to load webRequest object from extension',
  facebookUnableToFindFilterButton: 'We are unable to retrieve and click facebook filter button',
  facebookInvalidPageURL:
    'We are unable to load data from Facebook page in mobile version, please clear your facebook cookies, login to Facebook, and then try to import again',
  facebookOutdatedCategory:
    'It looks like Facebook Marketplace changed their categories. Please reselect this category in order to be able to list this item.',
  shipping: {
    missingCategory: 'Please select a category to load the shipping details.',
    missingPrice: 'Please set the listing price to load the shipping details.',
    missingCategoryAndPrice:
      'Please select a category and set the listing price to load the shipping details.',
    listingNotEligible: 'This listing is not eligible for shipping. Local pickup is the only option allowed.',
  },
} as const
