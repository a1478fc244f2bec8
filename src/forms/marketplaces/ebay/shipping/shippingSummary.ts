/*
 * Sorts an eBay connection into one of five states that tell the form which shipping questions it
 * can ask. The checks run from the connection, to the account's policy flag, to the policy lists
 * themselves, and the first that settles the matter returns.
 */
import type { BusinessPolicies } from '#/marketplaces/adapters/ebay/businessPolicies'
import type { EbayExtras } from '#/marketplaces/adapters/ebay/ebayConnection'
import type { MarketplaceConnectionRecord } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'

/** What the seller's eBay account lets the form ask about shipping. */
type ShippingSummary =
  | { status: 'hasNoConnection' | 'hasEmptyShippingPolicies' }
  | { status: 'hasUnSyncedShippingPolicies' | 'hasShippingWithoutPolicies'; site: string | undefined }
  | { status: 'hasShippingWithPolicies'; options: BusinessPolicies; userId: string }

type Connection = Partial<Pick<MarketplaceConnectionRecord, 'status' | 'user' | 'extras'>>

/**
 * Keyed by status. The two states in which the form can go on, hasShippingWithPolicies and
 * hasShippingWithoutPolicies, have no text here.
 */
export const EBAY_SHIPPING_ERRORS = {
  hasNoConnection: 'You are not connected, please connect to display your shipping details.',
  hasEmptyShippingPolicies: 'Your ebay account has the business polices active but there are not options.',
  hasUnSyncedShippingPolicies:
    "Please reconnect to ebay if you have opted into policies but don't see them here.",
}

/** A listing needs a policy of each kind; one of each is enough. */
const hasMoreThanOneBusinessPolicies = ({ payment, shipping, return: returns }: BusinessPolicies) =>
  [payment, shipping, returns].every((policies) => policies.length > 0)

export function getShippingFieldsSummary({ status, user, extras = {} }: Connection = {}): ShippingSummary {
  // A record that is connected but has no user id counts as no connection, so the id is there when
  // it is read below.
  if (status !== 'connected' || !user?.id) return { status: 'hasNoConnection' }

  const { hasBusinessPolices, businessPolicies, countryCode: site }: Partial<EbayExtras> = extras
  // Falsy unless all three kinds hold a policy: 2 payment, 1 shipping and 0 return policies give
  // no options.
  const options = businessPolicies && hasMoreThanOneBusinessPolicies(businessPolicies) && businessPolicies
  if (!hasBusinessPolices) {
    return { status: options ? 'hasUnSyncedShippingPolicies' : 'hasShippingWithoutPolicies', site }
  }
  return options
    ? { status: 'hasShippingWithPolicies', options, userId: String(user.id) }
    : { status: 'hasEmptyShippingPolicies' }
}
