/*
 * Lists and delists one Whatnot draft for a seller whose country code is `UK`, reading the outcome
 * from the marketplace account as well as from the returned value.
 */
import { COAT, type ItemBench, itemBench } from './support/itemBench'
import { signInNewSeller } from './support/signInNewSeller'

let bench: ItemBench

beforeAll(async () => {
  bench = await itemBench(await signInNewSeller({ countryCode: 'UK' }))
})

test('an old Whatnot listing is listed with its price in pounds and its weight in grams, and delisted', async () => {
  const { api } = bench
  const { account, connection: marketplace } = await bench.connect('whatnot')
  const draft = await bench.addItem({
    'listings.whatnot.overrides': { ...COAT, price: '25', categoryV2: { id: '7', displayPath: ['Coats'] } },
    'listings.whatnot.marketplaceSpecifics.salesFormat': 'buyItNow',
    'listings.whatnot.marketplaceSpecifics.weight': 500,
    'listings.whatnot.marketplaceSpecifics.weightUnit': 'GRAM',
  })

  expect(await api.list({ item: draft, marketplaceID: 'whatnot', marketplace })).toBeUndefined()
  // The 500 grams are expected in the `ounces` field with `pounds` at 0: the number goes out as it
  // is, not converted.
  expect(await account.listings()).toMatchObject([
    { status: 'live', price: '£25.00', sent: { overrides: { weight: { pounds: '0', ounces: '500' } } } },
  ])

  // Read again, because `draft` was made before the item was listed.
  const item = await api.getItem(draft.itemID)
  expect(await api.delist({ item, marketplaceID: 'whatnot', marketplace })).toBeUndefined()
  expect(await account.listings()).toMatchObject([{ status: 'delisted' }])
})
