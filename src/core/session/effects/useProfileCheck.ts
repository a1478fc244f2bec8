import type { User } from 'firebase/auth'
import { useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { handleException } from '#/core/errors/handleException'
import type { UserAPI } from '../account/UserAPI'
import { toSessionUser } from '../account/userDocuments'
import { useUserActions, useUserState } from '../userContexts'

const CHECK_INTERVAL_MS = 120_000
const NOT_FOUND = 'User not found on firestore but authenticated'

/** Reads a profile that stays incomplete, and ends the session of an account whose profile never arrives. */
export function useProfileCheck(api: UserAPI, account: User | null): void {
  const state = useUserState()
  const actions = useUserActions()

  useEffect(() => {
    if (!account || (state.status === 'loaded' && state.user?.customerID)) return
    const logger = Logger().extend('userContextEffects')
    const holdsProfile = state.status === 'loaded' || state.user?.firstName !== undefined
    let isCancelled = false

    const endSession = (error: unknown) => {
      logger.info(NOT_FOUND, { userUid: account.uid, email: account.email })
      actions.setLoggedOutUser()
      actions.setError(handleException(error, undefined, logger))
    }

    const timer = setInterval(async () => {
      logger.info('attempt to get user data before throwing error')
      try {
        const profile = await api.getUserData()
        if (isCancelled) return
        if (!profile) endSession(new Error(NOT_FOUND))
        // A loaded profile is kept current by its listener, and stays loaded.
        else if (state.status !== 'loaded') actions.setLoggedInUser(toSessionUser(account, profile))
      } catch (error) {
        // Being offline for a moment must not cost a seller the session and their unsaved edits.
        if (!isCancelled && !holdsProfile) endSession(error)
      }
    }, CHECK_INTERVAL_MS)

    return () => {
      isCancelled = true
      clearInterval(timer)
    }
  }, [account, actions, api, state])
}
