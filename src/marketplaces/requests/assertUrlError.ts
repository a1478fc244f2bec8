import get from 'es-toolkit/compat/get'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { ListingNotFoundError } from '#/marketplaces/errors'
import type { Refusal } from './refusals'

/** Throws when a failed delisting means that the listing is not there; any other failure is left to the caller. */
export function assertUrlError(error: unknown): void {
  const status: unknown = get(error, 'response.status')
  const message: unknown = get(error, 'response.data.error.message')
  if (status === 404 || message === 'Listing not found') throw new ListingNotFoundError()
  if (status === 403) throw new TralixError(errorMessagesDict.delist.itemNotFound)
}

/** The same for the answer of an API. There a 403 that comes as a page is a challenge, and says nothing of the listing. */
export function assertListingFound(answer: Refusal): void {
  const isChallenge = answer.status === 403 && typeof answer.data === 'string' && answer.data !== ''
  if (!isChallenge) assertUrlError({ response: answer })
}
