/*
 * Sends requests straight to the function routes, without a network, as one seller of the EU. Four
 * small functions take the place of the real ones, so that a row of the table shows how a result,
 * an empty result or a refusal is answered.
 */
import { temporaryBackend } from '../../temporaryBackend.testing'
import { RpcError } from '../RpcError'
import { functionRoutes } from './functionRoutes'

const { backend, newSeller } = temporaryBackend()
const routes = functionRoutes(backend, {
  echo: (data, { region }) => ({ data, region }),
  nothing: () => {},
  refuse: () => Promise.reject(new RpcError('NOT_FOUND', 'No such item')),
  broken: () => 'reached',
})
const seller = newSeller('eu')
// If the fault did not take effect, `broken` would answer 200 with "reached".
backend.faults.add(seller.uid, { function: 'broken', effect: 'fail', status: 503 })

// The last row calls a function that exists, but at the location of the other region.
test.each([
  ['europe-west1/echo', 200, { result: { data: 1, region: 'eu' } }],
  ['europe-west1/nothing', 200, { result: null }],
  ['europe-west1/refuse', 404, { error: { status: 'NOT_FOUND', message: 'No such item' } }],
  ['europe-west1/broken', 503, { error: { status: 'UNAVAILABLE' } }],
  ['us-central1/echo', 401, { error: { status: 'UNAUTHENTICATED' } }],
])('a seller of the EU who calls %s gets %i', async (path, status, body) => {
  const response = await routes.request(`/tralix-local/${path}`, {
    method: 'POST',
    headers: seller.headers,
    body: '{"data":1}',
  })
  // The body may hold more than the row names, such as a message beside the status.
  expect([response.status, await response.json()]).toMatchObject([status, body])
})
