import type { KeyValueStore } from './getStorage'

/** A store in the shape that zustand's `createJSONStorage` asks for. */
export function toStateStorage(store: KeyValueStore) {
  return {
    getItem: (key: string) => store.getString(key) ?? null,
    setItem: (key: string, value: string) => store.set(key, value),
    removeItem: (key: string) => void store.remove(key),
  }
}
