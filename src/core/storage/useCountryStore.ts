import { useMemo } from 'react'
import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import type { CountryCode } from '#/core/settings/regions'
import { getStorage } from './getStorage'
import { DEFAULT_STORAGE_KEYS } from './storageKeys'
import { toStateStorage } from './toStateStorage'

const useStore = create(
  persist<{ code: CountryCode }>(() => ({ code: 'US' }), {
    name: DEFAULT_STORAGE_KEYS.COUNTRY,
    storage: createJSONStorage(() => toStateStorage(getStorage('region'))),
  }),
)

/** Writes it even when nothing changes here: another tab of the browser may have stored its own. */
export function setStoredCountry(code: CountryCode) {
  useStore.setState({ code })
}

/** The country chosen in the log-in form: it decides the region before anybody is signed in. */
export function useCountryStore() {
  const code = useStore((state) => state.code)
  return useMemo(() => [code, setStoredCountry] as const, [code])
}
