/*
 * Puts one item on sale on one marketplace. Within the listing's turn the request is validated,
 * the item is stored and the attempt runs, through the web API or from this device. The outcome
 * then leaves the turn, and `conclude` makes it the caller's result and starts a take-down where
 * one is due. An invalid listing rejects the turn; a failure at the marketplace travels on as a
 * `failed` outcome.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { toNumber } from '#/core/numbers/toNumber'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import type {
  ApiHandler,
  ApiListArgs,
  CookieHandler,
  ListResult,
} from '#/marketplaces/handler/MarketplaceHandler'
import { orNoAnswer } from '#/marketplaces/requests/orNoAnswer'
import type { Item } from '#/model/item/Item'
import type { StableStatusKey } from '#/model/item/ListingStatus'
import { extraListingOf, getPrevStatus } from '#/model/listing/listingState'
import { isOutOfStock } from '#/model/listing/stockAfterSale'
import type { CategorySpecificsOptions, CategorySpecificsV1 } from '#/model/taxonomy/categorySpecifics'
import type { ItemDependencies } from '../ItemDependencies'
import { track, trackEnd } from '../operations/track'
import { validateListing } from '../validation/validateListing'
import type { Attempt, AttemptOutcome, AttemptResult } from './attempts/Attempt'
import { attemptFromDevice } from './attempts/attemptFromDevice'
import { failureOf } from './attempts/failureOf'
import { oneAtATime } from './attempts/oneAtATime'
import { categorySpecificsFallback } from './categorySpecificsFallback'
import {
  assertConnectionIsFor,
  assertIsConnected,
  assertItemIsSaved,
  assertMarketplaceIsValid,
  attemptOn,
  getListingEvent,
  type ListingConnection,
  logOddAddress,
  sessionOf,
  trackCrosslisting,
} from './listingRules'
import { storeForListing } from './storeForListing'
import { takeDownAndAnnounce, takeDownIfSoldOut } from './takeDownIfSoldOut'

export interface ListItemArgs {
  item: Item
  marketplaceID: string
  marketplace: ListingConnection
  /** As the screen holds them; without any they are fetched. */
  categorySpecifics?: Partial<CategorySpecificsOptions>
  source?: string
}

/**
 * Built once by `validRequest` and passed to either kind of handler. `previousStatusKey` is also
 * read after the attempt, to name the tracked event.
 */
type Request = ApiListArgs & { previousStatusKey: StableStatusKey; categorySpecifics: CategorySpecificsV1 }

type Outcome = AttemptOutcome<{ listedID: string; listingURL?: string }>

/**
 * Publishes a saved item on one marketplace. What keeps the attempt from starting (an unsaved item,
 * no connection, an invalid listing) is thrown; an attempt that failed comes back as its messages.
 */
export async function list(dependencies: ItemDependencies, args: ListItemArgs): Promise<AttemptResult> {
  const { item, marketplaceID, marketplace } = args
  assertItemIsSaved(item, dependencies.logger)
  assertMarketplaceIsValid(marketplaceID, dependencies.logger)
  assertIsConnected(marketplace)

  // From here on the ID is the connection's own, so `marketplaceID` in the arguments must name the
  // same marketplace.
  const attempt = attemptOn(item, 'list', marketplace.marketplaceID)
  // A second call made while this turn runs shares its outcome, and its own `args` are not used
  // for a request.
  const outcome = await oneAtATime(attempt, async () => {
    const request = await validRequest(dependencies, args)
    const handler = dependencies.handlers[marketplace.marketplaceID]
    // Comes after validation, so an invalid listing is neither stored nor tracked. The request
    // then carries the item that this gives back, while tracking keeps to the caller's.
    const ready = await storeForListing(dependencies, attempt.path, handler, item)
    return runAttempt(dependencies, attempt, args, { ...request, item: ready })
  })
  // Awaited inside the turn, a take-down of the same listing would wait for a turn that is itself
  // waiting for the take-down.
  return conclude(dependencies, attempt, marketplace, outcome)
}

/** Throws what `list` would throw about an invalid listing. Gives the category's fields that it judged by. */
export async function checkListing({ handlers, flags }: ItemDependencies, args: ListItemArgs) {
  const { item, marketplace } = args
  const { marketplaceID } = marketplace
  const listing = item.listings[marketplaceID]

  // May come back empty when the marketplace could not be asked; validation then goes ahead
  // without the fields.
  const categorySpecifics = await categorySpecificsFallback({
    ...args,
    handler: handlers[marketplaceID],
    listing,
  })
  validateListing({
    marketplaceID,
    item,
    context: {
      connectionExtras: marketplace.extras,
      photosByMarketplace: true,
      listing,
      featureFlags: flags,
      categorySpecifics,
    },
  })
  // Handed back so that `validRequest` need not fetch the fields a second time.
  return categorySpecifics
}

async function validRequest(dependencies: ItemDependencies, args: ListItemArgs): Promise<Request> {
  const { flags, logger } = dependencies
  const { item } = args
  const { marketplaceID } = args.marketplace
  const listing = item.listings[marketplaceID]
  // First, because it throws: the log lines below are written only for a valid listing.
  const categorySpecifics = await checkListing(dependencies, args)

  const previousStatusKey = getPrevStatus(listing, 'notListed')
  logger.info(`Listing on ${marketplaceID}`, { itemID: item.itemID, userID: item.userID })
  logger.debug('Listing data', listing)
  logger.info('Previous marketplace status', { previousStatusKey })
  // `list` replaces this `item` with the stored one. Of the category's fields only the required
  // ones go along, or an empty object if there are none.
  return {
    item,
    previousStatusKey,
    useMarketplaceImages: await flags.isManageImagesByMarketplaceFlagged(),
    categorySpecifics: categorySpecifics?.required ?? {},
  }
}

async function runAttempt(
  dependencies: ItemDependencies,
  attempt: Attempt,
  { item, marketplace, source }: ListItemArgs,
  request: Request,
): Promise<Outcome> {
  const { marketplaceID } = marketplace
  const handler = dependencies.handlers[marketplaceID]
  const subject = { marketplace_id: marketplaceID, item_id: item.itemID }
  const process = { ...subject, source: source ?? 'list_button' }

  track(dependencies, 'Listing Process Started', {
    ...process,
    quantity: toNumber(item.generalDetails.quantity, 1),
  })
  const outcome =
    handler.type === 'api'
      ? await listThroughWebApi(dependencies, attempt, handler, marketplace, request)
      : await listFromDevice(dependencies, attempt, handler, marketplace, request)

  // Ends without a closing event, though the start was tracked.
  if (outcome.type === 'needless') return outcome
  if (outcome.type === 'failed') {
    const { message, context } = outcome.error
    dependencies.logger.warn('Fail to list the item', {
      userErrorMessage: message,
      errorMessage: context.originalMessage,
    })
    trackEnd(dependencies, item, 'Listing Process Failed', {
      ...process,
      ...buildErrorMetadata(outcome.error),
    })
    return outcome
  }

  // Both `done` and `unsaved` get here. The marketplace has published the listing either way, so
  // both are tracked as successes.
  const { listedID } = outcome.answer
  trackEnd(dependencies, item, getListingEvent(request.previousStatusKey), {
    ...subject,
    marketplace_item_id: listedID,
    marketplace_account_id: marketplace.user?.id || 'no-id',
    source,
  })
  trackCrosslisting(dependencies, item, { marketplaceID, listedID, source: 'tralix' })
  return outcome
}

/** After the attempt's turn, since taking the listing down again needs one of its own. */
async function conclude(
  dependencies: ItemDependencies,
  attempt: Attempt,
  connection: ListingConnection,
  outcome: Outcome,
): Promise<AttemptResult> {
  if (outcome.type === 'needless') return undefined
  if (outcome.type === 'failed') {
    // Messages from the marketplace's answer come first. With none, or an empty list, the seller
    // gets the error's text as a single message.
    return outcome.messages?.length ? outcome.messages : [{ type: 'error', message: outcome.error.message }]
  }

  const published = { attempt, listed: outcome.answer, connection }
  // The listing is up but the document does not know it yet. The take-down waits for `told`, while
  // the caller gets the messages at once.
  if (outcome.type === 'unsaved') {
    void outcome.told.then(() => takeDownAndAnnounce(dependencies, published))
    return outcome.messages
  }
  const { stored, answer } = outcome
  // `stored` is missing after a web API listing, so there is no stored listing to compare with the
  // new ID.
  const extra = extraListingOf(stored?.listings?.[attempt.marketplaceID], answer.listedID)
  // What the take-down reports goes before the message about an extra listing, which is returned
  // only if the take-down gives nothing.
  return (await takeDownIfSoldOut(dependencies, { ...published, stored })) ?? (extra && [extra])
}

/** The back end writes the outcome into the item, also when its answer never arrives. */
async function listThroughWebApi(
  dependencies: ItemDependencies,
  attempt: Attempt,
  handler: ApiHandler,
  connection: ListingConnection,
  request: Request,
): Promise<Outcome> {
  try {
    assertConnectionIsFor(connection, handler)
    // A missing answer is read as an empty one, so it fails below for want of a `listedID` instead
    // of throwing here.
    const { listedID, listingAttemptMessages: messages } = (await orNoAnswer(handler.list(request))) ?? {}
    if (listedID) return { type: 'done', answer: { listedID } }
    // The answer's messages go along with the general error, and `conclude` prefers them to its
    // text.
    return {
      ...failureOf(dependencies, attempt, new TralixError(errorMessagesDict.list.listingError)),
      messages,
    }
  } catch (error) {
    return failureOf(dependencies, attempt, error)
  }
}

function listFromDevice(
  dependencies: ItemDependencies,
  attempt: Attempt,
  handler: CookieHandler,
  connection: ListingConnection,
  request: Request,
): Promise<Outcome> {
  const { marketplaceID, user: marketplaceAccount } = connection
  // Taken from the item that `storeForListing` gave back, not from the caller's, which may be
  // older.
  const seen = request.item.listings[marketplaceID]

  return attemptFromDevice<ListResult>(dependencies, attempt, {
    marketplaceAccount,
    // Stock is judged on the `stored` item passed in at the claim, not on the item in the request.
    claim: (attemptID, stored) => ({
      type: 'claimToList',
      attemptID,
      seen,
      hasSoldOut: isOutOfStock(stored),
    }),
    // The session is made before the returned function runs, so a failure there comes before the
    // handler is called.
    prepare() {
      const session = sessionOf(connection)
      return () => handler.list({ ...request, ...session })
    },
    success(attemptID, result) {
      logOddAddress(dependencies.logger, marketplaceID, result.listingURL)
      // The result is spread first, so that none of its fields can replace the event's type,
      // attempt ID or account.
      return { ...result, type: 'listed', attemptID, marketplaceAccount }
    },
  })
}
