/*
 * Tests connecting a marketplace in the steps a seller takes: `connectLink` gets a one-time token
 * and builds the link, `ticketOn` opens it and reads the ticket from the form, and `allow` posts
 * the consent. The web API and the web app share one backend, so a token issued by the first can
 * be redeemed at the second.
 */
import { temporaryBackend } from '../temporaryBackend.testing'
import { webApiServer } from '../webApi/webApiServer'
import { webAppServer } from './webAppServer'

const { backend, newSeller } = temporaryBackend()
const webApp = webAppServer(backend)

async function connectLink(seller: ReturnType<typeof newSeller>, query: Record<string, string> = {}) {
  const issued = await webApiServer(backend).request('/api/user/token', {
    method: 'POST',
    headers: seller.headers,
  })
  const { token } = await issued.json()
  const usual = { pfc: 'US', marketplace: 'etsy', callback: 'tralix://connect', token, userID: seller.uid }
  // `query` is spread last, so a test can replace any usual value.
  return `/connect?${new URLSearchParams({ ...usual, ...query })}`
}

async function ticketOn(link: string) {
  const page = await (await webApp.request(link)).text()
  // Undefined means that the page held no consent form.
  return /name="ticket" value="(\w+)"/.exec(page)?.[1]
}

function allow(ticket = '') {
  const body = new URLSearchParams({ ticket, answer: 'allow', username: 'ana' })
  return webApp.request('/connect', { method: 'POST', body })
}

test('a link and its consent serve once, and connect in the seller’s own region and country', async () => {
  const seller = newSeller('eu')
  const link = await connectLink(seller, { pfc: 'UK' })
  const ticket = await ticketOn(link)

  expect(await (await allow(ticket)).text()).toContain('tralix://connect/success')

  expect(backend.documents.eu.get(`users/${seller.uid}/connections/etsy`)).toMatchObject({
    countryCode: 'GB',
    user: { loginName: 'ana' },
  })
  // The first visit spent the token and the first consent spent the ticket, so neither works
  // again.
  expect(await ticketOn(link)).toBeUndefined()
  expect((await allow(ticket)).status).toBe(401)
})

// The first link fails on its user. The second has a good token but a foreign callback, so it is
// treated as a page link and finds no page.
test.each<Record<string, string>>([{ userID: 'someone-else' }, { callback: 'https://elsewhere.example' }])(
  'asks for no consent with %j',
  async (query) => {
    expect(await ticketOn(await connectLink(newSeller(), query))).toBeUndefined()
  },
)
