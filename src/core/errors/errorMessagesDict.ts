import { anchor } from '#/core/text/anchor'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { marketplaceErrorMessages } from './marketplaceErrorMessages'

export const defaultErrorPrefix = 'Sorry, there was an error generating your CSV.'
const getInTouch = 'Please message us using the "Help" button so we can review this error'
const networkError = "We couldn't send your request, please check your network connection."

/** What the seller is told when something fails. */
export const errorMessagesDict = {
  getInTouch,
  unhandled: `Oh no, an error occurred. We're sorry about that. ${getInTouch}`,
  networkError,
  unhandledHeadline: 'Oh no, an error occurred',
  timeout: 'We heard no response back from your request, please try again',
  unauthorized: 'Unauthorized. Please, make sure you are logged in and try again.',
  notSaved: 'The item is not saved yet',
  save: 'Error saving data, please try again',
  aiSuggestionsFetch:
    'We couldn’t get the AI suggestions for your item. Please try again, and if the error persists, please contact support',
  templates: {
    deleting: 'Failed to delete the template, please try again.',
  },
  image: {
    uploading: 'There was an error uploading the image',
  },
  category: {
    specificsParse: 'There was an error getting the category specifics, please try again',
    emptyCategorySpecifics: 'There are no category specifics fields for this category',
    emptyCategoryToSpecifics: 'Please select a category to load the category specifics',
    needsExtension: (marketplaceID: string) =>
      `The Tralix extension needs to be installed in order to get the category specifics from ${marketplaceNames(marketplaceID)}.`,
  },
  extension: {
    imageUploadError: 'There was an error posting the images.',
    itemNotFound: "We couldn't find your item on Tralix, make sure it's not deleted",
  },
  delist: {
    error: 'There was an error delisting your item',
    noItemId: "We don't have your listing ID to delist it. Make sure your item is listed",
    noCsrfToken: 'Sorry, we failed to start delisting your item. Please check your connection and try again',
    notListed:
      'We detected that this item is not actively listed and so we are unable to delist it. Please manually check the item on the marketplace to avoid duplicates.',
    noLocation: 'You need to set the Location to delist the item',
    itemNotFound: 'This item could not be delisted. Please verify the listing URL.',
    noPermission:
      "We don't have the permission to delist this item. Please check if you're signed in with the same user that you used to list this item.",
    itemFromOtherUser:
      "We don't have permission to delist this item. Please check if you're logged into the Marketplace with the same marketplace account in which you listed the item and try again.",
    notLoggedIn:
      "We don't have permission to delist this item. Please check if you're logged into the Marketplace and try again.",
  },
  offers: {
    noPrice: 'This item needs a price before you can send offers for it',
    notSent: 'The marketplace did not confirm an offer for this item',
    cutOff: 'Sending was not finished the last time.',
    mayHaveArrived: 'The offer may have arrived all the same: look at the listing before you send it again.',
  },
  list: {
    sizeNotOffered: (marketplaceID: string) =>
      `${marketplaceNames(marketplaceID)} does not offer this size in this category. Please choose the size again.`,
    listingError: 'There was an error listing this item',
  },
  marketplace: {
    notLogin: 'The user marketplace account is not linked, please press the connect button',
    tokenError: "We couldn't send your request, please check your marketplace connection.",
    reconnect: 'Please reconnect your account.',
    reconnectAndRetry: 'Please reconnect your account and try again.',
    rateLimit: (marketplaceID: string) =>
      `${marketplaceNames(marketplaceID)} is getting too many requests from your account. Please wait a few minutes and try again.`,
    challenge: (marketplaceID: string) =>
      `${marketplaceNames(marketplaceID)} wants to check that you are a person. Please visit its site, then try again.`,
    configNotFound: (first: unknown, second: unknown) =>
      `No marketplace config found (${first} -> ${second})`,
    unableToGetMarketplaceData: (marketplaceID: string) =>
      `There was an error getting information from ${marketplaceNames(marketplaceID)}, please contact support`,
  },
  permissions: {
    noToken:
      "We don't have all the permission to do this request, Please check your marketplace connection and try again",
  },
  errors: {
    copyItem: 'There was an error copying your item, please try again',
    tralixUserLoggedOut: 'We had troubles accessing your Tralix account',
    itemNotFound:
      'There was an error finding this item in our system. Please contact us if you believe this is a mistake.',
    unexpectedConnectData:
      'Sorry, we do not have the sufficient data to connect the marketplace. Please, try to connect again',
    unexpectedProcessingUserMarketplace:
      'Sorry, we had troubles processing your user information. Please go to the marketplace to check that you are logged in and try again.',
    userLoggedOut:
      'We had troubles accessing your account. Please go to the marketplace to check that you are logged in and try again.',
    unexpectedRequestResponse:
      "There was an error getting your information and we couldn't finish the request. Please go to the marketplace to check that you are logged in and try again.",
    unexpectedUserConnectionData:
      'There was an error getting your information from the marketplace. Please try again.',
    userBanned:
      'We had troubles accessing your account, it might be banned or inactive. Please verify your account on the marketplace and try again',
  },
  user: {
    registration: 'There was an issue creating your user, please verify your data and try again.',
    loginFail:
      'The credentials you entered are incorrect. Please check your email and password then try again',
  },
  mobile: {
    assets: {
      empty: 'Please select at least one photo to add. The accepted photo types are JPEG or PNG.',
      skipped: 'A file could not be read and was left out. The accepted photo types are JPEG or PNG.',
      unreadable: 'This photo could not be read. Please delete it and choose another one.',
      notUploaded: 'Not all of your photos could be uploaded. Please check them and try again.',
      leftBeforeReady: 'You left the item before its photos were ready. Please open it and try again.',
      cameraRefused: 'Tralix may not use the camera. Please allow it in your phone’s settings and try again.',
    },
  },
  sizes: {
    getSizeServerError: 'There was an error loading the size options. Please try again',
  },
  item: {
    leftBeforeSaved: 'You left the item before it could be saved. Please open it and try again.',
    formValidationText: 'Please complete your marketplace form and try again',
    networkError: `${defaultErrorPrefix} ${networkError}`,
    formValidationLink: (itemID: string, marketplaceID: string) =>
      `Please complete your ${anchor(`/app/item/${itemID}?marketplace=${marketplaceID}`, 'marketplace form')} and try again`,
  },
  shipping: {
    needsExtension: (marketplaceID: string) =>
      `The Tralix extension needs to be installed in order to get the shipping options from ${marketplaceNames(marketplaceID)}.`,
  },
  importer: {
    crosslistedMerge: {
      unableToGet: (marketplaceID: string) =>
        `There was an error getting the item information from ${marketplaceNames(marketplaceID)}, please check the marketplace connection and try again`,
    },
    duplicatedSkuFound: (sku: string) => `Duplicated SKU found in the same file: ${sku}`,
  },
  file: {
    validation: {
      videoMaxResolution: (limit: number) => `[PH] We only allow videos up to ${limit}p`,
      videoMaxSize: (limit: number) => `[PH] We only allow videos up to ${limit}mb`,
      videoMaxSeconds: (limit: number) => `[PH] We only allow videos up to ${limit} seconds`,
      videoMinSeconds: (limit: number) => `[PH] The video is too short (less than ${limit} seconds)`,
    },
  },
  ...marketplaceErrorMessages,
} as const

export const itemReportDict = errorMessagesDict.item

export function getMarketplaceConnectionExpiredError(
  marketplaceID: string,
  suffix: string = errorMessagesDict.marketplace.reconnectAndRetry,
): string {
  return `Your ${marketplaceNames(marketplaceID)} connection has expired. ${suffix}`
}
