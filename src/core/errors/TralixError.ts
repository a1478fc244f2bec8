import { textFieldOf } from './clientErrors'
import type { ErrorContext, HandledErrorType } from './HandledErrorType'

interface Options {
  allowRetry: boolean
  /** Report it as an exception, and show the seller an error code to quote. */
  alertTeam: boolean
  httpCode: number
  errorID?: string
  monitorCode?: string
}

export type TralixErrorOptions = Partial<Options>

/** A failure whose message is written for the seller. */
export class TralixError extends Error {
  override name = 'TralixError'
  readonly isTralix = true
  readonly options: Options
  readonly ctx?: ErrorContext

  constructor(message = '', options: TralixErrorOptions = {}, ctx?: ErrorContext) {
    super(message)
    this.options = { allowRetry: false, alertTeam: false, httpCode: 500, ...options }
    this.ctx = ctx
  }

  /** Puts a message for the seller on a caught error, and keeps what that one said for the logs. */
  static fromError(error: unknown, message?: string, options: TralixErrorOptions = {}, ctx?: ErrorContext) {
    if (!(error instanceof TralixError)) {
      return new TralixError(message, options, {
        ...ctx,
        originalErrorMessage: textFieldOf(error, 'message'),
        originalErrorStack: textFieldOf(error, 'stack'),
        originalErrorName: textFieldOf(error, 'name'),
      })
    }
    const history = error.ctx?.originalErrorMessageHistory ?? []
    return new TralixError(
      message,
      { ...error.options, ...options },
      { ...error.ctx, ...ctx, originalErrorMessageHistory: [error.message, ...history] },
    )
  }

  static fromHandledErrorType(handled: HandledErrorType, alertTeam = false) {
    const { rawMessage, allowRetry, errorID, httpCode, context } = handled
    if (!errorID)
      throw new Error('fromHandledErrorType Error: Provided error object is not a HandledErrorType')
    return new TralixError(rawMessage, { alertTeam, allowRetry, errorID, httpCode }, context)
  }
}
