import CookieManager from '@preeternal/react-native-cookie-manager'
import { Logger } from '#/core/context/Logger'
import { cookieJar } from '#/core/cookies/cookieJar'
import { extractCookies } from '#/core/cookies/cookieText'
import { recordLogs } from '#/core/logging/recordLogs.testing'
import { updateLocalToken } from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'
import { persistentCookiesFactory } from './persistentCookiesFactory'
import { claimDeviceCookies, clearSellerCookies } from './sellerCookies'

const logs = recordLogs()
const addressOf = (marketplaceID: string) => `https://${marketplaceID}.example`

const storeOf = (marketplaceID: string, userId?: string) =>
  persistentCookiesFactory({
    logger: Logger(),
    marketplaceID,
    userId,
    urls: { cookiesDomainUrl: addressOf(marketplaceID), cookiesDomainRegExp: '' },
    validateCookies: (cookies) => extractCookies(cookies, ['jwt']),
  })
const poshmark = storeOf('poshmark')
const mercari = storeOf('mercari')

const signIn = (userId: string) => updateLocalToken('token', userId, 'us', 'US')
const siteSets = (marketplaceID: string, name: string, value: string) =>
  cookieJar.set(addressOf(marketplaceID), { name, value })

beforeEach(async () => {
  getStorage('connection').clearAll()
  signIn('ana')
  await claimDeviceCookies('ana', Logger())
})

test('gives a finished log-in, then prefers its stored copy unless refreshed, and logs no value', async () => {
  await siteSets('poshmark', 'visitor', '1')
  expect(await poshmark.getCookies()).toBeUndefined()

  await siteSets('poshmark', 'jwt', 'first-secret')
  expect(await poshmark.getCookies()).toBe('visitor=1; jwt=first-secret')

  poshmark.persist('jwt=first-secret')
  await siteSets('poshmark', 'jwt', 'second-secret')
  expect(await poshmark.getCookies()).toBe('jwt=first-secret')
  expect(await poshmark.getCookies(true)).toBe('visitor=1; jwt=second-secret')
  expect(JSON.stringify(logs)).toContain('jwt')
  expect(JSON.stringify(logs)).not.toContain('secret')
})

test('clearing one marketplace leaves the seller logged in to the others', async () => {
  await siteSets('poshmark', 'jwt', 'p')
  await siteSets('mercari', 'jwt', 'm')
  poshmark.persist('jwt=p')

  await poshmark.clearCookies()

  expect(await poshmark.getCookies()).toBeUndefined()
  expect(await mercari.getCookies(true)).toBe('jwt=m')
})

test('clearing leaves no copy in the store from which iOS fills the next web view', async () => {
  const shared = { iosCookieStore: 'foundation' } as const
  await CookieManager.set(addressOf('poshmark'), { name: 'jwt', value: 'p' }, shared)

  await poshmark.clearCookies()

  expect(await CookieManager.get(addressOf('poshmark'), shared)).toEqual({})
})

test('the next seller gets neither the stored nor the device cookies, and the first keeps hers', async () => {
  const anasFlow = storeOf('mercari', 'ana')
  await siteSets('poshmark', 'jwt', 'ana')
  poshmark.persist('jwt=ana')

  signIn('ben')
  anasFlow.persist('jwt=late')

  expect(await poshmark.getCookies()).toBeUndefined()
  expect(await mercari.getCookies()).toBeUndefined()
  signIn('ana')
  expect(await poshmark.getCookies()).toBe('jwt=ana')
})

test('a deleted account takes its sessions along, and nobody else’s', async () => {
  signIn('anabel')
  poshmark.persist('jwt=anabel')
  signIn('ana')
  poshmark.persist('jwt=ana')
  await siteSets('poshmark', 'jwt', 'ana')

  await clearSellerCookies('ana', Logger())

  expect(await cookieJar.get(addressOf('poshmark'), '')).toEqual({})
  expect(await poshmark.getCookies()).toBeUndefined()
  signIn('anabel')
  expect(await poshmark.getCookies()).toBe('jwt=anabel')
})
