/*
 * Checks which requests the relay forwards, judged by the caller's origin and the address asked
 * for. Each row gives both with the expected outcome, and the mocked `requestSite` shows whether a
 * request would have gone out.
 */
import { localAddress } from '#/core/settings/localAddress'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { relay } from './relay'
import { requestSite } from './requestSite'

// The mock keeps the test off the network. Its 302 travels inside the answer's `head`, so the
// relay's own status is still 200.
jest.mock('./requestSite', () => ({
  requestSite: jest.fn(async () => ({ status: 302, headers: {}, body: new Uint8Array() })),
}))

const app = localAddress('app')
const { poshmark } = marketplaceOrigins

// In the last row the URL parser takes all before the "@" as user name and password, so the host
// is example.com.
it.each([
  ['a marketplace for the app', app, `${poshmark}/feed`, true],
  ["a store's own host", app, marketplaceOrigins['shopify-shops'].replace('//', '//ann.'), true],
  ['anything for another page', 'https://example.com', poshmark, false],
  ['anything for a caller without an origin', '', poshmark, false],
  ['another service of this machine', app, localAddress('webApi'), false],
  ["another port of a marketplace's host", app, poshmark.replace(/\d+$/, '22'), false],
  ['a host behind a user name', app, `${poshmark}@example.com`, false],
])('whether it asks %s', async (_, origin, url, isForwarded) => {
  // Clears the counted calls of the row before but keeps the mock's answer.
  jest.clearAllMocks()
  const body = new FormData()
  body.set('head', JSON.stringify({ url, method: 'GET', headers: {} }))
  const response = await relay().request('/', { method: 'POST', headers: { origin }, body })

  expect(response.status).toBe(isForwarded ? 200 : 403)
  expect(requestSite).toHaveBeenCalledTimes(isForwarded ? 1 : 0)
})
