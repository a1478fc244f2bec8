/*
 * Creates a seller through the test controls and signs in to Firebase for the seller's region. The
 * app's session then adopts the ID token. `startApp` is imported first, so the app's start-up has
 * run before a client is asked for.
 */
import './startApp'
import { signInWithEmailAndPassword } from 'firebase/auth'
import { getRegionalApp } from '#/core/firebase/regionalApp'
import { adoptIdToken } from '#/core/session/account/idToken'
import { setStoredCountry } from '#/core/storage/useCountryStore'
import type { Registration } from '../../../backend/registerSeller'
import { controls, type TestSeller } from '../../support/controls'

/** A fresh seller in the app's own clients: from here on `APIClient()` and `getRegionalApp(seller.region)` are theirs. */
export async function signInNewSeller(given?: Partial<Registration>): Promise<TestSeller> {
  const seller = await controls.createSeller(given)
  const { auth } = getRegionalApp(seller.region)
  // The country is stored before the sign-in, and the same code goes along with the token.
  setStoredCountry(seller.countryCode)
  const { user } = await signInWithEmailAndPassword(auth, seller.email, seller.password)
  await adoptIdToken(auth, user, seller.countryCode)
  return seller
}
