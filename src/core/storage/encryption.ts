import { getRandomBytes } from 'expo-crypto'
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store'
import type { Configuration } from 'react-native-mmkv'

const KEY_NAME = 'storageEncryptionKey'
const KEY_LENGTH = 32
// 64 characters, so that each is as likely as any other for a random byte.
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_'
// A push message may start the app while the phone is locked.
const KEY_CHAIN = { keychainAccessible: AFTER_FIRST_UNLOCK }

let encryptionKey: string | undefined

function createKey(): string {
  const key = Array.from(getRandomBytes(KEY_LENGTH), (byte) => ALPHABET[byte % ALPHABET.length]).join('')
  setItem(KEY_NAME, key, KEY_CHAIN)
  return key
}

/** Every installation has a key of its own, made at the first start and kept in the key chain. */
export function getEncryption(): Omit<Configuration, 'id'> {
  encryptionKey ??= getItem(KEY_NAME, KEY_CHAIN) ?? createKey()
  return { encryptionKey, encryptionType: 'AES-256' }
}
