// The document client keeps nothing over a restart. With this copy the app starts before the profile has
// been read, or without a network. A log-out clears it.
import type { KeyValueStore } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import type { UserData } from '../UserData'

export function rememberProfile(storage: KeyValueStore, uid: string, profile: UserData): void {
  storage.set(DEFAULT_STORAGE_KEYS.PROFILE, JSON.stringify({ [uid]: profile }))
}

export function forgetProfile(storage: KeyValueStore): void {
  storage.remove(DEFAULT_STORAGE_KEYS.PROFILE)
}

export function remembersProfile(storage: KeyValueStore): boolean {
  return storage.getString(DEFAULT_STORAGE_KEYS.PROFILE) !== undefined
}

export function recallProfile(storage: KeyValueStore, uid: string): UserData | undefined {
  return JSON.parse(storage.getString(DEFAULT_STORAGE_KEYS.PROFILE) ?? '{}')[uid]
}
