import {
  fieldOf,
  isFirebaseError,
  isFirebaseUnreachable,
  isHttpError,
  isValidationError,
  textFieldOf,
} from './clientErrors'
import { errorMessagesDict } from './errorMessagesDict'
import type { ErrorContext } from './HandledErrorType'
import { stringify } from './stringify'
import { TralixError } from './TralixError'

/** What the kind of a failure decides. What it leaves out gets the handler's default. */
export interface Verdict {
  message?: string
  httpCode?: number
  allowRetry?: boolean
  alertTeam?: boolean
  errorID?: string
  monitorCode?: string
  context?: ErrorContext
}

const TIMED_OUT = 'The request timed out'

/** The first kind that fits decides; nothing for a value of no known kind. */
export function classifyError(error: unknown): Verdict | undefined {
  const refusal = refusalOfWebApi(error)
  if (refusal) return refusal
  if (isNetworkFailure(error)) return { message: errorMessagesDict.networkError, allowRetry: true }
  if (isValidationError(error)) return { message: error.message, httpCode: 400 }
  if (error instanceof TralixError) {
    const { message, options, ctx } = error
    return {
      ...options,
      message,
      errorID: options.errorID || undefined,
      context: { ...ctx, originalMessage: ctx?.originalErrorMessage ?? message },
    }
  }
  if (isFirebaseError(error)) return { message: error.message, alertTeam: true }
  return undefined
}

function refusalOfWebApi(error: unknown): Verdict | undefined {
  const body = isHttpError(error) && fieldOf(error.response?.data, 'tralixError')
  if (!body) return undefined
  const httpCode = fieldOf(body, 'httpCode')
  return {
    message: textFieldOf(body, 'message'),
    httpCode: typeof httpCode === 'number' ? httpCode : undefined,
    allowRetry: fieldOf(body, 'allowRetry') === true,
    errorID: textFieldOf(body, 'errorID') || undefined,
  }
}

function isNetworkFailure(error: unknown): boolean {
  if (isHttpError(error) && error.request && !error.response) return true
  if (isFirebaseUnreachable(error)) return true
  // In a browser, a part of the app that could not be fetched.
  if (textFieldOf(error, 'name') === 'AsyncRequireError') return true
  return textFieldOf(error, 'message')?.includes(TIMED_OUT) || stringify(error).includes(TIMED_OUT)
}
