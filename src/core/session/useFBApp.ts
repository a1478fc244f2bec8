import { useMemo } from 'react'
import { getRegionalApp, type RegionalApp } from '#/core/firebase/regionalApp'
import { getRegionIDFromCountryCode } from '#/core/settings/regions'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { useUserState } from './userContexts'

/** The accounts, documents and functions of the seller's region. */
export function useFBApp(): RegionalApp {
  const [storedCountry] = useCountryStore()
  const ownCountry = useUserState().user?.countryCode

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the profile must not move running listeners to another region
  return useMemo(() => {
    const ownRegion = ownCountry && getRegionIDFromCountryCode(ownCountry)
    return getRegionalApp(ownRegion ?? getRegionIDFromCountryCode(storedCountry))
  }, [storedCountry])
}
