/*
 * Checks that `adoptIdToken` looks at the current account again after its wait.
 */
import type { Auth, User } from 'firebase/auth'
import { getLocalToken } from '../localSession'
import { adoptIdToken } from './idToken'

test('a token that arrives after the sign-out is dropped', async () => {
  const account = { uid: 'u1', getIdToken: async () => 'late' } as User
  const auth: { currentUser: User | null } = { currentUser: account }

  // Not awaited yet: the call stands still at `getIdToken`, so the sign-out below comes before its
  // check.
  const adoption = adoptIdToken(auth as Auth, account, 'US')
  auth.currentUser = null

  expect(await adoption).toBeUndefined()
  expect(getLocalToken()).toBe('')
})
