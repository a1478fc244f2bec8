/*
 * Checks the headers and query strings that the API client sends, without a network. The header
 * test depends on its order, since the token, the region and the extra headers are state outside
 * the client that each step changes.
 */
import type { AxiosRequestConfig } from 'axios'
import { updateLocalToken } from '#/core/session/localSession'
import { apiFactory } from './apiFactory'
import { registerExtraHeader } from './extraHeaders'

const api = apiFactory()
// Answers every request with its own config, so a test can read the headers as they stood after
// the interceptors.
api.defaults.adapter = async (config) => ({ config, data: '', headers: {}, status: 200, statusText: 'OK' })

async function sentHeaders(config?: AxiosRequestConfig) {
  const { Accept, ...headers } = (await api.get('/api/items', config)).config.headers.toJSON()
  return headers
}

test('each request carries the token and the region of its moment', async () => {
  registerExtraHeader('x-trx-client-type', 'mobile-app-ios')
  expect(await sentHeaders()).toEqual({ 'x-trx-client-type': 'mobile-app-ios', 'X-Trx-UHS-us': 'true' })

  updateLocalToken('T', 'u1', 'eu', 'UK')
  // The session's token replaces the caller's Authorization, but the caller's client type beats
  // the registered one.
  expect(await sentHeaders({ headers: { Authorization: 'Mine', 'x-trx-client-type': 'mine' } })).toEqual({
    Authorization: 'Bearer T',
    'x-trx-client-type': 'mine',
    'X-Trx-UHS-eu': 'true',
  })

  updateLocalToken('', '', undefined, 'IT')
  // Registering a name without a value takes the header away again.
  registerExtraHeader('x-trx-client-type')
  expect(await sentHeaders()).toEqual({})
})

// Brackets, apostrophes and parentheses are escaped too. Null travels as an empty value, while
// undefined and empty lists or records leave no trace.
test.each([
  [{ ids: ['a', 'b'] }, 'ids%5B0%5D=a&ids%5B1%5D=b'],
  [{ filter: { title: "men's (L)" } }, 'filter%5Btitle%5D=men%27s%20%28L%29'],
  [{ a: null, b: undefined, c: [], d: {}, e: false }, 'a=&e=false'],
  [{ since: new Date(0) }, 'since=1970-01-01T00%3A00%3A00.000Z'],
])('the query %j travels as %s', (params, query) => {
  expect(api.getUri({ url: '/api/items', params }).split('?')[1]).toBe(query)
})
