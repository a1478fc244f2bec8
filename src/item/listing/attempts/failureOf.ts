import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceNoAnswerError } from '#/marketplaces/requests/orNoAnswer'
import { noAnswerWarning } from '#/model/listing/listingState'
import type { ItemDependencies } from '../../ItemDependencies'
import type { Attempt } from './Attempt'

/** A failed attempt with the seller's message, which says so where the marketplace may have acted. */
export function failureOf({ logger }: ItemDependencies, attempt: Attempt, thrown: unknown) {
  if (!(thrown instanceof MarketplaceNoAnswerError)) {
    return { type: 'failed', error: handleException(thrown, undefined, logger) } as const
  }
  const { message } = noAnswerWarning(attempt.action, attempt.marketplaceID)
  const handled = handleException(TralixError.fromError(thrown, message), undefined, logger)
  // A time-out among the causes would otherwise be worded as a request that was never sent.
  return { type: 'failed', error: { ...handled, message, rawMessage: message } } as const
}
