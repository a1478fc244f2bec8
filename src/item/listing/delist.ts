/*
 * Takes one listing down, through the web API or from this device, depending on the handler's
 * type. `delist` checks its arguments, waits for the listing's turn and tracks the start and end.
 * The two helpers do the work and give an outcome, which `delist` turns into messages or, when
 * there is nothing to tell, `undefined`.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import { isSupportedMarketplace } from '#/marketplaces/adapters/marketplaceHandlerRegistry'
import { ListingNotFoundError } from '#/marketplaces/errors'
import type { ApiHandler, CookieHandler } from '#/marketplaces/handler/MarketplaceHandler'
import { orNoAnswer } from '#/marketplaces/requests/orNoAnswer'
import type { Item } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { isSold, messagesIn } from '#/model/listing/listingState'
import { ofDelisting } from '#/model/listing/transition'
import { upgradeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { track, trackEnd } from '../operations/track'
import type { Attempt, AttemptOutcome, AttemptResult } from './attempts/Attempt'
import { attemptFromDevice } from './attempts/attemptFromDevice'
import { failureOf } from './attempts/failureOf'
import { oneAtATime } from './attempts/oneAtATime'
import {
  assertConnectionIsFor,
  assertHasIdentifiers,
  assertIsConnected,
  attemptOn,
  type ListingConnection,
  sessionOf,
  withListing,
} from './listingRules'

interface DelistItemArgs {
  item: Item
  marketplaceID: string
  marketplace: ListingConnection
  source?: string
  /** What asked for it, such as "mark_as_sold". */
  feature?: string
}

export const unsupportedMarketplace = (marketplaceID: string) =>
  new TralixError(`Marketplace ${marketplaceID} is not supported`)

/** Takes one listing down. An attempt that failed comes back as its messages. */
export async function delist(dependencies: ItemDependencies, args: DelistItemArgs): Promise<AttemptResult> {
  const { item, marketplaceID, marketplace, source } = args
  // These checks come before the turn, so what they throw reaches the caller as an exception and
  // nothing is tracked.
  assertHasIdentifiers(item)
  assertIsConnected(marketplace)
  if (!isSupportedMarketplace(marketplaceID)) throw unsupportedMarketplace(marketplaceID)

  const attempt = attemptOn(item, 'delist', marketplaceID)
  const handler = dependencies.handlers[marketplaceID]
  const listing = item.listings[marketplaceID]
  const subject = { item_id: item.itemID, marketplace_id: marketplaceID, source }

  // `item` was read before the turn. After waiting behind a listing in progress it may be out of
  // date, which is why `delistFromDevice` compares it with the claimed listing.
  return oneAtATime(attempt, async () => {
    dependencies.logger.info(`Delisting on ${marketplaceID}`, { itemID: item.itemID, userID: item.userID })
    dependencies.logger.debug('Delisting data', listing)
    track(dependencies, 'Delist Process Started', {
      ...subject,
      listed_id: listing.listedID || null,
      listing_url: listing.listingURL || null,
      listing_marketplace_account_id: listing.marketplaceAccount?.id || 'no-id',
      marketplace_account_id: marketplace.user?.id || 'no-id',
    })

    const outcome =
      handler.type === 'api'
        ? await delistThroughWebApi(dependencies, attempt, handler, args)
        : await delistFromDevice(dependencies, attempt, handler, args)

    // The start was tracked, but no end is. `delistAll` takes the `undefined` for a success.
    if (outcome.type === 'needless') return undefined
    // `unsaved` is tracked as a delisting too, but its messages go back, so `delistAll` shows an
    // error for it.
    if (outcome.type !== 'failed') {
      trackEnd(dependencies, item, 'Listing Delisted', subject)
      return outcome.type === 'unsaved' ? outcome.messages : undefined
    }
    trackEnd(dependencies, item, 'Delist Process Failed', {
      ...subject,
      listed_id: listing.listedID ?? '',
      listing_url: listing.listingURL ?? '',
      ...buildErrorMetadata(outcome.error),
    })
    // An empty list does not count: a refusal that came without messages falls through to the
    // error's own text.
    if (outcome.messages?.length) return outcome.messages
    const failure = { type: 'error', message: outcome.error.message } as const
    return [handler.type === 'api' ? failure : ofDelisting(failure, Date.now())]
  })
}

async function delistThroughWebApi(
  dependencies: ItemDependencies,
  attempt: Attempt,
  handler: ApiHandler,
  { item, marketplace }: DelistItemArgs,
): Promise<AttemptOutcome<unknown>> {
  try {
    // Inside the `try`, so a connection that does not fit becomes a failed outcome instead of an
    // exception.
    assertConnectionIsFor(marketplace, handler)
    // Must precede the request: if the upgrade throws, the marketplace has not been asked yet.
    await upgradeStoredItem(dependencies, attempt.path)
    const [answer] = await orNoAnswer(handler.delist({ item }))
    // `sold` will do as well, since the listing is then off sale. An empty answer leaves `answer`
    // undefined and ends in the refusal below.
    if (answer?.status === 'delisted' || answer?.status === 'sold') return { type: 'done', answer }

    const messages = messagesIn(answer?.delistingAttemptMessages)
    // The first message words the error that is tracked, while `delist` returns the whole list to
    // the caller.
    const refusal = new TralixError(messages[0]?.message || errorMessagesDict.delist.error)
    return { ...failureOf(dependencies, attempt, refusal), messages }
  } catch (error) {
    return failureOf(dependencies, attempt, error)
  }
}

function delistFromDevice(
  dependencies: ItemDependencies,
  attempt: Attempt,
  handler: CookieHandler,
  { item, marketplace, feature }: DelistItemArgs,
): Promise<AttemptOutcome<unknown>> {
  const { marketplaceID } = handler
  const seen = item.listings[marketplaceID]

  return attemptFromDevice<StoredListing['listedID']>(dependencies, attempt, {
    claim: (attemptID) => ({ type: 'claimToDelist', attemptID, seen }),
    // Checks first and returns the request as a function, so a bad connection throws before the
    // handler is called. If `seen` has ID A and `claimed` has B, B and its address are put into
    // the item that the handler gets.
    prepare(claimed) {
      const { listedID, listingURL } = claimed
      assertConnectionIsFor(marketplace, handler)
      const session = sessionOf(marketplace)
      // After a relisting that the caller has not seen, it is the new listing that must go.
      const current =
        listedID === seen.listedID ? item : withListing(item, marketplaceID, { listedID, listingURL })
      return async () => {
        // A missing page counts as taken down only if `claimed` is sold. For an unsold listing the
        // same error is thrown on.
        try {
          await handler.delist({ ...session, item: current, feature })
        } catch (error) {
          // The page may have gone with its last unit.
          if (!isSold(claimed) || !(error instanceof ListingNotFoundError)) throw error
        }
        // The claimed ID, not the one the caller saw, so that the `delisted` event names the
        // listing that was taken down.
        return listedID
      }
    },
    success: (attemptID, listedID) => ({ type: 'delisted', attemptID, listedID }),
  })
}
