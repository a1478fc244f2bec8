import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { commonFailure, type Refusal, refusalOf } from '#/marketplaces/requests/refusals'
import { readErrorRecord } from './wire/requests'

/** Grailed's own words for a refusal. What a failing server says is none: it may have acted all the same. */
export function explainRefusal({ status, data }: Refusal): TralixError | undefined {
  const message = readErrorRecord(data)?.message
  return message && status < 500 ? new TralixError(message) : undefined
}

/** Throws a failed request in Grailed's words or, without any, in those for the failures of every site. */
export function toGrailedApiError(error: unknown): never {
  const answer = refusalOf(error)
  throw (answer && explainRefusal(answer)) ?? commonFailure('grailed', error) ?? error
}

/** For a request that every logged-in seller may make: only there does "unauthorized" speak of the session. */
export function toSessionError(error: unknown): never {
  if (readErrorRecord(refusalOf(error)?.data)?.error_id !== 'unauthorized') toGrailedApiError(error)
  throw new MarketplaceUserNotLoggedInError({ marketplace: 'grailed' })
}
