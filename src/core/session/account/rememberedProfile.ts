// The document client keeps nothing over a restart. This copy gives a seller who starts offline their
// name and country, and shows that the profile exists. A log-out clears it.
import type { KeyValueStore } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import type { UserData } from '../UserData'

export function rememberProfile(storage: KeyValueStore, uid: string, profile: UserData): void {
  storage.set(DEFAULT_STORAGE_KEYS.PROFILE, JSON.stringify({ [uid]: profile }))
}

export function recallProfile(storage: KeyValueStore, uid: string): UserData | undefined {
  return JSON.parse(storage.getString(DEFAULT_STORAGE_KEYS.PROFILE) ?? '{}')[uid]
}
