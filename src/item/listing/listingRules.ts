/*
 * Holds the checks and builders that the listing operations share. The guards throw or return
 * nothing, so a caller runs them first and goes on only if they are silent; the builders make an
 * attempt, a changed copy of an item, a session for a handler or a text for the seller. No state
 * is kept here and nothing is stored: results go back to the caller, or out as a log line or a
 * tracking event.
 */
import { string } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { AppLogger } from '#/core/logging/createLogger'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { MarketplaceConnectionRecord } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'
import { getMarketplaceDeviceUserAgentSync } from '#/marketplaces/connections/userAgent'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { Item } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { StableStatusKey } from '#/model/item/ListingStatus'
import { type AttemptAction, unshownListings } from '#/model/listing/listingState'
import type { Objection } from '#/model/listing/transition'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { getItemPath, type ItemKey } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { trackEnd } from '../operations/track'
import type { Attempt } from './attempts/Attempt'

/** What the operations read of the seller's connection to a marketplace. */
export type ListingConnection = Pick<
  MarketplaceConnectionRecord,
  'marketplaceID' | 'status' | 'user' | 'extras' | 'cookies'
>

/**
 * Copies the title and path out of the item, so that an outcome which comes late can still be
 * announced and its document read with the attempt alone.
 */
export function attemptOn(item: Item, action: AttemptAction, marketplaceID: string): Attempt {
  const { itemID, userID } = item
  const { title } = item.generalDetails
  return {
    action,
    itemID,
    userID,
    title,
    path: getItemPath(item),
    marketplaceID,
  }
}

/**
 * Merges one level deep into a copy and leaves the given item unchanged. A field that is passed
 * replaces the stored one whole: `{ overrides: { quantity: '2' } }` would drop the title in the
 * overrides, so callers spread the old overrides in first.
 */
export const withListing = (item: Item, marketplaceID: Marketplace, fields: StoredListing): Item => ({
  ...item,
  listings: { ...item.listings, [marketplaceID]: { ...item.listings[marketplaceID], ...fields } },
})

export const CHANGED_MEANWHILE = 'This listing has changed in the meantime, so nothing was done.'

export function objectionText(objection: Objection, listing: StoredListing, marketplaceID: string): string {
  // Both `listing` and `queue` count as being listed. Whatever else the status says is worded as a
  // delisting, which only makes sense for the `underWay` text.
  const work = listing.status?.listing || listing.status?.queue ? 'listed' : 'delisted'
  const texts: Partial<Record<Objection, string>> = {
    underWay: `This item is already being ${work} on ${marketplaceNames(marketplaceID)}, so nothing was sent.`,
    sold: 'This item has sold in the meantime, so it was not listed.',
    mayBeListed: unshownListings(listing, marketplaceID)[0]?.message,
  }
  // Catches objections without a text of their own, and also `mayBeListed` when there is no
  // unshown listing to take a message from.
  return texts[objection] ?? CHANGED_MEANWHILE
}

export const getListingEvent = (previousStatusKey: StableStatusKey) =>
  previousStatusKey === 'delisted' ? 'Listing Relisted' : 'Listing Listed'

/**
 * The given marketplace is left out, so its own listing never counts, whether or not the item
 * already shows it as listed. Empty entries are passed over.
 */
export const isItemCrosslisted = (item: Item, marketplaceID: string) =>
  Object.entries(item.listings).some(([id, listing]) => id !== marketplaceID && listing?.status?.listed)

/**
 * An item that is listed on eBay and now goes up on Etsy gives one event, for Etsy. A first
 * listing gives none.
 */
export function trackCrosslisting(
  dependencies: ItemDependencies,
  item: Item,
  listed: { marketplaceID: string; listedID: string; source: 'tralix' | 'manual' },
) {
  if (!isItemCrosslisted(item, listed.marketplaceID)) return
  trackEnd(dependencies, item, 'Listing Listed Crosslisted', {
    marketplace_id: listed.marketplaceID,
    item_id: item.itemID,
    marketplace_item_id: listed.listedID,
    sku_field_is_used: item.generalDetails.sku,
    source: listed.source,
  })
}

/** Such an address is stored all the same. */
export function logOddAddress(logger: AppLogger, marketplaceID: string, listingURL: string | undefined) {
  // The logger gets no error here, so a fresh one supplies the stack that shows who called.
  const warn = (message: string) => logger.warn(message, { stack: new Error().stack })
  if (!listingURL) warn('Empty URL update error')
  else if (marketplaceID === 'poshmark' && listingURL.includes('mercari')) warn('Poshmark URL update error')
}

export function assertItemIsSaved({ itemID, userID }: ItemKey, logger: AppLogger) {
  if (itemID && userID) return
  logger.warn('Trying to list an item that was not saved', { itemId: itemID, userUid: userID })
  throw new TralixError(errorMessagesDict.notSaved)
}

/**
 * Turns down this one ID. Any other passes, known or not, so it does not prove that there is a
 * handler.
 */
export function assertMarketplaceIsValid(marketplaceID: string, logger: AppLogger) {
  if (marketplaceID !== 'general') return
  logger.warn('Listing service called for the general marketplace', { marketplaceId: marketplaceID })
  throw new TralixError(errorMessagesDict.errors.userLoggedOut)
}

/**
 * Looks at the status alone. Missing cookies come to light in `sessionOf`.
 */
export function assertIsConnected({ status }: ListingConnection) {
  if (status !== 'connected') throw new TralixError(errorMessagesDict.marketplace.notLogin)
}

/** A connection that says "connected" and cannot be used is the app's fault, so these are plain errors. */
export function assertConnectionIsFor(connection: ListingConnection, handler: MarketplaceHandler) {
  if (connection.marketplaceID !== handler.marketplaceID)
    throw new Error(errorMessagesDict.marketplace.notLogin)
}

/**
 * The defaults stand in for `undefined` only; a null `user` or `extras` is handed on as null.
 */
export function sessionOf({ marketplaceID, cookies, user = {}, extras = {} }: ListingConnection) {
  if (!cookies) throw new Error(errorMessagesDict.marketplace.notLogin)
  return { cookies, user, extras, userAgent: getMarketplaceDeviceUserAgentSync(marketplaceID) }
}

/** Fails with a validation error, unlike `assertItemIsSaved`. */
export function assertHasIdentifiers({ itemID, userID }: ItemKey) {
  for (const id of [itemID, userID]) string().required(errorMessagesDict.notSaved).validateSync(id)
}
