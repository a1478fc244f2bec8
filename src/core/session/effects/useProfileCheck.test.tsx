/*
 * Lets two check intervals pass for a given start state and compares the status, the first name
 * and the number of reads at the end. The cases differ in whether the store already holds a
 * profile, and in whether the read gives one, gives nothing or fails.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { User } from 'firebase/auth'
import type { UserAPI } from '../account/UserAPI'
import type { SessionUser } from '../UserData'
import { UserProvider } from '../UserProvider'
import { useUserState } from '../userContexts'
import { getInitialState, type UserStatus } from '../userState'
import { useProfileCheck } from './useProfileCheck'

jest.useFakeTimers()

const account = { uid: 'u1', email: 'a@b.co', metadata: {} } as User
const bare = { uid: 'u1', email: 'a@b.co' }
const profile = { ...bare, firstName: 'Ada', lastName: 'Byron' }
const offline = () => Promise.reject(new Error('The client is offline'))

// The columns are the title, the start status, the user in the store, the read, the end status and
// the expected reads.
test.each<[string, UserStatus, SessionUser, () => Promise<unknown>, UserStatus, number]>([
  ['a complete profile is left alone', 'loaded', { ...profile, customerID: 'c1' }, offline, 'loaded', 0],
  ['a loaded profile without a customer stays loaded', 'loaded', profile, async () => profile, 'loaded', 2],
  ['a held profile outlasts failed reads', 'loaded', profile, offline, 'loaded', 2],
  ['so does one that an earlier check read', 'loggedIn', profile, offline, 'loggedIn', 2],
  ['a profile that the listener missed is taken', 'loggedIn', bare, async () => profile, 'loggedIn', 2],
  ['a profile that cannot be read ends the session', 'loggedIn', bare, offline, 'error', 2],
  ['so does one that does not exist', 'loggedIn', bare, async () => undefined, 'error', 2],
])('%s', async (_, status, user, read, endStatus, reads) => {
  const getUserData = jest.fn(read)
  // The hook's effect depends on the api, so it is made once out here. A new object per render
  // would restart the interval each time.
  const api = { getUserData } as unknown as UserAPI
  const { result } = await renderHook(
    () => {
      useProfileCheck(api, account)
      return useUserState()
    },
    {
      wrapper: (props) => (
        <UserProvider noEffects initialState={{ ...getInitialState(), status, user }} {...props} />
      ),
    },
  )

  // The account stays set after a session has ended in 'error', so the check goes on and those
  // cases also count two reads.
  for (let check = 0; check < 2; check++) await act(() => jest.advanceTimersByTimeAsync(120_000))

  expect(result.current.status).toBe(endStatus)
  // Ending a session empties the user before the error is set.
  expect(result.current.user?.firstName).toBe(endStatus === 'error' ? undefined : 'Ada')
  expect(getUserData).toHaveBeenCalledTimes(reads)
})
