/*
 * Checks that loading the demo data gives a seller who can sign in, with a stored photo for the
 * items, and that loading it again changes nothing.
 */
import type { StoredItem } from '#/model/item/Item'
import { temporaryBackend } from '../temporaryBackend.testing'
import { DEMO_SELLER } from './demoSeller'
import { loadDemoData } from './loadDemoData'

const { backend } = temporaryBackend()

test('the demo seller can log in and has every photo, and a later start undoes nothing', async () => {
  loadDemoData(backend)
  const { uid } = backend.accounts.signIn('us', DEMO_SELLER)
  const items = () => backend.documents.us.list<StoredItem>(`users/${uid}/items`)

  const count = items().length
  expect(items().filter(({ id }) => id.startsWith('demo_'))).toHaveLength(10)
  for (const id of new Set(items().map(({ data }) => data.generalDetails?.images?.[0]?.id ?? ''))) {
    expect(await backend.photos.original(id)).toBeDefined()
  }

  // The deleted vase is the probe: a second load that stored the inventory again would bring it
  // back, and the count would not drop.
  backend.documents.us.delete(`users/${uid}/items/demo_vase`)
  loadDemoData(backend)
  expect(items()).toHaveLength(count - 1)
})
