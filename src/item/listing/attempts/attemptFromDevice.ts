import { retry } from 'es-toolkit/function/retry'
import { doc, getDoc } from 'firebase/firestore'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { WriteTimeoutError } from '#/core/firebase/awaitWrite'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import type { Item, StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { lookUp } from '#/model/lookUp'
import { online, upgradeStoredItem } from '../../document/itemUpdate'
import type { ItemDependencies } from '../../ItemDependencies'
import { isOldItemVersion } from '../../load/ladder/versionLadder'
import { getStableStatus } from '../listingRules'
import { type ListingUpdate, writeListingUpdate } from '../listingUpdates'
import { type Attempt, type AttemptOutcome, noAnswerMessage, notSavedMessage, statusDuring } from './Attempt'
import { keepNote, removeNote } from './attemptNotes'
import { failureOf } from './failureOf'
import { settleAttempt } from './settleAttempts'

const WRITE_RETRIES = 2
const WRITE_RETRY_PAUSE_MS = 500

/** `stored` is the listing as the document has it now, which the caller's item may lag behind. */
interface Steps<Answer> {
  isNeedless(stored: StoredListing): boolean
  /** Checks what it needs, and gives the call of the marketplace. */
  prepare(stored: StoredListing): () => Promise<Answer>
  onSuccess(answer: Answer): ListingUpdate
  onFailure(stored: StoredListing, message: string): ListingUpdate
}

/**
 * An attempt on a marketplace that the app drives itself, so that only this device learns the outcome.
 * From before the first request until the document holds that outcome, a note says what the document is owed.
 */
export async function attemptFromDevice<Answer>(
  dependencies: ItemDependencies,
  attempt: Attempt,
  item: Item,
  steps: Steps<Answer>,
): Promise<AttemptOutcome<Answer>> {
  let stored: StoredListing
  try {
    stored = await currentListing(dependencies, attempt, item)
  } catch (error) {
    return failureOf(dependencies, attempt, error)
  }
  if (steps.isNeedless(stored)) return { type: 'needless' }

  const before = { status: getStableStatus(stored), listedID: stored.listedID ?? '' }
  const owe = (update: ListingUpdate, isAnswered: boolean) =>
    keepNote(attempt, { action: attempt.action, before, update, isAnswered })

  async function conclude(update: ListingUpdate, isAnswered: boolean) {
    owe(update, isAnswered)
    dependencies.logger.debug('Updating item', { itemID: item.itemID, userID: item.userID })
    await retry(() => writeListingUpdate(dependencies, attempt.path, update), {
      retries: WRITE_RETRIES,
      delay: WRITE_RETRY_PAUSE_MS,
      shouldRetry: (error) => !(error instanceof WriteTimeoutError),
    })
    removeNote(attempt)
  }
  const warnUnsaved = (error: unknown) =>
    dependencies.logger.warn('Failed to save the outcome of an attempt', attempt, error)

  let answer: Answer
  try {
    const callMarketplace = steps.prepare(stored)
    owe(steps.onFailure(stored, noAnswerMessage(attempt)), false)
    await dependencies.apiClient.put(`/api/rest/v1/item/${item.itemID}/status`, {
      marketplace: attempt.marketplaceID,
      status: statusDuring(attempt),
    })
    answer = await callMarketplace()
  } catch (error) {
    const failure = failureOf(dependencies, attempt, error)
    const isAnswered = !(error instanceof MarketplaceNoAnswerError)
    const written = conclude(steps.onFailure(stored, failure.error.message), isAnswered)
    // That the marketplace may have acted matters more to the seller than a failed write.
    await (isAnswered ? written : written.catch(warnUnsaved))
    return failure
  }

  // The marketplace has acted: whatever fails from here on, the old status is never written back.
  try {
    await conclude(steps.onSuccess(answer), true)
    return { type: 'done', answer }
  } catch (error) {
    warnUnsaved(error)
    return { type: 'done', answer, messages: [{ type: 'error', message: notSavedMessage(attempt) }] }
  }
}

async function currentListing(dependencies: ItemDependencies, attempt: Attempt, item: Item) {
  const earlier = await settleAttempt(dependencies, attempt)
  // The seller may not have seen yet that the earlier listing could be live.
  if (earlier?.action === 'list' && attempt.action === 'list' && !earlier.isAnswered) {
    throw new MarketplaceNoAnswerError()
  }

  await upgradeStoredItem(dependencies, attempt.path)
  const stored: StoredItem | undefined = (
    await online(getDoc(doc(dependencies.database, attempt.path)))
  ).data()
  if (!stored) throw new TralixError(errorMessagesDict.errors.itemNotFound)
  // While the item is open, reads follow its listener, which may not have heard of the upgrade yet.
  const listing = isOldItemVersion(stored) ? undefined : stored.listings?.[attempt.marketplaceID]
  return listing ?? lookUp(item.listings, attempt.marketplaceID) ?? {}
}
