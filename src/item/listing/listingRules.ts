import { string } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { AppLogger } from '#/core/logging/createLogger'
import type { MarketplaceConnectionRecord } from '#/marketplaces/connections/store/MarketplaceConnectionRecord'
import { getMarketplaceDeviceUserAgentSync } from '#/marketplaces/connections/userAgent'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { Item } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { firstStatusKey, nonTransitionalStatus, type StableStatusKey } from '#/model/item/ListingStatus'
import type { ItemKey } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { track } from '../operations/track'

/** What the operations read of the seller's connection to a marketplace. */
export type ListingConnection = Pick<
  MarketplaceConnectionRecord,
  'marketplaceID' | 'status' | 'user' | 'extras' | 'cookies'
>

/** The status in which the listing rests; nothing while it is on its way to another. */
export function getStableStatus(listing: StoredListing | undefined): StableStatusKey | undefined {
  const key = firstStatusKey(listing?.status)
  return nonTransitionalStatus.find((stable) => stable === key)
}

export const getPrevStatus = (listing: StoredListing | undefined, fallback: StableStatusKey) =>
  getStableStatus(listing) ?? fallback

export const isSold = ({ status }: StoredListing) => Boolean(status?.sold || status?.shipped)

export const getListingEvent = (previousStatusKey: StableStatusKey) =>
  previousStatusKey === 'delisted' ? 'Listing Relisted' : 'Listing Listed'

export const isItemCrosslisted = (item: Item, marketplaceID: string) =>
  Object.entries(item.listings).some(([id, listing]) => id !== marketplaceID && listing?.status?.listed)

export function trackCrosslisting(
  dependencies: ItemDependencies,
  item: Item,
  listed: { marketplaceID: string; listedID: string; source: 'tralix' | 'manual' },
) {
  if (!isItemCrosslisted(item, listed.marketplaceID)) return
  track(dependencies, 'Listing Listed Crosslisted', {
    marketplace_id: listed.marketplaceID,
    item_id: item.itemID,
    marketplace_item_id: listed.listedID,
    sku_field_is_used: item.generalDetails.sku,
    source: listed.source,
  })
}

export function assertItemIsSaved({ itemID, userID }: ItemKey, logger: AppLogger) {
  if (itemID && userID) return
  logger.warn('Trying to list an item that was not saved', { itemId: itemID, userUid: userID })
  throw new TralixError(errorMessagesDict.notSaved)
}

export function assertMarketplaceIsValid(marketplaceID: string, logger: AppLogger) {
  if (marketplaceID !== 'general') return
  logger.warn('Listing service called for the general marketplace', { marketplaceId: marketplaceID })
  throw new TralixError(errorMessagesDict.errors.userLoggedOut)
}

export function assertIsConnected({ status }: ListingConnection) {
  if (status !== 'connected') throw new TralixError(errorMessagesDict.marketplace.notLogin)
}

/** A connection that says "connected" and cannot be used is the app's fault, so these are plain errors. */
export function assertConnectionIsFor(connection: ListingConnection, handler: MarketplaceHandler) {
  if (connection.marketplaceID !== handler.marketplaceID)
    throw new Error(errorMessagesDict.marketplace.notLogin)
}

export function sessionOf({ marketplaceID, cookies, user = {}, extras = {} }: ListingConnection) {
  if (!cookies) throw new Error(errorMessagesDict.marketplace.notLogin)
  return { cookies, user, extras, userAgent: getMarketplaceDeviceUserAgentSync(marketplaceID) }
}

/** Fails with a validation error, unlike `assertItemIsSaved`. */
export function assertHasIdentifiers({ itemID, userID }: ItemKey) {
  for (const id of [itemID, userID]) string().required(errorMessagesDict.notSaved).validateSync(id)
}
