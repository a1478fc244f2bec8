import { reload, type User } from 'firebase/auth'
import type { Unsubscribe } from 'firebase/firestore'
import { useEffect } from 'react'
import { handleException } from '#/core/errors/handleException'
import { getDataClients } from '#/core/firebase/loadDataClients'
import type { RegionalApp } from '#/core/firebase/regionalApp'
import type { CountryCode } from '#/core/settings/regions'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { forgetEnteredNames, writeNewProfile } from '../account/newProfile'
import { getUserDataRef } from '../account/userDocuments'
import { useFBApp } from '../useFBApp'

/** Writes the profile of a sign-up that was cut short, if the server's first answer is that there is none. */
export function useUnfinishedSignUp(): void {
  const app = useFBApp()
  const [storedCountry] = useCountryStore()

  useEffect(() => {
    const account = app.auth.currentUser
    return account ? finishSignUp(app, account, storedCountry) : undefined
  }, [app, storedCountry])
}

function finishSignUp(app: RegionalApp, account: User, countryCode: CountryCode): Unsubscribe {
  const { onSnapshot, runTransaction } = getDataClients()

  async function writeMissingProfile() {
    // A deleted account, whose token may still be good for a write, fails here and is signed out.
    await reload(account)
    await writeNewProfile({ app }, account, countryCode, (reference, profile) =>
      runTransaction(
        app.firestore,
        async (transaction) => {
          // Another device may have been faster.
          if (!(await transaction.get(reference)).exists()) transaction.set(reference, profile)
        },
        { maxAttempts: 1 },
      ),
    )
  }

  const stopListening = onSnapshot(
    getUserDataRef({ app }, account.uid),
    // Without this, the server's answer is not reported when the cache has given the same one.
    { includeMetadataChanges: true },
    (snapshot) => {
      const { fromCache, hasPendingWrites } = snapshot.metadata
      // What is pending may be the profile, from a sign-up that is still under way.
      if (fromCache || hasPendingWrites) return
      stopListening()
      if (snapshot.exists()) forgetEnteredNames()
      else writeMissingProfile().catch(handleException)
    },
    // The session's own listener meets the same failure and reports it.
    () => {},
  )
  return stopListening
}
