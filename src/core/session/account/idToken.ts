import type { Auth, User } from 'firebase/auth'
import { type CountryCode, getRegionIDFromCountryCode } from '#/core/settings/regions'
import { updateLocalToken } from '../localSession'

export function writeLocalSession(token: string, uid: string, countryCode: CountryCode): void {
  updateLocalToken(token, uid, getRegionIDFromCountryCode(countryCode), countryCode)
}

export function isCurrentAccount(auth: Auth, account: User | null): boolean {
  return auth.currentUser?.uid === account?.uid
}

/** Puts the account's ID token into the local session, unless the seller has signed out while it was fetched. */
export async function adoptIdToken(
  auth: Auth,
  account: User,
  countryCode: CountryCode,
): Promise<string | undefined> {
  const token = await account.getIdToken()
  if (!isCurrentAccount(auth, account)) return undefined
  writeLocalSession(token, account.uid, countryCode)
  return token
}
