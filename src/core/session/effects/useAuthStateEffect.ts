import type { User } from 'firebase/auth'
import { useEffect, useLayoutEffect, useState } from 'react'
import { useCountryStore } from '#/core/storage/useCountryStore'
import type { UserAPI } from '../account/UserAPI'
import { useUserState } from '../userContexts'

/** Follows the sign-in state and the ID token, and gives the current account. */
export function useAuthStateEffect(api: UserAPI): User | null {
  const [storedCountry] = useCountryStore()
  const [account, setAccount] = useState<User | null>(null)
  const { logInCount } = useUserState()

  // Before the first paint: when nobody is remembered, the answer comes so soon that the spinner need not show.
  useLayoutEffect(() => api.watchAuthState(storedCountry, setAccount), [api, storedCountry])
  useEffect(() => api.watchTokenChange(storedCountry), [api, storedCountry])

  // The accounts client does not report an account anew that it held before the log-in.
  useEffect(() => {
    if (logInCount > 0) setAccount(api.currentUser)
  }, [api, logInCount])

  return account
}
