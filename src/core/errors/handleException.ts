/*
 * Brings a thrown value to one shape in steps: `toError` makes it an error, `classifyError` looks
 * for a verdict, and `parseException` fills the gaps with defaults and completes the context. The
 * verdict's `alertTeam` then decides between an exception record with an error code and a plain
 * warning. A `MixedError` without a verdict sends its members back through `handleException`, and
 * `combine` merges their results.
 */
import { Logger } from '#/core/context/Logger'
import type { AppLogger } from '#/core/logging/createLogger'
import { redact } from '#/core/logging/redact'
import { randomStr } from '#/core/text/randomStr'
import { classifyError, type Verdict } from './classifyError'
import { fieldOf, textFieldOf } from './clientErrors'
import { errorMessagesDict } from './errorMessagesDict'
import { type ErrorContext, type HandledErrorType, isHandledErrorType } from './HandledErrorType'
import { MixedError } from './MixedError'
import { stringify } from './stringify'
import { TralixError } from './TralixError'

/** Turns any thrown value into what a screen shows, and logs it once. */
export function handleException(
  thrown: unknown,
  defaultMessage: string = errorMessagesDict.unhandled,
  logger: AppLogger = Logger(),
): HandledErrorType {
  // Lets nested catch blocks pass a result on without a second record or a new code.
  if (isHandledErrorType(thrown)) return thrown

  const error = toError(thrown)
  const handled = parseException(error, defaultMessage, logger)
  // The code given to the logger is the one in the shown message, so a quoted code leads to its
  // record.
  if (handled.alertTeam) logger.exception(error, handled.errorID, handled.context)
  else logger.warn(error.message, handled.context, error)
  return handled
}

/** Classifies a thrown value without reporting it. */
export function parseException(
  error: unknown,
  defaultMessage: string = errorMessagesDict.unhandled,
  logger?: AppLogger,
): HandledErrorType {
  if (error instanceof TralixError && error.ctx && !error.ctx.originalErrorMessage) {
    logger?.debug('Missing original error: ', { error })
  }

  // The defaults fill only fields that are undefined. An unknown `new Error('disk full')` with the
  // default 'Save failed' has just `alertTeam: true`, so it gets that message, a random code, 500
  // and no retry.
  const {
    message = defaultMessage,
    errorID = `E${randomStr(7)}`,
    httpCode = 500,
    allowRetry = false,
    alertTeam = false,
    monitorCode,
    context,
  } = classifyError(error) ??
  (error instanceof MixedError
    ? combine(error.errors.map((member) => handleException(member, defaultMessage, logger)))
    : { alertTeam: true })

  // `rawMessage` stays without the code, so that `combine` can join texts and add the codes once,
  // at the end.
  return {
    message: alertTeam ? withErrorCode(message, errorID) : message,
    rawMessage: message,
    allowRetry,
    context: completeContext(error, { message, alertTeam, context }),
    errorID,
    httpCode,
    alertTeam,
    name: textFieldOf(error, 'name') || 'Error',
    ...(monitorCode && { monitorCode }),
  }
}

export function toError(value: unknown): Error {
  // `in` also finds inherited names, so errors that fail `instanceof Error`, such as those of
  // another realm, are returned as they are.
  const isErrorLike = typeof value === 'object' && value !== null && 'name' in value
  return isErrorLike ? (value as Error) : new Error(`Non-error exception: ${stringify(value)}`)
}

const withErrorCode = (message: string, errorID: string) => `${message} (Error Code: ${errorID})`

function combine(members: HandledErrorType[]): Verdict {
  const alerting = members.filter(({ alertTeam }) => alertTeam)
  const explained = members.filter(({ alertTeam }) => !alertTeam).map(({ rawMessage }) => rawMessage)
  const errorID = alerting.map((member) => member.errorID).join('/')
  const reasons = explained.length > 0 ? `: ${explained.join('; ')}` : ''
  const request = alerting.length > 0 ? withErrorCode(errorMessagesDict.getInTouch, errorID) : ''
  // `alertTeam` is left out and so becomes false: alerting members have already been reported one
  // by one. One retryable member makes the whole retryable, and in the merged context a later
  // member wins over an earlier one with the same key.
  return {
    message: `${MixedError.multipleErrorsMessagePrefix}${reasons}. ${request}`,
    errorID,
    httpCode: members.find(({ httpCode }) => httpCode)?.httpCode,
    allowRetry: members.some(({ allowRetry }) => allowRetry),
    context: Object.assign({}, ...members.map(({ context }) => context)),
  }
}

function completeContext(error: unknown, { message, alertTeam, context: given }: Verdict): ErrorContext {
  // A shallow copy, so the additions below do not change the verdict's own object.
  const context = { ...given }
  const code = fieldOf(error, 'code')
  const ownMessage = textFieldOf(error, 'message')
  const knowsOriginal = context.originalMessage && context.originalErrorMessage

  if (code) context.code ||= code
  // With 'disk full' shown as 'Save failed', this keeps 'disk full' for the log. A text that is
  // shown unchanged is not stored twice.
  if (ownMessage && ownMessage !== message && !knowsOriginal) context.originalMessage = ownMessage
  context.originalError ||= stringify(error)
  if (!alertTeam) context.parsedMessage ||= message
  // Comes last, so that the code and the texts added above are redacted too.
  return redact(context)
}
