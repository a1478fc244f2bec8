/*
 * Builds the changes that record how listing or delisting ended, and writes such a change to the
 * item document. The builders return plain records keyed by dotted path and store nothing
 * themselves; `writeListingUpdate` later splits the keys into segments and passes them on. A
 * record names just the fields it sets, so each builder has to clear outdated values explicitly.
 */
import { Logger } from '#/core/context/Logger'
import type { StoredListing } from '#/model/item/Listing'
import type { ListingAttemptMessage } from '#/model/item/ListingAttemptMessage'
import type { ListingStatus, StableStatusKey } from '#/model/item/ListingStatus'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import { writeFields } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'

/** Values by their dotted paths in the item document. It is plain JSON, so it can wait on the device. */
export type ListingUpdate = Record<string, unknown>

/**
 * A field may be dotted itself: for `ebay`, `lastStatusDate.listed` becomes
 * `listings.ebay.lastStatusDate.listed`, which names one date and not its siblings.
 */
function updateOf(marketplaceID: string, fields: Record<string, unknown>): ListingUpdate {
  return Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [`listings.${marketplaceID}.${field}`, value]),
  )
}

/**
 * Each dot starts a new level, so `listings.ebay.status` is written at `['listings', 'ebay',
 * 'status']`. A name that contains a dot would end up one level too deep.
 */
export function writeListingUpdate(dependencies: ItemDependencies, path: string, update: ListingUpdate) {
  return writeFields(
    dependencies,
    path,
    Object.entries(update).map(([dotted, value]) => [dotted.split('.'), value]),
  )
}

type Listed = Pick<StoredListing, 'listingURL' | 'listedID' | 'marketplaceAccount' | 'listingAttemptMessages'>

export function toListed(marketplaceID: string, listed: Listed): ListingUpdate {
  // Absent values turn into an empty text, null or an empty list, so that what an earlier listing
  // left behind is overwritten.
  const { listingURL = '', listedID, marketplaceAccount = null, listingAttemptMessages = [] } = listed
  const warn = (message: string) => Logger().warn(message, { stack: new Error().stack })
  if (!listingURL) warn('Empty URL update error')
  else if (marketplaceID === 'poshmark' && listingURL.includes('mercari')) warn('Poshmark URL update error')

  return updateOf(marketplaceID, {
    status: { listed: true },
    marketplaceAccount,
    listingURL,
    listedID: listedID ?? null,
    listingAttemptMessages,
    'lastStatusDate.listed': Date.now(),
  })
}

/**
 * Puts the listing back to the stable status it had before the attempt. With `delisted`, the
 * record sets `status` to `{ delisted: true }` and renews `lastStatusDate.delisted`. The message
 * names the account too, or null.
 */
export function toListingError(failure: {
  marketplaceID: string
  previousStatusKey: StableStatusKey
  message: string
  marketplaceAccount?: MarketplaceAccount
}): ListingUpdate {
  const { marketplaceID, previousStatusKey, message, marketplaceAccount = null } = failure
  return updateOf(marketplaceID, {
    status: { [previousStatusKey]: true },
    marketplaceAccount,
    [`lastStatusDate.${previousStatusKey}`]: Date.now(),
    listingAttemptMessages: [{ type: 'error', message, marketplaceAccount }],
  })
}

export function toNotListed(marketplaceID: string): ListingUpdate {
  return updateOf(marketplaceID, {
    status: { notListed: true },
    listingURL: '',
    listedID: '',
    'lastStatusDate.notListed': Date.now(),
    delistingAttemptMessages: [],
  })
}

/**
 * Does not name `listingURL`, unlike `toNotListed`, which empties both the address and the ID.
 */
export function toDelisted(marketplaceID: string): ListingUpdate {
  return updateOf(marketplaceID, { listedID: null, status: { delisted: true }, delistingAttemptMessages: [] })
}

/**
 * The caller decides which status the listing falls back to. The new message takes the place of
 * the whole list.
 */
export function toDelistingError(
  marketplaceID: string,
  status: ListingStatus,
  message: string,
): ListingUpdate {
  return updateOf(marketplaceID, { status, delistingAttemptMessages: [delistingMessage(message)] })
}

export function delistingMessage(message: string): ListingAttemptMessage {
  return { type: 'error', message, timestamp: Date.now(), origin: 'serviceDelist' }
}
