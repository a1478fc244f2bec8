import type { CountryCode } from '#/core/settings/regions'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { useUserState } from './userContexts'

/** The seller's country; until the profile is there, the one chosen in the log-in form. */
export function useCountryCode(): CountryCode {
  const [storedCountry] = useCountryStore()
  return useUserState().user?.countryCode || storedCountry
}
