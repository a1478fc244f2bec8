import { isFirebaseError, isFirebaseUnreachable } from '#/core/errors/clientErrors'
import { TralixError } from '#/core/errors/TralixError'

// The auth client drops the service's sentences and gives only "Firebase: Error (code)".
const REFUSALS: Record<string, string> = {
  'auth/email-already-in-use': 'The email address is already in use by another account.',
  'auth/invalid-email': 'The email address is badly formatted.',
  'auth/weak-password': 'The password must be 6 characters long or more.',
  'auth/too-many-requests': 'There have been too many attempts from this device. Please try again later.',
}

/** Gives a refusal of the auth client a message for the seller. Other failures pass unchanged. */
export function explainAuthError(error: unknown, refusalMessage?: string): unknown {
  if (!isFirebaseError(error) || !error.code.startsWith('auth') || isFirebaseUnreachable(error)) return error
  const { code } = error
  return TralixError.fromError(error, refusalMessage ?? REFUSALS[code] ?? error.message, {}, { code })
}
