import type { User } from 'firebase/auth'
import { useEffect, useState } from 'react'
import { useCountryStore } from '#/core/storage/useCountryStore'
import type { UserAPI } from '../account/UserAPI'

/** Follows the sign-in state and the ID token, and gives the current account. */
export function useAuthStateEffect(api: UserAPI): User | null {
  const [storedCountry] = useCountryStore()
  const [account, setAccount] = useState<User | null>(null)

  useEffect(() => api.watchAuthState(storedCountry, setAccount), [api, storedCountry])
  useEffect(() => api.watchTokenChange(storedCountry), [api, storedCountry])

  return account
}
