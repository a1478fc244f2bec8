import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { Item, StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { extraListingOf, isOnSale } from '#/model/listing/listingState'
import { isOutOfStock } from '#/model/listing/stockAfterSale'
import { changeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { ItemService } from '../load/ItemService'
import { isOfSignedInSeller } from '../operations/track'
import type { Attempt, AttemptResult } from './attempts/Attempt'
import { failureOf } from './attempts/failureOf'
import { delist } from './delist'
import { type ListingConnection, sessionOf, withListing } from './listingRules'
import { transitionListing } from './transitionListing'

interface Published {
  attempt: Attempt
  listed: Pick<StoredListing, 'listedID' | 'listingURL'>
  /** The one that the attempt used. Absent after a restart. */
  connection?: ListingConnection
  /** The item after the outcome was written, where this device has it. */
  stored?: StoredItem
}

const FEATURE = 'mark_as_sold'

/**
 * The sale of the last unit takes down what is listed at that moment. A listing that went up later is
 * taken down by its own attempt. Gives what the seller is to be told of that, and never fails.
 */
export async function takeDownIfSoldOut(
  dependencies: ItemDependencies,
  published: Published,
): Promise<AttemptResult> {
  const { attempt } = published
  if (!isOfSignedInSeller(attempt)) return undefined

  const name = marketplaceNames(attempt.marketplaceID)
  const stored = published.stored ?? (await readStock(dependencies, attempt))
  if (!stored) {
    const message = `The item is listed on ${name}, but its stock could not be checked. If the last unit has sold in the meantime, please delist it.`
    return [{ type: 'error', message }]
  }
  if (!isOutOfStock(stored)) return undefined

  const listing = stored.listings?.[attempt.marketplaceID] ?? {}
  const isExtra = extraListingOf(listing, published.listed.listedID)
  // This very listing has sold, or has been taken down since.
  if (!isExtra && !isOnSale(listing)) return undefined

  const failures = await takeDown(dependencies, published, stored).catch((error) => {
    const { message } = failureOf(dependencies, { ...attempt, action: 'delist' }, error).error
    return [{ type: 'error', message } as const]
  })
  const ending = failures ? 'and the listing could not be taken down' : 'so the listing was taken down again'
  const message = `The last unit sold while the item was being listed on ${name}, ${ending}.`
  return [{ type: 'error', message }, ...(failures ?? [])]
}

/** For an outcome that was written late, when the attempt's caller has long had its answer. */
export async function takeDownAndAnnounce(dependencies: ItemDependencies, published: Published) {
  const { marketplaceID, title } = published.attempt
  const messages = await takeDownIfSoldOut(dependencies, published)
  if (!messages) return
  dependencies.announce({ view: 'attemptMsgs', props: { marketplaceID, showLogo: true, messages } }, title)
}

/** In a transaction: a plain read would follow the open item's listener, which may lag behind. */
function readStock(dependencies: ItemDependencies, attempt: Attempt) {
  const read = () => changeStoredItem(dependencies, attempt.path, () => [])
  return read()
    .catch(read)
    .catch((error) =>
      dependencies.logger.warn('Failed to check the stock after listing', { itemID: attempt.itemID }, error),
    )
}

async function takeDown(dependencies: ItemDependencies, published: Published, stored: StoredItem) {
  const { attempt, listed } = published
  const { marketplaceID } = attempt
  const connection = published.connection ?? (await dependencies.connectionOf(marketplaceID))
  if (!connection) throw new TralixError(errorMessagesDict.marketplace.notLogin)

  const item = await ItemService(dependencies).afterLoad(stored)
  if (extraListingOf(item.listings[connection.marketplaceID], listed.listedID)) {
    return takeDownExtraListing(dependencies, published, item, connection)
  }
  return delist(dependencies, { item, marketplaceID, marketplace: connection, feature: FEATURE })
}

/** The item knows it by its warning alone, so there is no status to claim. */
async function takeDownExtraListing(
  dependencies: ItemDependencies,
  { attempt, listed: { listedID, listingURL } }: Published,
  item: Item,
  connection: ListingConnection,
): Promise<undefined> {
  const extra = withListing(item, connection.marketplaceID, { listedID, listingURL })
  await dependencies.handlers[connection.marketplaceID].delist({
    ...sessionOf(connection),
    item: extra,
    feature: FEATURE,
  })
  await transitionListing(dependencies, attempt, () => ({ type: 'delisted', attemptID: '', listedID }))
}
