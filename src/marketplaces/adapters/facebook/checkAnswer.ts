/*
 * Decides whether an answer from Facebook is a success, and throws a specific error when it is
 * not. checkAnswer first forgives one harmless kind of error, then rejects an empty answer, then
 * runs the refusal checks of assertNotRefused, which can also be called alone. An answer may be a
 * parsed record or a plain text, and several checks treat the two differently. What is logged or
 * attached from an answer goes through loggable, apart from the short description taken out of a
 * text.
 */
import { omit } from 'es-toolkit'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { AppLogger } from '#/core/logging/createLogger'
import { FACEBOOK } from '#/model/marketplaces/constants/facebook'
import { isRecord } from '#/model/storedValues'
import {
  FacebookAccountDisabledError,
  FacebookDelistError,
  FacebookEmptyResponseError,
  FacebookRateLimitExceededError,
  FacebookResponseContainsErrors,
} from './errors'
import { dataOf, errorsOf, type GraphQLError } from './wire/answers'
import { loggable } from './wire/pageToken'

export const FACEBOOK_ERROR_CODES = {
  DELIST_PERMISSION_DENIED: 1357006,
  DELIST_ITEM_NOT_FOUND: 1357010,
  ACCOUNT_DISABLED: 1357053,
  RATE_LIMIT: 3252001,
}

/**
 * Codes that have a message of their own. Any other failure of a deletion gets the general one.
 */
const DELIST_MESSAGES = new Map([
  [FACEBOOK_ERROR_CODES.DELIST_ITEM_NOT_FOUND, errorMessagesDict.delist.notListed],
  [FACEBOOK_ERROR_CODES.DELIST_PERMISSION_DENIED, errorMessagesDict.delist.noPermission],
])

const HOME_PAGE = `${FACEBOOK.baseUrl}/`
const ACCOUNT_DISABLED = /Your account (is|has been) disabled/
const TEXT_WITH_ERRORS = 'Facebook API failed string response contains errors.'

/** A field that some sellers may not read. Its error spoils nothing else of the answer. */
const TRUST_FLAG = 'viewer.marketplace_c2c_shipping_seller.is_flagged_by_trust'

const isFieldException = ({ message }: GraphQLError) => message?.startsWith('A server error field_exception')

/** The answer of a query that Facebook has accepted; anything else is thrown in the seller's words. */
export function checkAnswer(given: unknown, logger: AppLogger): unknown {
  // Must come first: it removes the errors that assertNoUnhandledErrors would otherwise throw for.
  const answer = ignoreCategorySpecificsError(given, logger)
  if (!answer) throw new FacebookEmptyResponseError({ ...logger.traces })
  assertNotRefused(answer, logger)
  return answer
}

/** Throws for the answers by which Facebook plainly says no, the most telling reason first. */
export function assertNotRefused(answer: unknown, logger: AppLogger): void {
  // The order matters, since the last check throws for nearly any error and would hide the more
  // precise reasons before it.
  assertNotRateLimited(answer, logger)
  assertAccountNotDisabled(answer, logger)
  assertDelistErrors(answer, logger)
  assertNoUnhandledErrors(answer, logger)
}

/** Facebook sends a category's attributes together with one field's error, and they are usable. */
function ignoreCategorySpecificsError(answer: unknown, logger: AppLogger) {
  const errors = errorsOf(answer)
  const hasDefinitions = dataOf(answer).viewer?.definitions !== undefined
  // The answer is forgiven only if it has definitions and exactly one error, of the field
  // exception kind. A second error, of whatever kind, leaves it untouched for the checks that
  // follow.
  if (!isRecord(answer) || !hasDefinitions || errors.length !== 1 || !errors.every(isFieldException))
    return answer

  logger.debug('Ignoring Facebook response error because response contains data.', {
    response: loggable(answer),
    errors: loggable(errors),
  })
  // Gives a copy without the errors; the answer that came in keeps them.
  return omit(answer, ['errors'])
}

function assertNotRateLimited(answer: unknown, logger: AppLogger) {
  // Either sign is enough, the message or the code, and one matching error among several will do.
  const isRateLimit = ({ message, code }: GraphQLError) =>
    message === 'Rate limit exceeded' || code === FACEBOOK_ERROR_CODES.RATE_LIMIT
  if (!errorsOf(answer).some(isRateLimit)) return

  logger.warn('Facebook API failed, rate limit exceeded.', { response: loggable(answer) })
  throw new FacebookRateLimitExceededError({ ...logger.traces })
}

function assertAccountNotDisabled(answer: unknown, logger: AppLogger) {
  const isText = typeof answer === 'string'
  const saysDisabled = ({ message, code }: GraphQLError) =>
    ACCOUNT_DISABLED.test(message ?? '') || code === FACEBOOK_ERROR_CODES.ACCOUNT_DISABLED
  // A text is searched as a whole, for it has no list of errors; a record is judged error by
  // error, by message or code.
  if (!(isText ? ACCOUNT_DISABLED.test(answer) : errorsOf(answer).some(saysDisabled))) return

  const response = loggable(answer)
  logger.warn(isText ? TEXT_WITH_ERRORS : 'Facebook API failed object response contains errors.', {
    response,
  })
  throw new FacebookAccountDisabledError(isText ? redirectTargetOf(answer) : HOME_PAGE, { response })
}

/** It becomes a link that the seller is told to follow. */
function redirectTargetOf(text: string) {
  // Slashes may arrive escaped, with a backslash before each, and must be restored before the test
  // below can match the start of the address.
  const target = /"redirectTo":?"([^"]+)"/.exec(text)?.[1]?.replaceAll('\\/', '/') ?? ''
  // Only an https address without spaces, angle brackets or single quotes is kept. Anything else,
  // a missing target included, falls back to the home page.
  return /^https:\/\/[^\s<>']+$/.test(target) ? target : HOME_PAGE
}

function assertDelistErrors(answer: unknown, logger: AppLogger) {
  const [error, ...others] = errorsOf(answer)
  // Applies only to the answer of a deletion that has exactly one error. The field may be null and
  // still mark a deletion; several errors are left to the next check.
  if (dataOf(answer).commerce_for_sale_item_delete === undefined || !error || others.length > 0) return

  // A code alone is not enough: the error must also be a field exception. A missing code becomes
  // 0, which has no entry, so the general message is used and the error is attached.
  const message = isFieldException(error) && DELIST_MESSAGES.get(error.code ?? 0)
  throw message
    ? new FacebookDelistError(message, { ...logger.traces })
    : new FacebookDelistError(errorMessagesDict.delist.error, { ...logger.traces, errors: [loggable(error)] })
}

function assertNoUnhandledErrors(answer: unknown, logger: AppLogger) {
  // A text has no list of errors to read, so its description is cut out by pattern. A text without
  // one goes on to the check below.
  const description = typeof answer === 'string' && /"errorDescription": ?"([^"]+)"/.exec(answer)?.[1]
  if (description) {
    logger.warn(TEXT_WITH_ERRORS, { response: loggable(answer) })
    throw new FacebookResponseContainsErrors({ ...logger.traces, error: description })
  }

  const errors = errorsOf(answer)
  if (errors.length === 0) return
  // Written before the exception for the trust flag, so a tolerated error still leaves a trace in
  // the log.
  logger.warn('Facebook API failed response contains errors.', { response: loggable(answer) })
  if (errors[0]?.path?.join('.') === TRUST_FLAG) return
  throw new FacebookResponseContainsErrors({ ...logger.traces, errors: errors.map(loggable) })
}
