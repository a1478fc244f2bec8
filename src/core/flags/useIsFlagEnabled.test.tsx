/*
 * Follows one seller through an outage of the flag service and its recovery, then binds another.
 * The real providers and the shared flag client run on fake time, and just the posting function is
 * mocked. Since the client is a module-wide instance, the steps build on each other: the clock,
 * the answers and the bound user carry over from one to the next.
 */
import { act, renderHook } from '@testing-library/react-native'
import {
  GlobalPropertiesProvider,
  useRegisterGlobalProperties,
} from '#/core/analytics/GlobalPropertiesProvider'
import { ProductAnalyticsProvider } from '#/core/analytics/ProductAnalyticsProvider'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { postToService } from '#/core/services/postToService'
import { UserProvider } from '#/core/session/UserProvider'
import { getInitialState } from '#/core/session/userState'
import { outsideServices } from '#/core/settings/outsideServices'
import { FeatureFlagProvider } from './FeatureFlagProvider'
import { FEATURES_FLAGS } from './featureFlags'
import { getInstance } from './flagClient'
import { useFlagsReady } from './useFlagsReady'
import { useIsFlagEnabled } from './useIsFlagEnabled'

jest.useFakeTimers()
jest.mock('#/core/services/postToService')
// With no address the client counts as ready at once and asks nothing, so the outage could not be
// played.
outsideServices.flags.address = 'https://flags.test'
outsideServices.analytics.address = 'https://analytics.test'

const OFFERS = FEATURES_FLAGS.MOB_SEND_OFFERS
const user = { uid: 'u1', crossEnvUserId: 'x1' }

test('the app goes on without the flag service, and its hooks and events follow once it answers', async () => {
  const events: { properties?: object }[] = []
  let enabled: Record<string, string[]> | undefined
  // Both services post through the same function, so the mock tells them apart by the service it
  // is given. Flag requests fail until enabled is set.
  jest.mocked(postToService).mockImplementation(async (service, body) => {
    if (service === outsideServices.analytics) events.push(...JSON.parse(body).records)
    else if (!enabled) throw new Error('offline')
    return { ok: true, status: 200, json: async () => ({ enabled }) } as Response
  })
  const { result } = await renderHook(
    () => ({
      isReady: useFlagsReady(),
      offers: useIsFlagEnabled('MOB_SEND_OFFERS'),
      forced: useIsFlagEnabled('MULTI_QUANTITY_ITEMS'),
      track: useProductAnalytics().track,
      register: useRegisterGlobalProperties(),
    }),
    {
      wrapper: ({ children }) => (
        <GlobalPropertiesProvider>
          <ProductAnalyticsProvider>
            <UserProvider noEffects initialState={{ ...getInitialState(), status: 'loaded', user }}>
              <FeatureFlagProvider>{children}</FeatureFlagProvider>
            </UserProvider>
          </ProductAnalyticsProvider>
        </GlobalPropertiesProvider>
      ),
    },
  )
  // The async variant also lets promises settle between timers, which the client's fetch and wait
  // need, and act applies the renders that follow.
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  expect(result.current.isReady).toBe(false)

  // The wait for x1 runs out at 5000 ms. Offers stays off for want of an answer, while the forced
  // flag is on through the white list.
  await pass(5000)
  expect(result.current).toMatchObject({ isReady: true, offers: false, forced: true })
  result.current.track('Item Saved', { source: 'form' })
  // A later screen shares the wait that has already ended, so it is ready without any further time
  // passing.
  const nextScreen = await renderHook(useFlagsReady)
  expect(nextScreen.result.current).toBe(true)

  // The refresh timer started at mount, so its tick at 60,000 ms falls within this pass, which
  // runs from 5,000 to 65,000. The two ids get different answers to show that each is looked up by
  // itself.
  enabled = { x1: [OFFERS], u1: [] }
  await pass(60_000)
  expect(result.current.offers).toBe(true)
  expect(getInstance().isFeatureEnabled(OFFERS, 'u1')).toBe(false)
  result.current.register({ source: 'global', plan: 'pro' })
  result.current.track('Item Saved', { source: 'form' })

  await pass(1000)
  // The first event was tracked before the flags were known and carries none. In the second, the
  // event's own source wins over the registered one.
  expect(events.map(({ properties }) => properties)).toEqual([
    { source: 'form' },
    { source: 'form', plan: 'pro', flags: [OFFERS] },
  ])

  // A new id discards the ended wait, and the answers hold nothing for x2. A fresh wait of 5000 ms
  // begins, so after 4000 the hook is still false.
  getInstance().setUser({ id: 'x2' })
  const nextSeller = await renderHook(useFlagsReady)
  await pass(4000)
  expect(nextSeller.result.current).toBe(false)
})
