/*
 * Creates an account, writes its profile and then hands its ID token to the session. The entered
 * names travel through device storage rather than as arguments: keepEnteredNames stores them and
 * writeNewProfile picks them up by e-mail address. A failure at any awaited step goes to the one
 * catch block, which ends in the user store.
 */
import { createUserWithEmailAndPassword } from 'firebase/auth'
import { textFieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { getDataClients, loadDataClients } from '#/core/firebase/loadDataClients'
import { awaitEnabledFeatures } from '#/core/flags/flagClient'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { setStoredCountry } from '#/core/storage/useCountryStore'
import { buildErrorMetadata } from '../errorMetadata'
import { explainAuthError } from './explainAuthError'
import { adoptIdToken } from './idToken'
import type { Credentials } from './logInHandler'
import { keepEnteredNames, writeNewProfile } from './newProfile'
import type { UserAPIDependencies } from './UserAPIDependencies'

interface Registration extends Credentials {
  firstName: string
  lastName: string
}

/** Never fails: a failure is in the user store, and after a success the listeners move the status on. */
export async function registerHandler(
  dependencies: UserAPIDependencies,
  registration: Registration,
): Promise<void> {
  const { actions, app, productAnalytics, storage } = dependencies
  const logger = dependencies.logger.extend('register')
  const email = registration.email.trim()

  try {
    actions.setLoading()
    logger.info('Creating new user.', { email })
    storage.set(DEFAULT_STORAGE_KEYS.NEW_USER, true)
    // The names must be stored before the account exists. If the app closes right after the
    // creation, they are still there for a later start to finish the profile.
    keepEnteredNames(email, registration)
    // A failed load ends the registration here, before there is an account without a profile.
    await loadDataClients()
    const { user } = await createUserWithEmailAndPassword(app.auth, email, registration.password)
    setStoredCountry(registration.countryCode)
    if (!user.uid) throw new TralixError(errorMessagesDict.user.registration)

    // Not awaited: the profile must not depend on the flag or the analytics service.
    awaitEnabledFeatures().then((flags) => productAnalytics.track('Account Created', { flags }))

    logger.info('Setting user profile.')
    // The write may be repeated after an attempt that did arrive. Merging makes that harmless to
    // fields which others have added to the document meanwhile.
    await writeNewProfile(dependencies, user, registration.countryCode, (reference, profile) =>
      getDataClients().setDoc(reference, profile, { merge: true }),
    )
    logger.info('User created successfully.')
    await adoptIdToken(app.auth, user, registration.countryCode)
  } catch (error) {
    // The mark was set before the account was made, so each failure has to take it back. The
    // entered names stay, as writeNewProfile forgets them just after a finished write.
    storage.remove(DEFAULT_STORAGE_KEYS.NEW_USER)
    logger.info(textFieldOf(error, 'code') ?? 'Registration failed')
    const handled = handleException(explainAuthError(error), undefined, logger)
    productAnalytics.track('Account Creation Failed', {
      error: handled.message,
      ...buildErrorMetadata(handled),
    })
    actions.setError(handled)
  }
}
