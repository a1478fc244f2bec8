/*
 * Tests the path of a request through the server: the log-in form, the session, the refusals and
 * the listing page. Only the calls of the sites are replaced, by one that tells who is logged in,
 * so log-in and pages are the real ones. The tests share a backend and keep apart by using
 * different sellers.
 */
import { mapValues } from 'es-toolkit'
import { Hono } from 'hono'
import { temporaryBackend } from '../temporaryBackend.testing'
import type { SiteCalls, SiteEnv } from './frame/SiteCalls'
import { SITES } from './sites'
import { sitesServer } from './sitesServer'

const { backend } = temporaryBackend()
const { siteAccounts, siteListings } = backend

const whoAmI: SiteCalls = () =>
  new Hono<SiteEnv>().all('/me', (c) => c.text(c.var.session?.account.username ?? 'nobody'))
const server = sitesServer(
  backend,
  mapValues(SITES, (site) => ({ ...site, calls: whoAmI })),
)

const POSHMARK = 'http://poshmark.localhost'

/**
 * Goes through the real form and turns the answer's `Set-Cookie` lines into one `Cookie` header:
 * of each line the part before the first semicolon stays. An answer that sets no cookie gives an
 * empty text, which is how a refused log-in shows.
 */
async function logIn(username: string, password = 'secret') {
  const body = new URLSearchParams({ username, password })
  const response = await server.request(`${POSHMARK}/_login`, { method: 'POST', body })
  return response.headers
    .getSetCookie()
    .map((line) => line.split(';')[0])
    .join('; ')
}

const askMe = (cookie: string, { method = 'GET', origin = POSHMARK } = {}) =>
  server.request(`${origin}/me`, { method, headers: { cookie } })

test('a log-in makes a session on that site alone, and a refused password makes none', async () => {
  // The mail address leads to the account `ana`: the part before the @, in lower case.
  const cookies = await logIn('Ana@example.org')

  expect(cookies).toMatch(/^jwt=\w+; _csrf=\w+$/)
  expect(await (await askMe(cookies)).text()).toBe('ana')
  // The Poshmark cookie is renamed for the call to Mercari, so that it is the value, and not just
  // the name, that is put to the test there.
  const elsewhere = await askMe(cookies.replace('jwt', '_mwus'), { origin: 'http://mercari.localhost' })
  expect(await elsewhere.text()).toBe('nobody')
  expect(await logIn('ana', 'wrong')).toBe('')
})

test('a refusal meets only its account, its requests, and as often as asked', async () => {
  const [ben, cat] = [await logIn('ben'), await logIn('cat')]
  siteAccounts.setRefusals(siteAccounts.open('poshmark', 'ben'), [
    { kind: 'rateLimit', request: 'POST /me', times: 1 },
  ])

  const post = { method: 'POST' }
  // The requests run one after another, in this order. Cat has no refusal, and Ben's GET does not
  // match `POST /me`; his first POST gets the 429, which uses up `times: 1`, so his second passes.
  const answers = [await askMe(cat, post), await askMe(ben), await askMe(ben, post), await askMe(ben, post)]

  expect(answers.map(({ status }) => status)).toEqual([200, 200, 429, 200])
})

test('an expired session stays dead when the seller logs in again', async () => {
  const old = await logIn('dee')
  // Opening the account by its name again reaches the same account that logged in above.
  siteAccounts.setRefusals(siteAccounts.open('poshmark', 'dee'), [{ kind: 'expiredSession' }])
  expect(await (await askMe(old)).text()).toBe('nobody')

  const fresh = await logIn('dee')

  expect(await (await askMe(fresh)).text()).toBe('dee')
  // The new log-in must not revive the old cookie, so it is asked last.
  expect(await (await askMe(old)).text()).toBe('nobody')
})

test('a listing has a page only while it is live, and its texts cannot add markup', async () => {
  // No status is given, and a listing starts without a page.
  const draft = siteListings.create(siteAccounts.open('ebay', 'eve'), '12', { title: 'Coat <b>' })
  const openPage = () => server.request('http://ebay-uk.localhost/itm/12/')
  expect((await openPage()).status).toBe(404)

  const live = siteListings.update(draft, { status: 'live' })
  expect(await (await openPage()).text()).toContain('<h1>Coat &lt;b&gt;</h1>')

  // Takes up the listing that the last `update` returned, not the first draft.
  siteListings.update(live, { status: 'delisted' })
  expect((await openPage()).status).toBe(404)
})
