import type { User } from 'firebase/auth'
import { useEffect, useLayoutEffect, useState } from 'react'
import { useCountryStore } from '#/core/storage/useCountryStore'
import type { UserAPI } from '../account/UserAPI'

/** Follows the sign-in state and the ID token, and gives the current account. */
export function useAuthStateEffect(api: UserAPI): User | null {
  const [storedCountry] = useCountryStore()
  const [account, setAccount] = useState<User | null>(null)

  // Before the first paint: when nobody is remembered, the answer comes so soon that the spinner need not show.
  useLayoutEffect(() => api.watchAuthState(storedCountry, setAccount), [api, storedCountry])
  useEffect(() => api.watchTokenChange(storedCountry), [api, storedCountry])

  return account
}
