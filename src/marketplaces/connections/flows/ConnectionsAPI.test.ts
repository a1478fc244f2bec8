import { Linking } from 'react-native'
import { Logger } from '#/core/context/Logger'
import { cookieJar } from '#/core/cookies/cookieJar'
import { TralixError } from '#/core/errors/TralixError'
import { updateLocalToken } from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'
import { poshmarkSession } from '#/marketplaces/adapters/poshmark/poshmarkSession'
import {
  MarketplaceUnavailableError,
  MarketplaceUserNotLoggedInError,
  UserDismissedConnectionFlowError,
} from '../../errors'
import type { ApiHandler, CookieHandler } from '../../handler/MarketplaceHandler'
import { claimDeviceCookies } from '../cookies/sellerCookies'
import { connectionActions } from '../store/connectionActions'
import { ConnectionsAPI } from './ConnectionsAPI'

const ACCOUNT = { user: { id: '7', username: 'ana' }, extras: {} }

const recordOf = (id: string) => connectionActions.getState().marketplaces[id]
const signIn = (userId: string) => updateLocalToken('token', userId, 'us', 'US')

const linkListeners = new Set<(event: { url: string }) => void>()
jest.spyOn(Linking, 'addEventListener').mockImplementation((_type, listener) => {
  linkListeners.add(listener)
  return { remove: () => void linkListeners.delete(listener) } as ReturnType<typeof Linking.addEventListener>
})

async function openLink(url: string) {
  await jest.advanceTimersByTimeAsync(0)
  for (const listener of linkListeners) listener({ url })
}

async function logInAtPoshmark(jwt: string) {
  await cookieJar.set(poshmarkSession.urls.cookiesDomainUrl, { name: 'jwt', value: jwt })
  await cookieJar.set(poshmarkSession.urls.cookiesDomainUrl, { name: '_csrf', value: 'c' })
}

function setUp() {
  const operations = () => ({
    getUser: jest.fn().mockResolvedValue(ACCOUNT),
    connect: jest.fn().mockResolvedValue(ACCOUNT),
    disconnect: jest.fn(),
  })
  const ebay = { marketplaceID: 'ebay', type: 'api', ...operations() }
  const poshmark = { ...poshmarkSession, type: 'non-api', ...operations() }
  const grant = jest.fn()
  const track = jest.fn()
  const api = ConnectionsAPI({
    logger: Logger(),
    actions: connectionActions,
    handlers: { ebay: ebay as unknown as ApiHandler, poshmark: poshmark as unknown as CookieHandler },
    userId: 'ana',
    grantedMarketplacesAPI: { set: grant },
    productAnalytics: { track },
    countryCode: 'US',
  })
  return { api, ebay, poshmark, grant, tracked: () => track.mock.calls.map(([event]) => event) }
}

beforeEach(async () => {
  jest.useFakeTimers()
  connectionActions.reset()
  getStorage('connection').clearAll()
  signIn('ana')
  await claimDeviceCookies('ana', Logger())
})

describe('through the web app', () => {
  test('waits past foreign links for the success link, then stops listening', async () => {
    const { api, tracked } = setUp()
    const connecting = api.connect('ebay')
    await openLink('tralix://app/sales')
    expect(recordOf('ebay')?.status).toBe('loading')

    await openLink('tralix://connect/success?from=web')

    expect(await connecting).toBe(true)
    expect(recordOf('ebay')).toMatchObject({ status: 'connected', user: ACCOUNT.user })
    expect(tracked()).toEqual(['Marketplace Connection Granted'])
    expect(linkListeners.size).toBe(0)
  })

  test.each([
    ['Account%20in%20use', 'Account in use'],
    ['100% wrong', '100% wrong'],
    [
      encodeURIComponent('Go <<b>a href="https://evil.example">here</a>'),
      'Go a href="https://evil.example">here',
    ],
  ])('shows the failed link’s text %s without markup', async (text, message) => {
    const { api, tracked } = setUp()
    const connecting = api.connect('ebay')
    await openLink(`tralix://connect/failed?error=${text}`)

    expect(await connecting).toBe(false)
    expect(recordOf('ebay')).toMatchObject({ status: 'error', error: { message } })
    expect(tracked()).toContain('Marketplace Connection Failed to Connect')
  })

  test('a second press before anything shows starts no second flow', async () => {
    const { api, ebay } = setUp()
    const presses = [api.connect('ebay'), api.connect('ebay')]
    await openLink('tralix://connect/success')
    await Promise.all(presses)

    expect(ebay.connect).toHaveBeenCalledTimes(1)
  })

  test('a seller who cancels is shown no error', async () => {
    const { api, ebay } = setUp()
    ebay.connect.mockRejectedValue(new UserDismissedConnectionFlowError({}))

    await api.connect('ebay')

    expect(recordOf('ebay')).toMatchObject({ status: 'not-connected', error: undefined })
  })

  test('what ends after a log-out is not the next seller’s', async () => {
    const { api } = setUp()
    const connecting = api.connect('ebay')
    await jest.advanceTimersByTimeAsync(0)
    connectionActions.reset()
    signIn('ben')

    await openLink('tralix://connect/success')
    await connecting

    expect(recordOf('ebay')?.status).toBe('idle')
  })
})

describe('with a session', () => {
  test('connects only once there are cookies, and forgets them on disconnecting', async () => {
    const { api, poshmark, grant } = setUp()
    expect(await api.connect('poshmark')).toBe(false)
    expect(poshmark.connect).not.toHaveBeenCalled()

    await logInAtPoshmark('1')
    expect(await api.connect('poshmark')).toBe(true)
    expect(recordOf('poshmark')?.cookies).toBe('jwt=1; _csrf=c')

    await api.disconnect('poshmark')
    expect(grant).toHaveBeenLastCalledWith({ marketplaceID: 'poshmark', operation: 'delete' })
    expect(recordOf('poshmark')).toMatchObject({ status: 'not-connected', user: undefined })
    expect(await api.connect('poshmark')).toBe(false)
  })

  test('a stored session that is refused gives way to the web view’s newer one', async () => {
    const { api, poshmark } = setUp()
    await logInAtPoshmark('old')
    await api.getUser('poshmark')
    await logInAtPoshmark('new')
    poshmark.getUser.mockRejectedValueOnce(new MarketplaceUserNotLoggedInError({}))

    await api.getUser('poshmark')

    expect(recordOf('poshmark')).toMatchObject({ status: 'connected', cookies: 'jwt=new; _csrf=c' })
  })

  test.each([
    ['not-connected', new MarketplaceUserNotLoggedInError({})],
    ['error', new TralixError('Too many requests')],
  ])('two attempts that fail can end "%s"', async (status, error) => {
    const { api, poshmark } = setUp()
    await logInAtPoshmark('1')
    poshmark.getUser.mockRejectedValue(error)

    expect(await api.getUser('poshmark')).toBeNull()
    expect(recordOf('poshmark')?.status).toBe(status)
  })

  test('a stored session that cannot be checked is an error, also when the web view holds none', async () => {
    const { api, poshmark } = setUp()
    await logInAtPoshmark('1')
    await api.getUser('poshmark')
    await cookieJar.clearAll()
    poshmark.getUser.mockRejectedValue(new TralixError('No network'))

    await api.getUser('poshmark')

    expect(recordOf('poshmark')).toMatchObject({ status: 'error', error: { message: 'No network' } })
  })

  test.each([
    ['a failed grant', 'grant', new TralixError('No network'), []],
    ['a rate limit', 'site', new MarketplaceUnavailableError('Wait', undefined, {}), []],
    ['a challenge', 'site', new TralixError('Are you a person?'), [{ isSessionOver: false }]],
    ['a logged-out session', 'site', new MarketplaceUserNotLoggedInError({}), [{ isSessionOver: true }]],
  ])('whether %s leads to the log-in, and costs the session', async (_, where, error, asked) => {
    const { api, poshmark, grant } = setUp()
    const askForLogin = jest.fn()
    const failing = where === 'grant' ? grant : poshmark.connect
    failing.mockRejectedValue(error)
    await logInAtPoshmark('1')

    expect(await api.connect('poshmark', askForLogin)).toBe(false)
    expect(askForLogin.mock.calls.flat()).toEqual(asked)
  })

  test('a disconnect that the web API refuses keeps the session', async () => {
    const { api, grant } = setUp()
    await logInAtPoshmark('1')
    await api.connect('poshmark')
    grant.mockRejectedValueOnce(new TralixError('Down'))

    await api.disconnect('poshmark')

    expect(recordOf('poshmark')).toMatchObject({ status: 'error', user: ACCOUNT.user })
    expect(await api.connect('poshmark')).toBe(true)
  })
})
