/*
 * Runs a whole registration against mocked accounts and documents clients, on a fake clock. Each
 * case lists one setDoc outcome per attempt, then compares the number of attempts, the last error
 * given to the store and the new-user mark.
 */
import { setDoc } from 'firebase/firestore'
import { Logger } from '#/core/context/Logger'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { registerHandler } from './registerHandler'
import type { UserAPIDependencies } from './UserAPIDependencies'

jest.useFakeTimers()
jest.mock('firebase/firestore', () => ({ doc: jest.fn(), setDoc: jest.fn() }))
jest.mock('firebase/auth', () => ({
  createUserWithEmailAndPassword: async () => ({
    user: { uid: 'u1', metadata: {}, getIdToken: async () => 'T' },
  }),
}))

const written = async () => {}
const refused = () => Promise.reject(new Error('Unavailable'))
/**
 * It never settles, so a further attempt comes only when the wait for this one is given up.
 */
const hanging = () => new Promise<void>(() => {})

test.each([
  ['is tried again when it is refused or hangs', [refused, hanging, written], undefined],
  ['fails in the end with the network message', [hanging, hanging, hanging], errorMessagesDict.networkError],
])('the write of a new profile %s', async (_, writes, message) => {
  jest.mocked(setDoc).mockReset()
  for (const write of writes) jest.mocked(setDoc).mockImplementationOnce(write)
  const setError = jest.fn()
  const dependencies = {
    actions: { setLoading() {}, setError },
    app: { auth: {} },
    logger: Logger(),
    productAnalytics: { track() {} },
    storage: getDefaultStorage(),
  } as unknown as UserAPIDependencies

  const seller = { firstName: 'Ada', lastName: 'Byron', email: 'a@b.co', password: 'secret' }
  const registering = registerHandler(dependencies, { ...seller, countryCode: 'US' })
  // The clock must move before the registration is awaited, or a hanging write would block the
  // test.
  await jest.runAllTimersAsync()
  await registering

  expect(setDoc).toHaveBeenCalledTimes(writes.length)
  // Without a call of setError, lastCall is undefined and so is the message, which stands for
  // success here.
  expect(setError.mock.lastCall?.[0].message).toBe(message)
  expect(getDefaultStorage().getBoolean(DEFAULT_STORAGE_KEYS.NEW_USER)).toBe(message ? undefined : true)
})
