// Loading an item treats a value that equals its initial one as not chosen by the seller,
// so a change here changes what the version ladder and the seller's defaults overwrite.
import type { Listing, Listings } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { currencyDefault } from './currencies'
import { DURATION_DEFAULT } from './ebayOptions'
import { whatIsItOptions, whenWasItMadeOptions, whoMadeItOptions } from './etsyOptions'
import { getInitDimensions, getInitWeight } from './getInitGeneralDetails'
import { shippingCountries } from './shippingCountries'
import { weightMapper } from './weightMapper'

/**
 * The fields that all builders start from. The type leaves out `marketplaceSpecifics`, so each
 * builder has to supply it. A builder that sets `overrides` after the spread replaces this record
 * whole, and must repeat the quantity if it wants to keep it.
 */
const bareListing = (marketplaceID: Marketplace): Omit<Listing, 'marketplaceSpecifics'> => ({
  marketplaceID,
  dateCreated: '',
  dateLastModified: '',
  type: 'listing',
  status: { notListed: true },
  overrides: { quantity: '1' },
  categorySpecifics: {},
})

/**
 * Adds both lists for the builders that need them. Shopify and SellWild start from `bareListing`
 * instead, since the first begins without `sales` and the second without `listingAttemptMessages`.
 */
const listing = (marketplaceID: Marketplace) => ({
  ...bareListing(marketplaceID),
  listingAttemptMessages: [],
  sales: [],
})

/**
 * One shared constant is enough here, because it is spread and holds only strings. A nested record
 * in it would end up shared between items.
 */
const noAddress = { listedID: '', listingURL: '' }

/**
 * A function, unlike `noAddress`, because weight and dimensions are nested records: spreading a
 * constant would hand the same two to several listings.
 */
const packageOverrides = () => ({ quantity: '1', weight: getInitWeight(), dimensions: getInitDimensions() })

/**
 * Without `as const` the empty `allowBestOffer` would widen to string, which its type, a boolean
 * or the empty text, does not accept.
 */
const noEbayPrices = {
  buyItNowPrice: '',
  allowBestOffer: '',
  acceptOffersOfAtLeast: '',
  declineOffersLowerThan: '',
} as const

/**
 * Both pricing formats are filled from the start, the auction with 'Days_7' and a starting price,
 * the fixed price with `DURATION_DEFAULT`. `pricingFormat` says which of the two applies, so
 * switching it finds a complete record.
 */
export const getInitEbayForm = (): Listing<'ebay'> => ({
  ...listing('ebay'),
  overrides: packageOverrides(),
  marketplaceSpecifics: {
    shippingPolicyId: '',
    paymentPolicyId: '',
    returnsPolicyId: '',
    returnPayedBy: '',
    returnWithin: '',
    returnRefundMethod: '',
    acceptReturns: '',
    shippingService: '',
    statusItem: 'Active',
    shipping: { cost: '', location: '', handling: '', type: '', method: 'Standard' },
    paymentMethod: 'PayPal',
    conditionDescription: '',
    paypalEmail: '',
    pricingFormat: 'FixedPriceItem',
    pricingFormatDetails: {
      auction: { duration: 'Days_7', startingPrice: '', ...noEbayPrices },
      fixedPrice: { duration: DURATION_DEFAULT, ...noEbayPrices },
    },
  },
})

/**
 * Three answers come from the first entries of the option lists, so reordering a list changes new
 * listings. The quantity is the number 1 here but the text '1' in `overrides`.
 */
export const getInitEtsyForm = (): Listing<'etsy'> => ({
  ...listing('etsy'),
  overrides: packageOverrides(),
  marketplaceSpecifics: {
    quantity: 1,
    shippingTemplateID: '',
    tags: [],
    materials: [],
    whoMade: whoMadeItOptions[0].value,
    isSupply: true,
    whenMade: whenWasItMadeOptions[0].value,
    whatIsIt: whatIsItOptions[0].value,
    returnPolicyID: null,
    listingType: '',
  },
})

export const getInitPoshmarkForm = (): Listing<'poshmark'> => ({
  ...listing('poshmark'),
  overrides: packageOverrides(),
  marketplaceSpecifics: { originalPrice: '' },
})

export const getInitMercariForm = (): Listing<'mercari'> => ({
  ...listing('mercari'),
  overrides: packageOverrides(),
  marketplaceSpecifics: {
    tags: [],
    smartPricing: false,
    floorPrice: '',
    shipping: { deliveryMethod: '', location: '' },
    mercariLocalInformation: '',
  },
})

/**
 * The regions become one record keyed by value: `us` enabled at 30, then ca, uk, eu, au, asia and
 * other, each disabled at 0. The spread follows `us`, so an entry of that name in
 * `shippingCountries` would overwrite it. The map runs on each call and gives every listing its
 * own region records.
 */
export const getInitGrailedForm = (): Listing<'grailed'> => ({
  ...listing('grailed'),
  marketplaceSpecifics: {
    hashtags: [],
    makeoffer: false,
    paypal_id: '',
    buynow: true,
    currency: 'USD',
    minimum_price: '',
    smart_price: false,
    measurementType: 'cm',
    measurements: {},
    shipping: {
      us: { amount: 30, enabled: true },
      ...Object.fromEntries(shippingCountries.map(({ value }) => [value, { amount: 0, enabled: false }])),
    },
    shippingForm: { label: '', method: '', address: '', freeShipping: false },
  },
})

/**
 * The location record exists from the start with coordinates 0, 0 and empty text, so its mere
 * presence does not show that the seller has filled it in.
 */
export const getInitDepopForm = (): Listing<'depop'> => ({
  ...listing('depop'),
  marketplaceSpecifics: {
    priceCurrency: 'USD',
    shippingMethods: [],
    age: [],
    source: [],
    style: [],
    shippingMethod: '',
    nationalShippingCost: '',
    location: { geoLat: 0, geoLng: 0, address: '', countryCode: '', id: '', zipCode: '' },
  },
})

/**
 * `noAddress` sets `listedID` and `listingURL` to the empty text, where builders such as eBay's
 * leave both keys out. Code that asks whether a listing has an identifier has to treat both forms
 * as none.
 */
export const getInitTradesyForm = (): Listing<'tradesy'> => ({
  ...listing('tradesy'),
  ...noAddress,
  marketplaceSpecifics: {
    slug: '',
    pricing: { smartPrice: false, lowestPrice: '', retail: '' },
    condition: { list: '', tags: '', wear: '', barcodeUpc: '', note: '' },
    shipping: { flag: '', packageType: '', price: '', option: '' },
  },
})

export const getInitKidizenForm = (): Listing<'kidizen'> => ({
  ...listing('kidizen'),
  ...noAddress,
  marketplaceSpecifics: {
    quantity: '1',
    canBePurchasedAlone: false,
    excludedFromDiscount: false,
    returnAddress: { fullName: '', address: '', city: '', state: '', zipcode: '' },
  },
})

export const getInitFacebookListing = (): Listing<'facebook'> => ({
  ...listing('facebook'),
  ...noAddress,
  marketplaceSpecifics: {},
})

/** SellHound's listing starts from this one too, and so calls itself "shopify". */
export const getInitShopifyForm = (): Listing<'shopify'> & Listing<'sellhound'> => ({
  ...bareListing('shopify'),
  listingAttemptMessages: [],
  marketplaceSpecifics: {
    barcode: '',
    comparePrice: '',
    customProductType: '',
    chargeTaxes: false,
    collections: [],
    inventory: { track: true, quantity: 1, continueSellingWithoutStock: false },
    shipping: { physicalProduct: false, weight: weightMapper(), weightUnit: 'POUNDS' },
  },
})

export const getInitVestiaireForm = (): Listing<'vestiaire'> => ({
  ...listing('vestiaire'),
  ...noAddress,
  overrides: { quantity: '1', brand: '' },
  marketplaceSpecifics: { draftId: '', currency: currencyDefault, shipping: '' },
})

export const getInitVintedForm = (): Listing<'vinted'> => ({
  ...listing('vinted'),
  ...noAddress,
  marketplaceSpecifics: {},
})

/**
 * The overrides carry a weight but no dimensions. `details` holds a record for each format, and
 * `format` names the one that applies, at first 'buyItNow'.
 */
export const getInitWhatnotForm = (): Listing<'whatnot'> => ({
  ...listing('whatnot'),
  ...noAddress,
  overrides: { quantity: '1', weight: getInitWeight() },
  marketplaceSpecifics: {
    hazardousMaterial: 'NOT_HAZARDOUS',
    pricing: {
      format: 'buyItNow',
      details: { buyItNow: { price: '' }, auction: { endTime: 0, startingPrice: '' } },
    },
  },
})

/**
 * The empty `overrides` drops even the quantity that `bareListing` sets, so readers must expect it
 * to be undefined here.
 */
export const getInitSellWildForm = (): Listing<'sellwild'> => ({
  ...bareListing('sellwild'),
  ...noAddress,
  sales: [],
  overrides: {},
  marketplaceSpecifics: {},
})

/**
 * `Listings` requires a key for every marketplace, so a new one does not compile until it has an
 * entry here. Shopify and SellHound call the same builder separately: their contents are equal,
 * but each owns its records. Since both say "shopify" inside, only the key tells them apart.
 */
export const getInitListings = (): Listings => ({
  ebay: getInitEbayForm(),
  etsy: getInitEtsyForm(),
  poshmark: getInitPoshmarkForm(),
  mercari: getInitMercariForm(),
  grailed: getInitGrailedForm(),
  depop: getInitDepopForm(),
  tradesy: getInitTradesyForm(),
  kidizen: getInitKidizenForm(),
  facebook: getInitFacebookListing(),
  shopify: getInitShopifyForm(),
  sellhound: getInitShopifyForm(),
  vestiaire: getInitVestiaireForm(),
  vinted: getInitVintedForm(),
  whatnot: getInitWhatnotForm(),
  sellwild: getInitSellWildForm(),
})
