import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { commonFailure, type Refusal, redirectsTo, refusalOf } from '#/marketplaces/requests/refusals'
import { PoshmarkUserNotLoggedInError } from './PoshmarkUserNotLoggedInError'
import { poshmarkSession } from './poshmarkSession'
import { type ErrorRecord, readErrorRecord } from './wire/requests'

const messages = errorMessagesDict.poshmark

type Options = {
  /** What stands for the body when Poshmark says "not found". Without it, that is a failure like any other. */
  ifMissing?: object
}

/** The body of a request that Poshmark has accepted; anything else is thrown in the seller's words. */
export async function checkAnswer(request: Promise<unknown>, { ifMissing }: Options = {}): Promise<unknown> {
  const { status, data, error } = await request.then(
    (data) => ({ status: 200, data, error: undefined }),
    (error: unknown) => {
      const refusal = refusalOf(error)
      if (!refusal) throw commonFailure('poshmark', error) ?? error
      return { ...refusal, error }
    },
  )
  const record = readErrorRecord(data)
  if (!record && !error) return data
  if (ifMissing && saysNotFound({ status, data })) return ifMissing
  throw explainRecord(record, status) ?? commonFailure('poshmark', error) ?? unknownError(record, status)
}

export const saysNotFound = ({ status, data }: Refusal) =>
  (readErrorRecord(data)?.statusCode ?? status) === 404

/** For the request that publishes or deletes a post: the answers by which Poshmark says that it did not. */
export function explainRefusal(answer: Refusal): Error | undefined {
  if (redirectsTo(answer, poshmarkSession.urls.login)) return new PoshmarkUserNotLoggedInError()
  const { status, data } = answer
  const record = readErrorRecord(data)
  const isRefused = record && status !== 429 && (record.statusCode ?? status) < 500
  return explainRecord(record, status) ?? (isRefused ? unknownError(record, status) : undefined)
}

function explainRecord({ errorType, userMessage }: ErrorRecord = {}, status: number) {
  const context = { errorType, status }
  if (errorType === 'ProfilePhoneRequiredError')
    return new TralixError(messages.phoneOrEmailVerificationLink, {}, context)
  // Poshmark's own words stand, but the session is over all the same.
  if (errorType === 'AuthenticationError' || (!errorType && status === 401)) {
    return new PoshmarkUserNotLoggedInError(undefined, userMessage || messages.connectionExpired)
  }
  if (userMessage) return new TralixError(userMessage, {}, context)
  return errorType === 'InternalError' ? new TralixError(messages.internalError, {}, context) : undefined
}

const unknownError = (record: ErrorRecord | undefined, status: number) =>
  Object.assign(new Error('Unknown error from Poshmark'), { errorType: record?.errorType, status })
