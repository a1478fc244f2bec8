import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { PoshmarkUserNotLoggedInError } from './PoshmarkUserNotLoggedInError'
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
  if (ifMissing && (record?.statusCode ?? status) === 404) return ifMissing
  throw explainRecord(record, status) ?? commonFailure('poshmark', error) ?? unknownError(record, status)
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
