/*
 * Tests what the sites have in common: how a host recognises a session, how a site's own pages and
 * switches join the shared ones, and how listings and photos are kept. Each site keeps its real
 * log-in and addresses but gets the same probe for its calls, pages and switches. Requests go
 * directly into the server, with the site named by the host in the address. The tests share one
 * backend, so each works with sellers and listings of its own.
 */
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { mapValues } from 'es-toolkit'
import { Hono } from 'hono'
import { html } from 'hono/html'
import { temporaryBackend } from '../temporaryBackend.testing'
import { uploadSignature } from './frame/findSession'
import { addToSharedPage, scriptJson } from './frame/pageData'
import { receivePhoto } from './frame/receivePhoto'
import type { Site } from './frame/Site'
import { cookieText } from './frame/SiteAccounts'
import type { SiteEnv } from './frame/SiteCalls'
import type { SiteName } from './frame/SiteName'
import { SITES } from './sites'
import { sitesServer } from './sitesServer'

const { backend } = temporaryBackend()
const { siteAccounts, siteListings } = backend

/** Stands in for the calls, pages and switches of every site. */
const probe: Partial<Site> = {
  // `/me` accepts every method, because a credential may come in a header, in the query or in a
  // posted form. `/form` echoes what it was sent, which shows that no switch answered first.
  calls: () =>
    new Hono<SiteEnv>()
      .all('/me', (c) => c.text(c.var.session?.account.username ?? 'nobody'))
      .get('/where', (c) => c.json([c.var.site.name, c.env.host.store]))
      .post('/form', async (c) => c.json(await c.req.parseBody()))
      .put('/bytes/:id', async (c) =>
        c.body(null, (await receivePhoto(siteListings, await c.req.blob(), c.req.param('id'))) ? 200 : 400),
      ),
  // `addToSharedPage` gets `next`, so the shared front page is still rendered and the script with
  // the user's name is added to it.
  pages: () =>
    new Hono<SiteEnv>().get('/', (c, next) =>
      addToSharedPage(c, next, html`<script>${scriptJson(c.var.session?.account.username ?? null)}</script>`),
    ),
  switches: {
    rateLimit: { label: 'Throttled', answer: () => Response.json({ errors: ['THROTTLED'] }) },
    outdated: { label: 'Outdated category', request: 'doc=create', answer: () => Response.json('outdated') },
  },
}

/**
 * The probe is spread last, so it replaces the real calls, pages and switches, while the rest of
 * each site stays as it is in `SITES`.
 */
const server = sitesServer(
  backend,
  mapValues(SITES, (site) => ({ ...site, ...probe })),
)

/**
 * The host in the address picks the site, since the server reads it from the request's URL.
 */
const ask = async (address: string, init?: RequestInit) => server.request(`http://${address}`, init)
const textOf = async (address: string, init?: RequestInit) => (await ask(address, init)).text()
/**
 * Opens the account if need be and starts a session directly, without the log-in form.
 */
const logIn = (site: SiteName, name: string) => siteAccounts.logIn(siteAccounts.open(site, name))

test('each host knows a session only by the credential that it asks for', async () => {
  const [depop, vestiaire, grailed] = [
    logIn('depop', 'ana'),
    logIn('vestiaire', 'ana'),
    logIn('grailed', 'ana'),
  ]
  const bearer = { authorization: `Bearer ${depop.cookies.access_token}` }
  const signedForm = new FormData()
  signedForm.set('signature', uploadSignature(grailed))

  // Each row holds an address, a request and the user expected. The API host of Depop takes the
  // bearer token but not the cookie, and its page host does not take the bearer token. Media hosts
  // take a signature from the query or the form; one with a guessed end, or one made for Grailed
  // and sent to Depop, gives nobody.
  const cases: [string, RequestInit, string][] = [
    ['depop-api.localhost/me', { headers: bearer }, 'ana'],
    ['depop-api.localhost/me', { headers: { cookie: cookieText(depop) } }, 'nobody'],
    ['depop.localhost/me', { headers: bearer }, 'nobody'],
    [
      'vestiaire-api.localhost/me',
      { headers: { __session: `${vestiaire.cookies.EZBO_SESSION_vdclive}` } },
      'ana',
    ],
    ['grailed-media.localhost/me', { method: 'POST', body: signedForm }, 'ana'],
    [`depop-media.localhost/me?signature=${uploadSignature(depop)}`, {}, 'ana'],
    [`depop-media.localhost/me?signature=${depop.account.id}.guessed`, {}, 'nobody'],
    [`depop-media.localhost/me?signature=${uploadSignature(grailed)}`, {}, 'nobody'],
  ]
  // The address is part of both sides, so a failure tells which row it was.
  for (const [address, init, who] of cases)
    expect([address, await textOf(address, init)]).toEqual([address, who])
})

// The first label of the host is the store's name and may equal a site's name. The site must
// therefore come from the rest of the host, here `shopify-shops`.
test('a store that is called after a marketplace is still on Shopify', async () => {
  expect(await textOf('etsy.shopify-shops.localhost/where')).toBe('["Shopify","etsy"]')
})

test('an own page adds to the shared one and meets the switches, which stay within reach', async () => {
  // The name holds a closing script tag on purpose: unescaped, it would end the script of the page
  // early.
  const session = logIn('depop', 'ben</script>')
  const init = { headers: { cookie: cookieText(session) } }
  expect(await textOf('depop.localhost/', init)).toMatch(
    /<h1>Sellers<.*<script>"ben\\u003c\/script>"<\/script>/s,
  )

  // The page at `/` passes the gate and meets the challenge. `/_sellers` is mounted before the
  // gate and stays open, so the switch can be turned off again.
  siteAccounts.setRefusals(session.account, [{ kind: 'challenge' }])
  expect((await ask('depop.localhost/', init)).status).toBe(403)
  expect((await ask('depop.localhost/_sellers', init)).status).toBe(200)
})

test("a site's own switch is set from its page, and answers only the requests that it is about", async () => {
  const cookie = cookieText(logIn('facebook', 'cat'))
  // Posts a form as the site's own page would, with the session's cookie and the site's origin.
  const post = (page: string, form: Record<string, string>) =>
    textOf(`facebook.localhost${page}`, {
      method: 'POST',
      headers: { cookie, origin: 'http://facebook.localhost' },
      body: new URLSearchParams(form),
    })
  expect(await textOf('facebook.localhost/_sellers/cat')).toContain('Outdated category')

  await post('/_sellers/cat', { outdated: 'on' })

  // The switch is about `doc=create`, which is just what this form's body reads. The next form,
  // `doc=delete`, does not match and reaches the probe, which echoes it.
  expect(await post('/form', { doc: 'create' })).toBe('"outdated"')
  expect(await post('/form', { doc: 'delete' })).toBe('{"doc":"delete"}')
})

test('a shared refusal in own words comes inside a 200, also to a call that only names the account', async () => {
  const { id } = siteAccounts.open('depop', 'dee')
  const switchOn = (kind: string) =>
    ask('127.0.0.1/accounts/depop/dee/refusals', { method: 'PUT', body: JSON.stringify([{ kind }]) })
  // The kind is misspelt on purpose: an unknown kind must be refused with 400, not be stored
  // without effect.
  expect((await switchOn('rateLimt')).status).toBe(400)
  await switchOn('rateLimit')

  // The header names the account but proves nothing, as no log-in took place. The refusal is found
  // all the same, and the probe's `rateLimit` answer replaces the shared one, hence the status
  // 200.
  const answer = await ask('depop-api.localhost/me', { headers: { 'depop-userid': id } })

  expect([answer.status, await answer.text()]).toEqual([200, '{"errors":["THROTTLED"]}'])
})

test('listings with the same title get slugs of their own, and are found by slug and by number', async () => {
  const account = siteAccounts.open('depop', 'eve')
  for (const id of ['1', '2']) siteListings.create(account, id, { title: 'Café Coat & Hat', status: 'live' })

  // The slug joins the seller's name and the title without accents and signs: "Café Coat & Hat" of
  // eve gives `eve-cafe-coat-hat`, and the second listing gets `-2` at its end.
  expect(siteListings.find('depop', '1')?.slug).toBe('eve-cafe-coat-hat')
  expect(siteListings.withSlug('depop', 'eve-cafe-coat-hat-2')?.id).toBe('2')
  // The slash at the end is deliberate: the sites' servers match a path with or without it.
  expect((await ask('depop.localhost/products/eve-cafe-coat-hat-2/')).status).toBe(200)
})

test('a listing in review has no page until it is approved, and a sold one says so', async () => {
  siteListings.create(siteAccounts.open('vestiaire', 'fay'), '7', { title: 'Bag', status: 'inReview' })
  expect((await ask('vestiaire.localhost/7.shtml')).status).toBe(404)
  // The listing has no page yet, but the seller's page offers the form that approves it.
  expect(await textOf('vestiaire.localhost/_sellers/fay')).toContain('action="/_approvals/7"')

  await ask('vestiaire.localhost/_approvals/7', {
    method: 'POST',
    headers: { origin: 'http://vestiaire.localhost' },
  })
  expect((await ask('vestiaire.localhost/7.shtml')).status).toBe(200)

  // Set through the tools' address, which takes JSON, so the status is a string with its own
  // quotes. A sold listing keeps its page, unlike one in review.
  await ask('127.0.0.1/accounts/vestiaire/fay/listings/7/status', { method: 'PUT', body: '"sold"' })
  expect(await textOf('vestiaire.localhost/7.shtml')).toContain('This item has been sold.')
})

test('a photo sent as raw bytes is kept under the identifier told before, and an error page is not', async () => {
  const photo = readFileSync(path.join(__dirname, '../demo/photos/bag.jpg'))
  // Both uploads claim to be a JPEG, so the differing answers can come only from their content.
  const put = (id: string, body: BodyInit) =>
    ask(`depop-media.localhost/bytes/${id}`, {
      method: 'PUT',
      headers: { 'content-type': 'image/jpeg' },
      body,
    })

  expect([(await put('p1', photo)).status, (await put('p2', '<html>')).status]).toEqual([200, 400])
  // The photo went to the media host and is read back from the page host, byte for byte the same.
  expect(photo.equals(await (await ask('depop.localhost/_photos/p1')).bytes())).toBe(true)
})
