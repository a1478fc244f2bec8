import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { commonFailure } from '#/marketplaces/requests/refusals'
import { guardPageOf } from '../wire/guardPages'

const GUARD_PAGE_MESSAGES = {
  botProtection: errorMessagesDict.mercari.cloudFlareListError,
  challenge: errorMessagesDict.mercari.ChallengeError,
}

/** A failed request in the seller's words, where there are some. A guard page says nothing about the session. */
export function explainFailure(error: unknown): unknown {
  const page = guardPageOf(error)
  if (page) return TralixError.fromError(error, GUARD_PAGE_MESSAGES[page], { allowRetry: true }, { page })
  return commonFailure('mercari', error) ?? error
}
