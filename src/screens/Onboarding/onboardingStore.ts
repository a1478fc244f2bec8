import { createJSONStorage, persist } from 'zustand/middleware'
import { createStore } from 'zustand/vanilla'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { toStateStorage } from '#/core/storage/toStateStorage'

const NOT_BEGUN = {
  /** The seller has left the connection step. */
  onboarding: false,
  /** An import was chosen and its items are not yet found. */
  importing: false,
  /** An item was started from the welcome screen. */
  item_form: false,
}

export const onboardingStore = createStore(
  persist(() => NOT_BEGUN, {
    name: DEFAULT_STORAGE_KEYS.ONBOARDING_STATE,
    storage: createJSONStorage(() => toStateStorage(getDefaultStorage())),
  }),
)

export function resetOnboarding(): void {
  onboardingStore.setState(NOT_BEGUN)
  onboardingStore.persist.clearStorage()
}

export function isFirstRun(): boolean {
  return getDefaultStorage().getBoolean(DEFAULT_STORAGE_KEYS.NEW_USER) === true
}

export function endFirstRun(): void {
  getDefaultStorage().remove(DEFAULT_STORAGE_KEYS.NEW_USER)
  resetOnboarding()
}
