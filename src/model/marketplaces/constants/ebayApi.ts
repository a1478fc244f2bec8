/*
 * Holds the eBay API's addresses and the scopes that the seller is asked to grant.
 */
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'

const api = marketplaceOrigins['ebay-api']

export const API_URL = `${api}/`
export const API_URL_SELLER = `${api}/ws/api.dll`
export const SERVICES_URL = `${marketplaceOrigins['ebay-services']}/`
/**
 * This path and the two below have no leading slash, as `API_URL` already ends in one.
 */
export const TOKEN_URL = 'identity/v1/oauth2/token'
export const FIND_ELIGIBLE_ITEMS_URL = 'sell/negotiation/v1/find_eligible_items'
export const SEND_OFFERS_URL = 'sell/negotiation/v1/send_offer_to_interested_buyers'
export const RANGE_DAYS = 30

/**
 * The first scope is the bare base address; the others append their name to it.
 */
export const EBAY_SCOPES: readonly string[] = [
  `${api}/oauth/api_scope`,
  ...[
    'sell.marketing.readonly',
    'sell.marketing',
    'sell.inventory.readonly',
    'sell.inventory',
    'sell.account.readonly',
    'sell.account',
    'sell.fulfillment.readonly',
    'sell.fulfillment',
    'sell.analytics.readonly',
  ].map((scope) => `${api}/oauth/api_scope/${scope}`),
]
