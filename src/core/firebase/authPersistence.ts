import { getReactNativePersistence, type Persistence, type ReactNativeAsyncStorage } from 'firebase/auth'
import { getStorage } from '#/core/storage/getStorage'
import { toStateStorage } from '#/core/storage/toStateStorage'

// The function exists in the package's phone build only, which its published types leave out.
declare module 'firebase/auth' {
  function getReactNativePersistence(storage: ReactNativeAsyncStorage): Persistence
}

export function getAuthPersistence(): Persistence {
  const storage = toStateStorage(getStorage('account'))
  return getReactNativePersistence({
    getItem: async (key) => storage.getItem(key),
    setItem: async (key, value) => storage.setItem(key, value),
    removeItem: async (key) => storage.removeItem(key),
  })
}
