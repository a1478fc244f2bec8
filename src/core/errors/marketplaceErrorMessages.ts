/*
 * Holds the texts a seller sees when a marketplace action fails, grouped by marketplace. The group
 * is part of a text's identity: names such as `parseUserCredentials`, `badListingUrl` and
 * `rateLimitExceeded` occur in more than one group with different wording, so flattening the
 * groups would overwrite some of them. Nearly all entries are finished strings, put together once
 * when the module loads, including those with links from `anchor` and the host name cut out of the
 * Poshmark origin. Two entries are functions, because their address is known only when the failure
 * happens. `as const` makes the entries read-only for the type checker but freezes nothing at run
 * time.
 */
import { DEPOP_HELP_URL, SHOPIFY_HELP_URL } from '#/core/settings/helpAddresses'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { anchor } from '#/core/text/anchor'

/**
 * Gives the links in the Shopify texts the same three relation tokens. In HTML, `noopener` keeps
 * the opened page from reaching back to this one through `window.opener`, `noreferrer` withholds
 * the address of the page it was opened from, and `nofollow` tells search engines not to credit
 * the link. The Depop, Poshmark and Facebook texts call `anchor` directly, without a third
 * argument, so a change here does not touch them. It has to stay above `marketplaceErrorMessages`:
 * `browserSupport` calls it while that object is being built, and a `const` used before its line
 * has run throws a ReferenceError.
 */
const shopifyAnchor = (href: string, text: string) => anchor(href, text, 'noopener noreferrer nofollow')

/**
 * Builds the `invalidCountry` texts, which differ only in the country. The argument is wording for
 * the seller, not a key: `US` passes 'US or CA', which gives "connecting a US or CA based Whatnot
 * account". Canada therefore has no entry of its own, and code that starts from a Canadian account
 * has to look under `US`. The sentence puts "a" before the argument and "based" after it, so a new
 * value must read well between the two. Like `shopifyAnchor`, it runs while the object below is
 * being built and cannot move under it.
 */
const wrongWhatnotCountry = (country: string) =>
  `We could not connect your account. Please make sure that you are connecting a ${country} based Whatnot account`

/** The marketplaces' groups of `errorMessagesDict`. */
export const marketplaceErrorMessages = {
  depop: {
    depopItemWithoutCategory: 'You need to update the category in the depop form and save',
    parseUserCredentials:
      'Sorry, we could not load your Depop account. Please, go to the marketplace, check that you are still connected and try again!',
    setImageError: 'There was an error uploading the image to depop',
    paymentError: `Please setup Depop Payments on your Depop account (You will need the Depop mobile app).Follow their ${anchor(`${DEPOP_HELP_URL}/depop-payments`, 'instructions')} and then refresh this page.`,
    badListingUrl:
      'It looks like this listing url is not from an item in your connected Depop account. Please use an item from your Depop account.',
    categorySpecificsMissing:
      'There was an error while listing related to variants. Please get in touch with support to fix this issue.',
    invalidLocation: 'Missing or invalid location, please try typing in the full address',
    shippingPriceTooHigh: 'Depop policies do not allow Shipping Prices greater than $100.00',
    internationalShippingPriceTooHigh:
      'Depop policies do not allow International Shipping Prices greater than $100.00',
  },
  grailed: {
    emptyShippingAddress: 'Please add a shipping address on your Grailed account',
    shippingFormAnotherAccount:
      'This shipping option is from another grailed account. Please choose new shipping option',
    createListingError: 'There was an error creating the grailed listing',
    internationalShippingRequired: 'At least one shipping option is required',
    imageUpload: 'Error while uploading images',
    malformedAddresses: 'Shipping Form options malformed',
    malformedLabelTypes: 'Shipping Label options malformed',
  },
  mercari: {
    emptyLikers: 'The selected item does not have enough likes to receive offers',
    specificsApiErrorResponse:
      'Please make sure to be logged into your Mercari account on a separate tab in order to load the category specific fields. Click on the reload button to try again.',
    specificsParseError: 'There was an error trying to retrieve category specifics from Mercari',
    specificsReqMissingTitle: 'Please enter a title in order to load the category specific fields',
    smartFeeRequestError: 'There was an error trying to get the fees from Mercari',
    configUndefined:
      "There was an error with Mercari's category specifics configuration. Please click on the reload button to try again, contact us if the error continues.",
    address: 'There was an error getting the address',
    unknownError: 'Unknown error from mercari',
    cloudFlareListError:
      "We're sorry. Due to recent Mercari changes, there is a temporary issue affecting some listings. Our team is working diligently to resolve this issue. Please try again in a few minutes. Thank you for your patience",
    persistedQueryNotFound:
      "We’re sorry 😢 Tralix is currently having trouble communicating with Mercari due to a technical issue. Please try again later, and don't hesitate to contact our customer support team if you need further assistance.",
    unableContactApi:
      'Oh no! Something went wrong. Please check your Mercari account to ensure all information is current. Then, reconnect Tralix to Mercari and try again.',
    ChallengeError:
      "We're having trouble communicating with Mercari. Please spend a few minutes navigating the Mercari site and then try to list again from Tralix. Thank you for your patience.",
    localDelivery:
      'Mercari Local Delivery is no longer available. please review your item form to select your desired shipping method.',
    userActions: {
      email: 'Mercari requires your email address to proceed.',
      sms: 'Mercari requires your cell phone number to proceed.',
      address: 'Mercari requires your address to proceed.',
      endingMessage:
        'Please update your information directly on the Mercari app or website. Then, reconnect Tralix to Mercari and try again.',
    },
  },
  poshmark: {
    phoneOrEmailVerificationLink: `To post this listing, please verify your email and phone number ${anchor(`${marketplaceOrigins.poshmark}/user/account-info`, 'here.')}`,
    listingId: `Sorry, we could not create a draft listing with your Poshmark account. Please make sure your Poshmark account can sell on ${new URL(marketplaceOrigins.poshmark).hostname}`,
    errorImport:
      "Item not found. This item was probably sold or deleted from the Marketplace after it was synced and can't be imported now. Please select another item to import.",
    shippingDiscount: 'You need to have your Poshmark connection active to get the options',
    connectionExpired:
      'You have been logged out from Poshmark. Please reconnect to your Poshmark account and try again.',
    internalError:
      'We’re sorry, but there was an error on Poshmark’s end and we recommend you verify if your last action has been completed. Please check your closet and retry if needed.',
  },
  shopify: {
    missingURL: `Please enter a Shopify store URL to connect. Your URL should look like: ${marketplaceOrigins['shopify-admin']}/store/storename`,
    account404:
      'A Shopify store was not found with the Shopify URL you entered. Please verify you have entered the correct URL or contact us for support.',
    badListingUrl:
      'It looks like this listing url is not from an item in your connected Shopify account. Please use an item from your Shopify account.',
    wrongUrl: 'A Shopify product was not found at that URL. Please review the url and try again.',
    troubleConnection:
      'We had trouble connecting to your Shopify Store. Please go to the Shopify URL you have entered and make sure to be logged in.',
    // A function among strings, so a caller has to call it with the store's address; put into a
    // text uncalled, it would show its own source. The address is passed twice, as the target and
    // as the visible text of the link, so the seller can read which store is meant before opening
    // it. The link is built at each call, unlike the one in `browserSupport`, which is fixed once
    // the module has loaded. Whatever is passed lands in the message without a check at this
    // point, so an empty address would leave a gap in the sentence.
    userNotLoggedIn: (storeUrl: string) =>
      `In order to connect onto Shopify, please login to your Shopify account at ${shopifyAnchor(storeUrl, storeUrl)} on a separate tab. After doing this, try connecting Shopify to Tralix again.`,
    browserSupport: `Your browser is not supported by Shopify. Please upgrade your browser or visit the ${shopifyAnchor(`${SHOPIFY_HELP_URL}/supported-browsers`, 'list of Shopify supported browsers')} and try again.`,
    rateLimit:
      'You have reached a Shopify request limit for your account. Please wait a few minutes and try again.',
    unknownError: 'Failed something from Shopify, please try again.',
    retrieveItem: 'We were unable to retrieve your listing information.',
    malformedLocations: 'There was an error getting the locations',
    errorPublication: 'The item was created in Shopify, but unfortunately was not published in Online Store.',
    errorGetShopInformation: 'Error retrieving shop information',
  },
  facebook: {
    rateLimitExceeded:
      'It looks like Facebook temporarily blocked this sync process. Please wait 5 minutes before attempting to sync again.',
    rateLimitExceededTralixSide:
      "To comply with Facebook's policies, you will have to wait a few minutes before attempting this action. We apologize for the inconvenience; please try again in 3 minutes.",
    // The second entry that has to be called, since the page with the extra steps is handed over
    // by the caller at the time of the failure. Here the visible text of the link is the fixed
    // word 'here', so the address itself does not show in the sentence, unlike in
    // `userNotLoggedIn`. Code that walks through a group and expects strings has to allow for both
    // functions.
    accountDisabled: (redirectTo: string) =>
      `There was an error connecting to Facebook Marketplace and extra steps are needed on their site to continue. Please follow instructions ${anchor(redirectTo, 'here')} and once completed, reconnect to Tralix.`,
  },
  kidizen: {
    unauthorized:
      'Looks like you don’t have permission to delete this item, please ensure that you are logged in with the right Kidizen account and try again.',
  },
  vestiaire: {
    unableToGetAccessToken:
      'We are unable to authorize your access to Vestiaire. Make sure you are logged in.',
    credentials:
      'There was an error generating your Vestiaire Collective account access. Please be sure you are logged into your account in a separate tab.',
    draftNotFound:
      'The item was not found. Please try to confirm the item Category again, and if the issue persists, contact support.',
    draftNotCreated: 'Please complete the form above',
    itemNotFound: 'Product item was not found.',
  },
  vinted: {
    cloudFlare: 'The website is currently unavailable. Please try again in a few minutes.',
    twoFactorAuthentication:
      'You need to validate your two-factor authentication (2FA). To do this, please list an item in your Vinted account. Once validated, you can continue listing on Tralix.',
    invalidAuthenticationToken: 'Your Vinted session has expired. Please log in to Vinted again to continue.',
    accessDenied: 'Access denied. Please reconnect and try again.',
    rateLimitExceeded: 'The request rate limit has been exceeded. Please try again in a few minutes.',
    parseUserCredentials:
      'Sorry, we could not load your Vinted account. Please, go to the marketplace, check that you are still connected and try again!',
    createListingError: 'There was an error creating the vinted listing',
    uploadImages: 'There was an error uploading the images.',
    notSupportedCountry:
      'A Vinted account eligible for selling in US or UK is required to connect. Please check your account status on Vinted.',
    notSupportedCurrency:
      'A Vinted account eligible for selling in GPB or USD is required to connect. Please check your account status on Vinted.',
    unableToGetAccessToken: 'We are unable to authorize your access to Vinted. Make sure you are logged in.',
    getPackageSizes: 'We couldn\'t get the field information. Please click "Retry" or contact support',
  },
  whatnot: {
    notAllowedForSelling:
      'A Whatnot account with selling eligibility is required to connect. Please check your account status on Whatnot.',
    notSupportedCurrency:
      'A Whatnot account eligible for selling in GPB or USD is required to connect. Please check your account status on Whatnot.',
    notSupportedCountry:
      'A Whatnot account eligible for selling in US, CA or UK is required to connect. Please check your account status on Whatnot.',
    invalidCountry: {
      US: wrongWhatnotCountry('US or CA'),
      UK: wrongWhatnotCountry('UK'),
      IT: wrongWhatnotCountry('IT'),
      ES: wrongWhatnotCountry('ES'),
    },
  },
} as const
