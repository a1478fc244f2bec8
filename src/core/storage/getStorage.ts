import { createMMKV, type MMKV } from 'react-native-mmkv'
import { getEncryption } from './encryption'

export type KeyValueStore = Pick<
  MMKV,
  'getString' | 'getBoolean' | 'getAllKeys' | 'set' | 'remove' | 'clearAll'
>

/**
 * Logging out clears "tralix" alone. "account" is where the auth client remembers the seller,
 * "cookies" is the browser build's cookie jar.
 */
type StoreId = 'tralix' | 'region' | 'connection' | 'account' | 'cookies' | 'attempts' | 'offers'

const stores: Partial<Record<StoreId, KeyValueStore>> = {}

export function getStorage(id: StoreId): KeyValueStore {
  stores[id] ??= createMMKV({ id: `st-${id}`, ...getEncryption() })
  return stores[id]
}

export function getDefaultStorage(): KeyValueStore {
  return getStorage('tralix')
}
