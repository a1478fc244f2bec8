/*
 * Describes eBay to the rest of the program as one object: links, the document of a new
 * connection, the words for stored terms, and the sources of categories, fields and sizes. The
 * tick box of the consent fields reaches `connectionDocument` as `businessPolicies` and is stored
 * there as text, which the policy endpoint reads later. `termsOf` reduces a stored listing to its
 * terms and price, and `termNames` has the labels for their raw values.
 */
import { html } from 'hono/html'
import { EBAY } from '#/model/marketplaces/constants/ebay'
import { eBayShippingOptions } from '#/model/marketplaces/ebayShipping/eBayShippingOptions'
import { brandByName } from '../../catalogue/brands'
import type { ApiSite } from '../frame/Site'
import { ebayDemo } from './ebayDemo'
import { ebayFields, ebaySize } from './ebayFields'
import { ebayPolicyEndpoints } from './ebayPolicyEndpoints'
import { britishEbayTree, ebayTree } from './ebayTree'

/**
 * 547 days in milliseconds, counted from the moment the connection document is made.
 */
const TOKEN_LIFETIME_MS = 547 * 24 * 60 * 60 * 1000

/**
 * Turns `{ GTC: 'Until cancelled' }` into `[{ value: 'GTC', label: 'Until cancelled' }]`.
 */
const named = (labels: Record<string, string>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }))

/**
 * The number 3 becomes `{ value: 'Days_3', label: '3 days' }`. Durations and return periods share
 * the list.
 */
const PERIODS = [3, 5, 7, 10, 14, 30, 60].map((days) => ({ value: `Days_${days}`, label: `${days} days` }))

export const ebaySite: ApiSite = {
  name: 'eBay',
  colour: '#0f62c9',
  listingPath: (id) => `/itm/${id}`,
  listingUrl: ({ id }, country) => EBAY.createListingUrl(id, country),
  consentFields: html`<label class="tick">
    <input type="checkbox" name="businessPolicies" /> This account uses business policies
  </label>`,
  connectionDocument: ({ username, email }, { country, businessPolicies = false }) => ({
    user: {
      UserID: username,
      Email: email,
      Site: country === 'UK' ? 'UK' : 'US',
      SellerInfo: { PaymentMethod: 'ManagedPayments' },
      BusinessRole: 'FullMarketPlaceParticipant',
      BusinessPoliciesSellerOptedIn: { optedIn: String(businessPolicies) },
      Store: {
        Categories: [
          { id: 101, name: 'Coats and Jackets' },
          { id: 102, name: 'Shoes and Bags' },
        ],
      },
    },
    token: { revoked: false, refresh_token_expires_in_date: Date.now() + TOKEN_LIFETIME_MS },
  }),
  termNames: {
    pricingFormat: named({ FixedPriceItem: 'Fixed price', Chinese: 'Auction' }),
    duration: [...PERIODS, ...named({ GTC: 'Until cancelled' })],
    'shipping.method': named({ LocalPickup: 'Local pickup' }),
    'shipping.handling': eBayShippingOptions.US.handlingTimeOptions,
    shippingService: Object.values(eBayShippingOptions).flatMap((site) => site.shippingServiceOptions),
    acceptReturns: named({ ReturnsAccepted: 'Yes', ReturnsNotAccepted: 'No' }),
    returnWithin: PERIODS,
    returnRefundMethod: named({
      MoneyBack: 'Money back',
      MoneyBackOrReplacement: 'Money back or replacement',
    }),
  },
  // The listing keeps the details of both pricing formats, of which only the chosen one is on offer.
  termsOf({ ebay }) {
    // Taking the nested formats out keeps both sets of details from showing among the terms.
    const { pricingFormatDetails: formats, ...terms } = ebay?.marketplaceSpecifics ?? {}
    // A missing format counts as a fixed price. The format's details are spread last, so they win
    // over a general term of the same name.
    return terms.pricingFormat === 'Chinese'
      ? { terms: { ...terms, ...formats?.auction }, price: formats?.auction?.startingPrice }
      : { terms: { ...terms, ...formats?.fixedPrice }, price: formats?.fixedPrice?.buyItNowPrice }
  },
  catalogue: {
    tree: ebayTree,
    britishTree: britishEbayTree,
    fields: ebayFields,
    mapSize: ebaySize,
    brandValue: brandByName,
  },
  demo: ebayDemo,
  endpoints: [ebayPolicyEndpoints],
}
