export interface ErrorContext {
  [field: string]: unknown
  /** The thrown value's own code, such as "auth/wrong-password". */
  code?: unknown
  /** The thrown error's own message, where the seller is shown another. */
  originalMessage?: string
  originalError?: string
  parsedMessage?: string
  originalErrorMessage?: string
  originalErrorStack?: string
  originalErrorName?: string
  /** The messages of the wrapped errors, newest first. */
  originalErrorMessageHistory?: string[]
}

/** A failure that has been classified and logged. Thrown again, it passes later handlers unchanged. */
export interface HandledErrorType {
  /** What screens show: `rawMessage`, and the error code when the team was alerted. */
  message: string
  rawMessage: string
  allowRetry: boolean
  context: ErrorContext
  errorID: string
  httpCode: number
  alertTeam: boolean
  name: string
  monitorCode?: string
}

const FIELDS = ['alertTeam', 'allowRetry', 'context', 'errorID', 'httpCode', 'message', 'rawMessage']

export function isHandledErrorType(value: unknown): value is HandledErrorType {
  return typeof value === 'object' && value !== null && FIELDS.every((field) => field in value)
}
