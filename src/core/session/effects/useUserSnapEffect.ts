import type { User } from 'firebase/auth'
import { useEffect } from 'react'
import type { UpgradeSettings } from '../account/documentListeners'
import type { UserAPI } from '../account/UserAPI'
import { useUserState } from '../userContexts'
import { isSignedIn } from '../userState'

/** Follows the account's profile and settings documents. */
export function useUserSnapEffect(
  api: UserAPI,
  account: User | null,
  upgradeSettings?: UpgradeSettings,
): void {
  const state = useUserState()
  // The store takes settings only for a signed-in seller, so an earlier snapshot would be lost.
  const takesSettings = isSignedIn(state)

  // A listener that failed starts anew with the next log-in.
  useEffect(() => (account ? api.watchUserData(account) : undefined), [account, api, state.logInCount])

  useEffect(
    () => (account && takesSettings ? api.watchUserSettings(account, upgradeSettings) : undefined),
    [account, api, takesSettings, upgradeSettings],
  )
}
