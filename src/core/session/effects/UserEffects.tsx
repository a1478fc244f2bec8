/*
 * Runs the effects of a session and renders nothing. The auth-state effect yields the account,
 * which the document listeners, the profile check, the e-mail sync and the account age then
 * follow. Identification and the service keys take the seller from the user store instead.
 */
import type { User } from 'firebase/auth'
import { useEffect } from 'react'
import { Logger } from '#/core/context/Logger'
import { handleException } from '#/core/errors/handleException'
import { useAppStateChange } from '#/core/hooks/useAppStateChange'
import type { UpgradeSettings } from '../account/documentListeners'
import type { UserAPI } from '../account/UserAPI'
import { updateUserCreatedAtMobile } from '../accountAge'
import { useUserSelectors } from '../userContexts'
import { useUserAPI } from '../useUserAPI'
import { useAuthStateEffect } from './useAuthStateEffect'
import { useIdentification } from './useIdentification'
import { useProfileCheck } from './useProfileCheck'
import { useUserSnapEffect } from './useUserSnapEffect'

/** Keeps the session live. */
export function UserEffects({ upgradeSettings }: { upgradeSettings?: UpgradeSettings }) {
  const api = useUserAPI(Logger().extend('userEffects'))
  const account = useAuthStateEffect(api)

  useUserSnapEffect(api, account, upgradeSettings)
  useProfileCheck(api, account)
  useEmailSync(api, account)
  useServiceKeys(api)
  useEffect(() => updateUserCreatedAtMobile(account?.metadata.creationTime), [account])
  useIdentification()

  return null
}

/**
 * The account's address wins over the one in the profile. Once the profile in the store has the
 * new address, the two are equal and the writing stops.
 */
function useEmailSync(api: UserAPI, account: User | null) {
  const { isUserLoaded, userDetails } = useUserSelectors()
  const { uid, email } = (isUserLoaded() && userDetails()) || {}
  const accountEmail = account?.email

  useEffect(() => {
    // A profile without an address is left as it is.
    if (uid && email && accountEmail && email !== accountEmail) {
      api.updateUserData(uid, { email: accountEmail }).catch(handleException)
    }
  }, [accountEmail, api, email, uid])
}

function useServiceKeys(api: UserAPI) {
  const { isLoggedIn, userAuthKeys, userId } = useUserSelectors()
  const signedInId = isLoggedIn() && userId()
  const { status } = userAuthKeys()

  useEffect(() => {
    // Only 'idle' starts a fetch here. Including 'error' would turn a lasting failure into a loop
    // of requests.
    if (signedInId && status === 'idle') api.fetchServiceKeys()
  }, [api, signedInId, status])

  useAppStateChange((to) => {
    // After a failure, the next try waits until the app comes to the foreground.
    if (to === 'active' && signedInId && status === 'error') api.fetchServiceKeys()
  })
}
