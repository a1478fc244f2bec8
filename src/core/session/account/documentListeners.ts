/*
 * Listens to the seller's profile and settings documents and copies each snapshot into the user
 * store. The profile is also remembered in storage, from where `watchAuthState` resumes the next
 * session. Both listeners take the data clients without waiting, so `loadDataClients` must have
 * finished; `watchAuthState` sees to that before it hands out the account.
 */
import type { User } from 'firebase/auth'
import type { Unsubscribe } from 'firebase/firestore'
import { handleException } from '#/core/errors/handleException'
import { getDataClients } from '#/core/firebase/loadDataClients'
import type { UserSettings } from '../UserData'
import { isCurrentAccount } from './idToken'
import { forgetProfile, recallProfile, rememberProfile } from './rememberedProfile'
import type { UserAPIDependencies } from './UserAPIDependencies'
import { getUserDataRef, subscribeUserSettingsRef, toSessionUser } from './userDocuments'

/** Brings stored settings into their present form. The rules belong to the marketplaces. */
export type UpgradeSettings = (settings: UserSettings) => UserSettings

/**
 * Runs until the returned function is called. Each change of the document arrives as a new
 * snapshot, not only the first reading.
 */
export function watchUserData(dependencies: UserAPIDependencies, account: User): Unsubscribe {
  const { actions, app, storage } = dependencies
  const logger = dependencies.logger.extend('watchUserData')
  const { uid } = account

  logger.info('User logged in. Listening to snapshot', { userUid: uid })
  return getDataClients().onSnapshot(
    getUserDataRef(dependencies, uid),
    (snapshot) => {
      // A snapshot can still arrive after a change of account, and would put one seller's profile
      // into the session of another.
      if (!isCurrentAccount(app.auth, account)) return
      const profile = snapshot.data()
      if (profile) logger.info('User data found', { userUid: uid })
      else logger.info('Snapshot not available yet. Using temporary info', { userId: uid })
      logger.info('Got user data', { userId: uid })

      if (profile) {
        rememberProfile(storage, uid, profile)
        actions.setLoadedUser(toSessionUser(account, profile))
      } else {
        // Offline, the client reports every document that it has not seen as missing.
        if (!snapshot.metadata.fromCache) forgetProfile(storage)
        // Offline, the remembered profile fills the gap. If the server itself says that there is
        // none, it has just been forgotten, and the user is built from the account.
        actions.setLoggedInUser(toSessionUser(account, recallProfile(storage, uid)))
      }
    },
    (error) => {
      // Signing out makes the database refuse every open listener.
      if (!isCurrentAccount(app.auth, account)) return
      // Picked one by one, because an error's message and stack are not enumerable and would be
      // lost in JSON.
      const { message, stack, code, name } = error
      logger.warn('userData onSnapshot error', { message, stack, code, name })
      actions.setError(handleException(error, undefined, logger))
    },
  )
}

/**
 * Without `upgrade` the settings reach the store as they are stored.
 */
export function watchUserSettings(
  dependencies: UserAPIDependencies,
  account: User,
  upgrade?: UpgradeSettings,
): Unsubscribe {
  const { actions, app } = dependencies
  const logger = dependencies.logger.extend('watchUserSettings')

  logger.debug('Listening to user settings', { userUid: account.uid })
  return getDataClients().onSnapshot(
    subscribeUserSettingsRef(dependencies, account.uid),
    (snapshot) => {
      const stored = snapshot.data()
      // Only the copy for the store is upgraded; nothing is written back here. `upgrade` therefore
      // meets the same old settings at each snapshot, and must also accept those already in the
      // present form.
      const settings = stored && upgrade ? upgrade(stored) : stored
      if (settings) logger.debug('User settings data found', settings)
      else logger.debug('User settings data not found', { exists: false })
      // If there is no document, `settings` is undefined.
      actions.setUserSettings({ settings })
    },
    (error) => {
      // Errors that come after the account has changed, as at a sign-out, are dropped.
      if (isCurrentAccount(app.auth, account)) actions.setError(handleException(error, undefined, logger))
    },
  )
}
