/*
 * Checks that templates stay private to their seller and that the limit on a name's length is
 * exact. Requests go through the whole web API.
 */
import { temporaryBackend } from '../temporaryBackend.testing'
import { webApiServer } from './webApiServer'

const { backend, newSeller } = temporaryBackend()
const api = webApiServer(backend)

/**
 * Without an `id` the address ends in a slash, which the server accepts because its routing is not
 * strict.
 */
const send = ({ headers }: ReturnType<typeof newSeller>, method: string, body?: object, id = '') =>
  api.request(`/api/templates/${id}`, { method, headers, body: body && JSON.stringify(body) })

it("lets nobody read, replace or delete another seller's template", async () => {
  const [owner, other] = [newSeller(), newSeller()]
  const template = await (await send(owner, 'PUT', { name: 'Boots', item: { labels: ['a'] } })).json()

  expect(await (await send(other, 'GET')).json()).toEqual([])
  expect((await send(other, 'PUT', { ...template, name: 'Mine' })).status).toBe(404)
  // The answer to this is not examined; the owner's list below shows that the template survived.
  await send(other, 'DELETE', undefined, template.id)

  expect(await (await send(owner, 'GET')).json()).toEqual([
    { id: template.id, name: 'Boots', item: { labels: ['a'] } },
  ])
})

it.each([
  [50, 200],
  [51, 400],
])('answers a name of %i characters with %i', async (length, status) => {
  expect((await send(newSeller(), 'PUT', { name: 'x'.repeat(length), item: {} })).status).toBe(status)
})
