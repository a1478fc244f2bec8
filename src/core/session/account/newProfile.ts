// The account is made before its profile, and a sign-up can end between the two. So the names are kept on the
// device, even over a log-out, until the profile is written: if need be at a later start or log-in.
import type { User } from 'firebase/auth'
import type { DocumentReference } from 'firebase/firestore'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import { retryWithBackOff } from '#/core/http/retryWithBackOff'
import type { CountryCode } from '#/core/settings/regions'
import { getStorage } from '#/core/storage/getStorage'
import type { UserData } from '../UserData'
import { prepareNewUserData } from './prepareNewUserData'
import type { UserAPIDependencies } from './UserAPIDependencies'
import { getUserDataRef } from './userDocuments'

// Without a profile the account is of no use, and its e-mail address is taken.
const WRITE_RETRIES = 2
const NAMES_KEY = 'enteredNames'

const storage = () => getStorage('account')

type Names = Pick<UserData, 'firstName' | 'lastName'>

/** They take the place of those of an earlier sign-up. */
export function keepEnteredNames(email: string, { firstName, lastName }: Names): void {
  // The accounts service keeps every address in lower case.
  storage().set(NAMES_KEY, JSON.stringify({ [email.toLowerCase()]: { firstName, lastName } }))
}

export function forgetEnteredNames(): void {
  storage().remove(NAMES_KEY)
}

export async function writeNewProfile(
  dependencies: Pick<UserAPIDependencies, 'app'>,
  { uid, email, metadata }: User,
  countryCode: CountryCode,
  write: (reference: DocumentReference<UserData>, profile: UserData) => Promise<unknown>,
): Promise<void> {
  const names: Names | undefined = JSON.parse(storage().getString(NAMES_KEY) ?? '{}')[email ?? '']
  const profile = prepareNewUserData(
    { firstName: '', lastName: '', ...names, email: email ?? undefined, countryCode },
    {},
    {},
    new Date(metadata.creationTime ?? Date.now()),
  )
  await retryWithBackOff(() => awaitWrite(write(getUserDataRef(dependencies, uid), profile)), WRITE_RETRIES)
  forgetEnteredNames()
}
