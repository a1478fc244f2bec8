import { isFirebaseError } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'

export const isAuthOffline = (error: unknown) =>
  isFirebaseError(error) && error.code === 'auth/network-request-failed'

// The auth client drops the service's sentences and gives only "Firebase: Error (code)".
const REFUSALS: Record<string, string> = {
  'auth/email-already-in-use': 'The email address is already in use by another account.',
  'auth/invalid-email': 'The email address is badly formatted.',
  'auth/weak-password': 'The password must be 6 characters long or more.',
  'auth/too-many-requests': 'There have been too many attempts from this device. Please try again later.',
}

/** Gives a failure of the auth client a message for the seller. Other failures pass unchanged. */
export function explainAuthError(error: unknown, refusalMessage?: string): unknown {
  if (!isFirebaseError(error) || !error.code.startsWith('auth')) return error
  const { code } = error
  if (isAuthOffline(error)) {
    return TralixError.fromError(error, errorMessagesDict.networkError, { allowRetry: true }, { code })
  }
  return TralixError.fromError(error, refusalMessage ?? REFUSALS[code] ?? error.message, {}, { code })
}
