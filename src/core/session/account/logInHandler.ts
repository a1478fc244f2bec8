/*
 * Signs a seller in with email and password, and leaves either the user or an error in the user
 * store. The sign-in also sets off the listener in `watchAuthState`, which goes through its own
 * steps alongside this one.
 */
import { signInWithEmailAndPassword } from 'firebase/auth'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { loadDataClients } from '#/core/firebase/loadDataClients'
import type { CountryCode } from '#/core/settings/regions'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { setStoredCountry } from '#/core/storage/useCountryStore'
import { explainAuthError } from './explainAuthError'
import { adoptIdToken } from './idToken'
import type { UserAPIDependencies } from './UserAPIDependencies'

export interface Credentials {
  email: string
  password: string
  /**
   * Decides the region that goes into the local session with the token.
   */
  countryCode: CountryCode
}

/** Never fails: the outcome is in the user store. */
export async function logInHandler(
  dependencies: UserAPIDependencies,
  { email, password, countryCode }: Credentials,
): Promise<void> {
  const { actions, app, productAnalytics, storage } = dependencies
  const logger = dependencies.logger.extend('logIn')

  try {
    storage.remove(DEFAULT_STORAGE_KEYS.NEW_USER)
    actions.setLoading()
    // Comes before the sign-in, so a failed download ends the attempt with nobody signed in.
    await loadDataClients()
    const { user } = await signInWithEmailAndPassword(app.auth, email, password)
    // Stored only once the password has been accepted; a refused attempt leaves the earlier choice
    // alone.
    setStoredCountry(countryCode)
    if (!user.email) throw new Error('User email not available')
    // Undefined if the account is no longer the current one after the fetch.
    if (!(await adoptIdToken(app.auth, user, countryCode))) throw new Error('User not available')

    logger.info('User logged in', { uid: user.uid })
    productAnalytics.track('User Logged In')
    // Only what the account knows; the profile comes later through `watchUserData`.
    actions.setLoggedInUser({ email: user.email, uid: user.uid })
    actions.countLogIn()
  } catch (error) {
    // The given message replaces the one for each code, so too many attempts read like a wrong
    // password. An outage passes through `explainAuthError` unchanged.
    actions.setError(
      handleException(explainAuthError(error, errorMessagesDict.user.loginFail), undefined, logger),
    )
  }
}
