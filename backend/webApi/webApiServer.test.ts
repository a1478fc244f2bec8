/*
 * Tests what the web API does around an endpoint: reading the query, finding the seller by the
 * token and applying faults. The server gets a single endpoint group, whose echo returns the
 * seller and query it was handed, so the middleware's work shows in the answer. All tests share
 * one backend and make their own sellers on it.
 */
import { temporaryBackend } from '../temporaryBackend.testing'
import { webApiServer } from './webApiServer'

const { backend, newSeller } = temporaryBackend()
const api = webApiServer(backend, [
  (api) => api.all('/api/item/:id/echo', (c) => c.json({ seller: c.var.seller, query: c.var.query })),
])
const ECHO = '/api/item/1/echo'

afterEach(() => jest.restoreAllMocks())

test('an endpoint gets the seller and the query with its lists and records', async () => {
  const { uid, headers } = newSeller('eu')
  // Decoded, the first two entries are `ids[1]=b` and `ids[0]=a`: the index decides the order, so
  // the list is a, b. The `%26` must stay part of the text and not begin a new entry.
  const query = 'ids%5B1%5D=b&ids%5B0%5D=a&page[size]=5&one[0]=x&text=a%26b'

  expect(await (await api.request(`${ECHO}/?${query}`, { headers })).json()).toEqual({
    seller: { uid, region: 'eu' },
    query: { ids: ['a', 'b'], page: { size: '5' }, one: ['x'], text: 'a&b' },
  })
})

test('a token that is missing, forged, expired or of a deleted account is refused', async () => {
  const [seller, victim, deleted] = [newSeller(), newSeller(), newSeller()]
  backend.accounts.delete(deleted.uid)
  // The forged token joins the victim's payload to a signature made for the seller's, so the two
  // do not fit.
  const [header, , signature] = seller.headers.Authorization.split('.')
  const forged = [header, victim.headers.Authorization.split('.')[1], signature].join('.')
  // Only the next reading of the clock lies 3,601 seconds back, one second over an hour. The token
  // is thus issued in the past, while the requests below run in the present.
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - 3_601_000)
  const expired = `Bearer ${backend.accounts.issueIdToken(seller)}`

  for (const Authorization of ['', forged, expired, deleted.headers.Authorization]) {
    const response = await api.request(ECHO, { headers: { Authorization } })
    expect(await response.json()).toMatchObject({ tralixError: { httpCode: 401, allowRetry: false } })
  }
})

test("a fault meets only its own seller's requests of its kind, as often as it was asked to", async () => {
  const [seller, other] = [newSeller(), newSeller()]
  backend.faults.add(seller.uid, {
    path: '/api/item/*/echo',
    method: 'PUT',
    effect: 'fail',
    status: 503,
    times: 2,
  })

  const statuses = []
  for (const [{ headers }, method] of [
    [other, 'PUT'],
    [seller, 'GET'],
    [seller, 'PUT'],
    [seller, 'PUT'],
    [seller, 'PUT'],
  ] as const) {
    statuses.push((await api.request(ECHO, { headers, method })).status)
  }
  // The other seller's PUT and the seller's GET use up none of the two failures, so the first two
  // matching PUTs get 503 and the third gets through.
  expect(statuses).toEqual([200, 200, 503, 503, 200])
})
