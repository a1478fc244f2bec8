/*
 * Renders the session hooks inside the app's providers and follows a seller through start-up,
 * log-out, log-in, token expiry and failing service keys. A seller is signed in before the
 * providers are rendered, so the session starts with someone to remember. State arrives
 * asynchronously through result.current, which is why the tests wait with until before acting on
 * it or comparing it. The last two tests use SignedInProviders instead of the full AppProviders.
 */
import './support/startApp'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { AppProviders } from '#/app/AppProviders'
import { APIClient } from '#/core/context/APIClient'
import { useESClient } from '#/core/http/HTTPClientContext'
import { getLocalToken, getLocalUserId, updateLocalToken } from '#/core/session/localSession'
import { useMQEducationalModal } from '#/core/session/useMQEducationalModal'
import { useUserState } from '#/core/session/userContexts'
import { useUserAPI } from '#/core/session/useUserAPI'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { useCountryStore } from '#/core/storage/useCountryStore'
import { controls } from '../support/controls'
import { SignedInProviders } from './support/SignedInProviders'
import { signInNewSeller } from './support/signInNewSeller'

const SERVICE_KEYS = '/api/rest/v1/user/service-keys'

// The pauses between attempts are not what is tested here.
jest.mock('es-toolkit/function/retry', () => {
  // Jest hoists this mock above the imports, so the real retry has to be fetched inside the
  // factory. The caller's options are spread first: the number of attempts stays as given and only
  // the delay becomes 0.
  const { retry } = jest.requireActual('es-toolkit/function/retry')
  return { retry: (attempt: unknown, options: object) => retry(attempt, { ...options, delay: 0 }) }
})

const until = (expectation: () => unknown) => waitFor(expectation, { timeout: 20_000 })

async function openSession() {
  const { result } = await renderHook(
    () => ({ state: useUserState(), api: useUserAPI(), storedCountry: useCountryStore()[0] }),
    { wrapper: AppProviders },
  )
  // Waiting here means that later writes meet a session that has finished loading, so they test
  // updates and not start-up.
  await until(() => expect(result.current?.state.status).toBe('loaded'))
  return result
}

test('a remembered seller gets a live profile, their settings in the present form and service keys', async () => {
  const seller = await signInNewSeller({ countryCode: 'UK' })
  const profile = `users/${seller.uid}`
  // Puts the shop's name in front of the host, the older way to write the admin address. The
  // session must present it as a /store/loom/ path instead.
  const adminStoreUrl = `${marketplaceOrigins['shopify-shops'].replace('://', '://loom.')}/admin`
  await controls.setDocument(seller, `${profile}/meta/settings`, { shopify: { adminStoreUrl } })
  // Makes the profile document disagree with the account about the email; the session is expected
  // to show the account's.
  await controls.mergeDocument(seller, profile, { email: 'former@tralix.test' })

  const session = await openSession()
  // Written after the session has loaded, so the new name can only appear if the profile is being
  // listened to.
  await controls.mergeDocument(seller, profile, { firstName: 'Zoë' })

  await until(() =>
    expect(session.current.state).toMatchObject({
      user: { uid: seller.uid, firstName: 'Zoë', email: seller.email },
      settings: { shopify: { adminStoreUrl: `${marketplaceOrigins['shopify-admin']}/store/loom/` } },
      authKeys: { status: 'loaded' },
    }),
  )
})

test('logging out forgets the seller and keeps the country; the same seller can log in again', async () => {
  const seller = await signInNewSeller({ countryCode: 'UK' })
  const session = await openSession()
  // A value unrelated to the session, stored so that the empty key list below proves that logging
  // out clears more than its own keys.
  getDefaultStorage().set('inAppReviewDone', true)

  await act(() => session.current.api.logOut())

  await until(() => expect(session.current.state.status).toBe('loggedOut'))
  expect(getDefaultStorage().getAllKeys()).toEqual([])
  expect(getLocalToken()).toBe('')
  expect(session.current.storedCountry).toBe('UK')
  // The request must still reach the server and be turned down there, which shows that no usable
  // token was left to send.
  await expect(APIClient().get(SERVICE_KEYS)).rejects.toMatchObject({ response: { status: 401 } })

  // The second time the account is still signed in, so only the log-in itself can restart the listeners.
  for (let round = 0; round < 2; round++) {
    await act(() => session.current.api.logIn(seller))
    await until(() =>
      expect(session.current.state).toMatchObject({ status: 'loaded', user: { firstName: 'Robin' } }),
    )
  }
})

test('a request that leaves after the token has run out carries a new one', async () => {
  await signInNewSeller()
  const session = await openSession()
  // As after a night in a pocket, in which no timer ran.
  Object.assign(Object(session.current.api.currentUser).stsTokenManager, { expirationTime: 1 })
  // The locally kept token is spoiled as well, so the 200 below is only possible if the client
  // fetches a new token before sending.
  updateLocalToken('run out', getLocalUserId(), 'us', 'US')

  await expect(APIClient().get(SERVICE_KEYS)).resolves.toMatchObject({ status: 200 })
})

test('service keys are tried four times, and again when the app becomes active', async () => {
  const seller = await signInNewSeller()
  // The fault covers exactly the four attempts of the first round. It is then used up, so the
  // round started by the app becoming active can succeed.
  await controls.addFault(seller, { path: SERVICE_KEYS, effect: 'fail', status: 503, times: 4 })
  // Set up before rendering, so that it records the listeners which the providers add; mockClear
  // drops the calls recorded earlier.
  const appStateListeners = jest.spyOn(AppState, 'addEventListener').mockClear()
  const { result } = await renderHook(() => ({ keys: useUserState().authKeys, es: useESClient() }), {
    wrapper: SignedInProviders,
  })

  await until(() => expect(result.current?.keys.status).toBe('error'))
  expect(await controls.requests(seller, SERVICE_KEYS)).toHaveLength(4)
  // The search client depends on the service keys, so there is none until they have loaded.
  expect(result.current.es).toBeUndefined()

  await act(() => {
    // Each recorded call holds an event name and a listener. Calling the listeners directly stands
    // for the app coming to the foreground.
    for (const [, listener] of appStateListeners.mock.calls) listener('active')
  })
  await until(() => expect(result.current.es?.defaults.headers.Authorization).toMatch(/^ApiKey \w+$/))
})

test('the multi-quantity explainer is remembered for its seller alone', async () => {
  const openExplainer = async () => {
    const view = await renderHook(() => ({ ...useMQEducationalModal(), api: useUserAPI() }), {
      wrapper: SignedInProviders,
    })
    await until(() => expect(view.result.current?.state).toBe('loaded'))
    return view
  }
  await signInNewSeller()
  const first = await openExplainer()
  await act(() => first.result.current.setSeen())
  // Loads the state again after it was set, so that the value has to come through a refresh.
  await act(() => first.result.current.refresh())
  expect(first.result.current.data.is_seen).toBe(true)
  // The first seller is logged out and the view unmounted before the next one signs in, so the old
  // view cannot follow the new session.
  await act(() => first.result.current.api.logOut())
  await first.unmount()

  await signInNewSeller()
  expect((await openExplainer()).result.current.data.is_seen).toBe(false)
})
