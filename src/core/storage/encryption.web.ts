import type { Configuration } from 'react-native-mmkv'

/** A browser has no key chain to keep a key in, so its stores are not encrypted. */
export function getEncryption(): Omit<Configuration, 'id'> {
  return {}
}
