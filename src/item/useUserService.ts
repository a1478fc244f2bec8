/*
 * Answers the item operations' questions about the signed-in seller from the local session,
 * Firestore and the country code. The user id is read again at each call, while the database and
 * the country code are fixed when the service is made.
 */
import { doc, type Firestore, getDoc } from 'firebase/firestore'
import { getLocalUserId } from '#/core/session/localSession'
import type { UserData } from '#/core/session/UserData'
import { useCountryCode } from '#/core/session/useCountryCode'
import { useFBApp } from '#/core/session/useFBApp'
import { getEbayConnectionFromFirestore } from '#/marketplaces/adapters/ebay/ebayConnection'
import { getConnectionCountryInfo } from '#/marketplaces/countries/getConnectionCountryInfo'

/** What the item operations ask about the signed-in seller. */
export function createUserService(database: Firestore, countryCode: string) {
  return {
    id: async () => getLocalUserId(),

    async marketplaceDefaults(): Promise<UserData['marketplaceDefaults']> {
      try {
        const profile = await getDoc(doc(database, 'users', getLocalUserId()))
        // A missing profile gives an empty object, as a failed read does, so callers cannot tell
        // the two apart. A profile without the field gives undefined.
        return profile.exists() ? profile.data().marketplaceDefaults : {}
      } catch {
        return {}
      }
    },

    getEbayConnection: () => getEbayConnectionFromFirestore(getLocalUserId(), database),

    getDepopCountryInfo: () =>
      getConnectionCountryInfo(
        { userId: getLocalUserId(), getFirestore: () => database },
        { marketplaceId: 'depop' },
      ),

    getCountryCode: () => countryCode,
  }
}

export type UserService = ReturnType<typeof createUserService>

/**
 * Makes a new object on each render, so it should not serve as an effect or memo dependency.
 */
export const useUserService = (): UserService => createUserService(useFBApp().firestore, useCountryCode())
