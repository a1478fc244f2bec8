import { TralixError } from '#/core/errors/TralixError'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { randomUUID } from '#/core/text/randomUUID'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { MarketplaceAccount } from '#/model/item/MarketplaceAccount'
import type { ListingEvent, OutcomeEvent } from '#/model/listing/ListingEvent'
import type { ItemDependencies } from '../../ItemDependencies'
import { objectionText } from '../listingRules'
import { transitionListing } from '../transitionListing'
import type { Attempt, AttemptOutcome } from './Attempt'
import { type AttemptNote, keepNote, removeNote } from './attemptNotes'
import { failureOf } from './failureOf'
import { whileAlive } from './livingAttempts'
import { owedOutcomes, writeOutcome, writeWhenPossible } from './owedOutcomes'

interface Steps<Answer> {
  marketplaceAccount?: MarketplaceAccount
  claim(attemptID: string, stored: StoredItem): ListingEvent<'claimToList' | 'claimToDelist'>
  /** Checks what it needs, and gives the call of the marketplace. The caller's item may lag behind `claimed`. */
  prepare(claimed: StoredListing): () => Promise<Answer>
  success(attemptID: string, answer: Answer): OutcomeEvent
}

/**
 * An attempt on a marketplace that the app drives itself, so that only this device learns the outcome.
 * It first claims the listing, which keeps other devices off. From before that until the document holds the
 * outcome, a note says what the document is owed.
 */
export function attemptFromDevice<Answer>(
  dependencies: ItemDependencies,
  attempt: Attempt,
  steps: Steps<Answer>,
): Promise<AttemptOutcome<Answer>> {
  const attemptID = randomUUID()
  return whileAlive(attemptID, async () => {
    const claim = await claimListing(dependencies, attempt, attemptID, steps)
    return claim.type === 'claimed'
      ? askMarketplace(dependencies, attempt, attemptID, steps, claim.listing)
      : claim
  })
}

function owe(attempt: Attempt, outcome: OutcomeEvent): AttemptNote {
  const note = { attempt, outcome }
  keepNote(note)
  return note
}

async function claimListing<Answer>(
  dependencies: ItemDependencies,
  attempt: Attempt,
  attemptID: string,
  steps: Steps<Answer>,
) {
  const { action, path, marketplaceID } = attempt
  const message = `The app was interrupted before it could ${action} the item. Please try again.`
  const note = owe(attempt, {
    type: 'refused',
    attemptID,
    action,
    message,
    marketplaceAccount: steps.marketplaceAccount,
  })
  try {
    const earlier = (await owedOutcomes(path)).filter((owed) => owed.attempt.marketplaceID === marketplaceID)
    await Promise.all(earlier.map((owed) => writeOutcome(dependencies, owed)))

    const { item, objection } = await transitionListing(dependencies, attempt, (stored) =>
      steps.claim(attemptID, stored),
    )
    const listing = item.listings?.[marketplaceID] ?? {}
    if (!objection) return { type: 'claimed', listing } as const

    removeNote(note)
    if (objection === 'needless') return { type: objection }
    return failureOf(dependencies, attempt, new TralixError(objectionText(objection, listing, marketplaceID)))
  } catch (error) {
    // The claim may be stored although its answer was lost.
    void writeWhenPossible(dependencies, note, error)
    return failureOf(dependencies, attempt, error)
  }
}

async function askMarketplace<Answer>(
  dependencies: ItemDependencies,
  attempt: Attempt,
  attemptID: string,
  steps: Steps<Answer>,
  claimed: StoredListing,
): Promise<AttemptOutcome<Answer>> {
  const { action, itemID, userID, marketplaceID } = attempt
  const ofFailure = { attemptID, action, marketplaceAccount: steps.marketplaceAccount }

  let answer: Answer
  try {
    const callMarketplace = steps.prepare(claimed)
    await dependencies.apiClient.put(`/api/rest/v1/item/${itemID}/status`, {
      marketplace: marketplaceID,
      status: claimed.claim?.status,
    })
    owe(attempt, { type: 'interrupted', ...ofFailure })
    answer = await callMarketplace()
  } catch (error) {
    const failure = failureOf(dependencies, attempt, error)
    const note = owe(
      attempt,
      error instanceof MarketplaceNoAnswerError
        ? { type: 'unanswered', ...ofFailure }
        : { type: 'refused', ...ofFailure, message: failure.error.message },
    )
    // What the marketplace said matters more to the seller than a write that has to wait.
    await writeOutcome(dependencies, note).catch(
      (unsaved) => void writeWhenPossible(dependencies, note, unsaved),
    )
    return failure
  }

  // The marketplace has acted: whatever fails from here on, the old status is never written back.
  const note = owe(attempt, steps.success(attemptID, answer))
  dependencies.logger.debug('Updating item', { itemID, userID })
  try {
    const stored = await writeOutcome(dependencies, note).catch(() => writeOutcome(dependencies, note))
    return { type: 'done', answer, stored }
  } catch (error) {
    const message = `${marketplaceNames(marketplaceID)} ${action}ed the item, but that could not be saved yet. It will be saved as soon as you are back online.`
    const told = writeWhenPossible(dependencies, note, error)
    return { type: 'unsaved', answer, messages: [{ type: 'error', message }], told }
  }
}
