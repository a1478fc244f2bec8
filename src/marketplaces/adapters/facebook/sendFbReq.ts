import { random, retry } from 'es-toolkit'
import { textFieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { AppLogger } from '#/core/logging/createLogger'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import { commonFailure, type Refusal, redirectsTo, refusalOf } from '#/marketplaces/requests/refusals'
import { checkAnswer } from './checkAnswer'
import {
  FacebookFailedWithRedirect,
  FacebookPageTokenMissing,
  FacebookUnableToContactFacebookAPI,
} from './errors'
import { facebookSession } from './facebookSession'
import { loggable } from './wire/pageToken'

const RETRIES = 2
const SHORTEST_WAIT_MS = 500
const LONGEST_WAIT_MS = 1250
const LOGIN_PAGES = [facebookSession.urls.login, '/login.php']

export type FacebookRequest = {
  /** One attempt. */
  sendRequest(): Promise<unknown>
  logger: AppLogger
}

/** The answer of the first attempt that passes the checks. Only for what may be sent twice. */
export function sendFbReq({ sendRequest, logger }: FacebookRequest): Promise<unknown> {
  logger.debug('Sending Fb request')
  return withAttempts(logger, async (traced) => checkAnswer(await sendRequest(), traced))
}

/** Tries again after a failure that says nothing definite about the account, the item or a limit. */
export function withAttempts<Done>(
  logger: AppLogger,
  work: (logger: AppLogger) => Promise<Done>,
): Promise<Done> {
  let attempt = 0

  async function fbRequestAttempt() {
    const traced = logger.trace({ attempt: ++attempt })
    try {
      return await work(traced)
    } catch (failure) {
      const error = explainRefusal(failure, traced) ?? failure
      if (error instanceof TralixError && !(error instanceof FacebookPageTokenMissing)) {
        traced.warn('Stopping facebook connection retry. (response error)')
        throw error
      }
      traced.warn('Force reloading request template.', {
        errorMessage: textFieldOf(error, 'message'),
        errorStack: textFieldOf(error, 'stack'),
        attempt,
      })
      throw new FacebookUnableToContactFacebookAPI({ step: 'retrying' })
    }
  }

  return retry(fbRequestAttempt, {
    retries: RETRIES,
    shouldRetry: (error) => error instanceof FacebookUnableToContactFacebookAPI,
    delay: (retried) => Math.min(SHORTEST_WAIT_MS * 2 ** retried * random(1, 2), LONGEST_WAIT_MS),
  })
}

/** For the failure of a request that has one attempt only. */
export function inSellersWords(error: unknown, logger: AppLogger): TralixError {
  if (error instanceof TralixError) return error
  return (
    explainRefusal(error, logger) ??
    commonFailure('facebook', error) ??
    new FacebookUnableToContactFacebookAPI({ ...logger.traces, status: refusalOf(error)?.status })
  )
}

/** The redirect by which Facebook says that the session is over. */
export function asLoggedOut(answer: Refusal, logger: AppLogger): TralixError | undefined {
  if (!LOGIN_PAGES.some((page) => redirectsTo(answer, page))) return undefined
  return new MarketplaceUserNotLoggedInError({ ...logger.traces }, errorMessagesDict.marketplace.notLogin)
}

/** A redirect, a rate limit or a challenge page: no further attempt gets past these. */
function explainRefusal(error: unknown, logger: AppLogger): TralixError | undefined {
  const answer = refusalOf(error)
  if (!answer) return undefined
  const loggedOut = asLoggedOut(answer, logger)
  if (!loggedOut && answer.status !== 302) return commonFailure('facebook', error)

  logger.warn('Request failed with redirect, user is probably not logged in', {
    status: answer.status,
    body: loggable(answer.data),
  })
  logger.warn('Stopping facebook connection retry. (not logged in)')
  return loggedOut ?? new FacebookFailedWithRedirect({ ...logger.traces })
}
