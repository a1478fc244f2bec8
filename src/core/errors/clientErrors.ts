// Errors of the libraries are told by their shape, so that handling one loads none of them.

export interface HttpError extends Error {
  isAxiosError: true
  code?: string
  config?: { method?: string; url?: string }
  request?: unknown
  response?: { status: number; data?: unknown }
}

/** A field of a value that may be anything, as thrown values are. */
export function fieldOf(value: unknown, name: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined
}

export function textFieldOf(value: unknown, name: string): string | undefined {
  const field = fieldOf(value, name)
  return typeof field === 'string' ? field : undefined
}

export const isHttpError = (value: unknown): value is HttpError => fieldOf(value, 'isAxiosError') === true

export const isFirebaseError = (value: unknown): value is Error & { code: string } =>
  fieldOf(value, 'name') === 'FirebaseError'

const UNREACHABLE_CODES = ['auth/network-request-failed', 'unavailable', 'functions/deadline-exceeded']

/** Accounts, documents or functions gave no answer. A function's client says so by the status 0 alone. */
export const isFirebaseUnreachable = (value: unknown) =>
  isFirebaseError(value) &&
  (UNREACHABLE_CODES.includes(value.code) ||
    (value.code === 'functions/internal' && value.message.endsWith('[0]')))

export const isValidationError = (value: unknown): value is Error & { path?: string } =>
  fieldOf(value, 'name') === 'ValidationError' && Array.isArray(fieldOf(value, 'errors'))
