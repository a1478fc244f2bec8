/*
 * Follows two streams of the auth client, changes of account and changes of ID token, and carries
 * them into the local session and the user store. A sign-in writes the session, loads the data
 * clients, fetches the token and only then tells the caller of the account. Waits lie between
 * these steps, so the sign-in checks that its account is still the current one before it takes
 * over a token or shows an error.
 */
import { onAuthStateChanged, onIdTokenChanged, type Unsubscribe, type User } from 'firebase/auth'
import { isFirebaseUnreachable, textFieldOf } from '#/core/errors/clientErrors'
import { handleException } from '#/core/errors/handleException'
import { loadDataClients } from '#/core/firebase/loadDataClients'
import type { CountryCode } from '#/core/settings/regions'
import { getLocalToken, getLocalUserId, setTokenRenewal } from '../localSession'
import { explainAuthError } from './explainAuthError'
import { fetchServiceKeysHandler } from './fetchServiceKeysHandler'
import { adoptIdToken, isCurrentAccount, writeLocalSession } from './idToken'
import { recallProfile } from './rememberedProfile'
import type { UserAPIDependencies } from './UserAPIDependencies'
import { toSessionUser } from './userDocuments'

/**
 * `onAccount` gets the account at the end of a successful sign-in, or null at a sign-out. A
 * sign-in that ends at the log-in screen never calls it with the account.
 */
export function watchAuthState(
  dependencies: UserAPIDependencies,
  countryCode: CountryCode,
  onAccount: (account: User | null) => void,
): Unsubscribe {
  const { actions, app, storage } = dependencies
  const logger = dependencies.logger.extend('watchAuthState')

  function endAtLogIn(error: unknown) {
    actions.setLoggedOutUser()
    actions.setError(handleException(explainAuthError(error), undefined, logger))
  }

  async function signIn(account: User) {
    const { uid } = account
    logger.debug('User authenticated', { userUid: uid })
    // The stored token is kept only for the same seller. If u1 returns after a restart, it serves
    // until a new one comes; if u2 follows u1, the session starts with an empty token.
    writeLocalSession(getLocalUserId() === uid ? getLocalToken() : '', uid, countryCode)
    try {
      await loadDataClients()
    } catch (error) {
      // Whoever is told of the account listens to its documents. The log-in fetches the client again.
      if (isCurrentAccount(app.auth, account)) endAtLogIn(error)
      return
    }
    try {
      const token = await adoptIdToken(app.auth, account, countryCode)
      // Without a token the seller has signed out or changed during the fetch, and this sign-in
      // has nothing more to do.
      if (!token) return
      actions.setUserToken({ token, userID: uid })
      logger.info('Firebase user token refreshed', { userUid: uid })
    } catch (error) {
      if (!isCurrentAccount(app.auth, account)) return
      logger.warn('Error getting user token id', { err: String(error), userID: uid })
      // Offline the seller stays signed in: the first request that gets through fetches a token.
      if (!isFirebaseUnreachable(error)) endAtLogIn(error)
    }
    // Only now, so that no signed-in screen sends its first requests without the token.
    const remembered = recallProfile(storage, uid)
    // A remembered profile opens the signed-in screens before the documents arrive. The key
    // request is not awaited and needs no catch, since its handler puts failures into the store.
    if (remembered) {
      actions.resumeSession(toSessionUser(account, remembered))
      // The first search needs them, so they travel while the signed-in screens are drawn.
      fetchServiceKeysHandler(dependencies)
    }
    onAccount(account)
  }

  function signOut() {
    // The caller hears first, while the local session still names the seller.
    onAccount(null)
    writeLocalSession('', '', countryCode)
    actions.setLoggedOutUser()
  }

  return onAuthStateChanged(app.auth, (account) => (account ? signIn(account) : signOut()))
}

/**
 * Keeps the token fresh after the sign-in. Call the returned function to end both the listening
 * and the renewal.
 */
export function watchTokenChange(dependencies: UserAPIDependencies, countryCode: CountryCode): Unsubscribe {
  const { actions, app } = dependencies
  const logger = dependencies.logger.extend('watchTokenChange')

  // Lets the local session ask for a token when it needs one. With nobody signed in the answer is
  // null.
  setTokenRenewal(
    async () => app.auth.currentUser && adoptIdToken(app.auth, app.auth.currentUser, countryCode),
  )

  const stopListening = onIdTokenChanged(app.auth, async (account) => {
    // Sign-outs are handled in `watchAuthState`.
    if (!account) return
    try {
      const token = await adoptIdToken(app.auth, account, countryCode)
      if (!token) return
      logger.debug('user token refreshed')
      actions.setUserToken({ token, userID: account.uid })
    } catch (error) {
      // Neither case is reported as an exception, and the session keeps the token it has.
      if (isFirebaseUnreachable(error) || textFieldOf(error, 'code') === 'auth/user-token-expired') return
      handleException(error, undefined, logger)
    }
  })

  return () => {
    stopListening()
    setTokenRenewal(undefined)
  }
}
