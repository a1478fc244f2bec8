/*
 * Locates, reads and writes the two documents of an account, its profile and its settings. Reads
 * of the profile and writes of the settings go to whoever is signed in at that moment, while
 * updateUserData takes the uid from its caller. Writes pass through awaitWrite, and toSessionUser
 * joins a profile with its account for the user store.
 */
import type { User } from 'firebase/auth'
import type { DocumentReference } from 'firebase/firestore'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import { getDataClients } from '#/core/firebase/loadDataClients'
import type { SessionUser, UserData, UserSettings } from '../UserData'
import type { UserAPIDependencies } from './UserAPIDependencies'

export function getUserDataRef({ app }: Pick<UserAPIDependencies, 'app'>, uid: string) {
  return getDataClients().doc(app.firestore, 'users', uid) as DocumentReference<UserData>
}

/**
 * This builds the reference users/{uid}/meta/settings and does not subscribe to it.
 */
export function subscribeUserSettingsRef({ app }: UserAPIDependencies, uid: string) {
  return getDataClients().doc(
    app.firestore,
    'users',
    uid,
    'meta',
    'settings',
  ) as DocumentReference<UserSettings>
}

function requireUid({ app }: UserAPIDependencies): string {
  const uid = app.auth.currentUser?.uid
  if (!uid) throw new Error('user not authenticated')
  return uid
}

export async function getUserData(dependencies: UserAPIDependencies): Promise<UserData | undefined> {
  const snapshot = await getDataClients().getDoc(getUserDataRef(dependencies, requireUid(dependencies)))
  // The result is undefined when the document does not exist, which useProfileCheck tells apart
  // from a failed read.
  return snapshot.data()
}

/** Replaces the given fields of an existing profile. */
export async function updateUserData(
  dependencies: UserAPIDependencies,
  uid: string,
  { uid: _notStored, ...fields }: Partial<SessionUser>,
): Promise<void> {
  // Unlike a merging setDoc, updateDoc is refused when the document is missing, so this cannot
  // create a profile by accident.
  await awaitWrite(getDataClients().updateDoc(getUserDataRef(dependencies, uid), fields))
  dependencies.logger.extend('updateUserData').info('User data updated')
}

export async function updateUserSettings(
  dependencies: UserAPIDependencies,
  settings: UserSettings,
): Promise<void> {
  const reference = subscribeUserSettingsRef(dependencies, requireUid(dependencies))
  await awaitWrite(getDataClients().setDoc(reference, settings, { merge: true }))
}

/** What the account knows holds over the profile. */
export function toSessionUser({ email, uid, metadata }: User, profile?: UserData): SessionUser {
  // The spread has to come first, so that the keys below it win. A creation time of 'Thu, 01 Jan
  // 1970 00:00:05 GMT' gives 5000, whatever the profile says.
  return {
    ...profile,
    email: email ?? profile?.email,
    uid,
    createdAt: metadata.creationTime ? Date.parse(metadata.creationTime) : profile?.createdAt,
  }
}
