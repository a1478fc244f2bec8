/*
 * Writes item documents in old or partly outdated shapes straight into a seller's store, then
 * reads and edits them through the item API and compares the result. One bench, with one seller,
 * is opened before the tests and shared by them, so each stored item needs an ID of its own. The
 * tests get their items from addStored, which returns the item as the API reads it, and that
 * reading then serves as the starting point of the edits.
 */
import type { Item } from '#/model/item/Item'
import { CURRENT_ITEM_VERSION } from '#/model/itemVersions'
import { itemAllSales, itemSaleRecord } from '#/model/selectors/sales'
import { controls } from '../support/controls'
import { COAT, type ItemBench, itemBench } from './support/itemBench'

let bench: ItemBench

beforeAll(async () => {
  bench = await itemBench()
})

// Faults belong to the seller, whom all the tests share, so a hanging look-up left in place would
// also hit the tests after it.
afterEach(() => controls.clearFaults(bench.seller))

async function addStored(itemID: string, fields: object): Promise<Item> {
  const { seller, pathOf, api } = bench
  // The given fields are spread last and nothing else is filled in. A caller that passes no
  // version, as the brand test does, stores a document without one.
  await controls.setDocument(seller, pathOf(itemID), { type: 'item', itemID, userID: seller.uid, ...fields })
  return api.getItem(itemID)
}

// The keys of an array of length n run from 0 to n - 1, so each version before the current one
// gets a case, and raising the constant adds the next.
test.each([...Array(CURRENT_ITEM_VERSION).keys()])(
  'an item of version %i is upgraded by its first changes, keeps them and loses nothing',
  async (version) => {
    const { api } = bench
    const unknown = { sales: [{ id: 'b1', quantity: 1 }] }
    const item = await addStored(`version${version}`, {
      version,
      generalDetails: { ...COAT, tags: ['general'] },
      listings: { ebay: { dateListed: new Date(5000) }, bonanza: unknown },
      externalListings: {
        whatnot: { status: { listed: true }, listedID: 'w1', sales: [{ id: 's1', quantity: 1 }] },
        'in-person': { status: { sold: true } },
      },
    })

    // Both changes start from the same reading of the old document and run at once. Whichever is
    // stored second must build on the upgrade and on the other change instead of writing its own
    // stale copy over them.
    await Promise.all([
      api.markAsNotListed({ item, marketplaceID: 'whatnot' }),
      api.save({
        base: item,
        mutations: { listings: { mercari: { marketplaceSpecifics: { tags: ['own'] } } } },
      }),
    ])

    const stored = await bench.stored(item)
    expect(stored).toMatchObject({
      version: CURRENT_ITEM_VERSION,
      listings: { ebay: { dateListed: new Date(5000) }, bonanza: unknown },
    })
    // The whatnot entry has to move from externalListings to listings, while in-person stays where
    // it was.
    expect(Object.keys(stored.externalListings ?? {})).toEqual(['in-person'])
    const { whatnot, mercari, ...others } = (await api.getItem(item.itemID)).listings
    expect(whatnot).toMatchObject({ status: { notListed: true }, listedID: '', sales: [{ id: 's1' }] })
    expect(mercari.marketplaceSpecifics.tags).toEqual(['own'])
    // Neither change touched these four, so they must read the same from the upgraded document as
    // they did from the old one.
    for (const id of ['ebay', 'grailed', 'depop', 'shopify'] as const)
      expect(others[id]).toEqual(item.listings[id])
  },
)

test.each([
  {
    outdated: 'a Whatnot sales format',
    stored: { whatnot: { overrides: { price: '25' }, marketplaceSpecifics: { salesFormat: 'auction' } } },
    edited: { whatnot: { marketplaceSpecifics: { pricing: { details: { buyItNow: { price: '40' } } } } } },
  },
  {
    outdated: 'a Whatnot weight',
    stored: { whatnot: { marketplaceSpecifics: { weight: 2.5, weightUnit: 'POUND' } } },
    edited: { whatnot: { overrides: { weight: { pounds: '4' } } } },
  },
  {
    outdated: 'a nested copy',
    stored: { ebay: { listings: { ebay: { overrides: { sku: 'old' } } } } },
    edited: { ebay: { overrides: { sku: '' } } },
  },
])(
  '$outdated in an item of the current version does not undo an edit',
  async ({ outdated, stored, edited }) => {
    // Dropping the non-word characters turns the title into an ID, such as aWhatnotweight, which
    // differs for each row.
    const base = await addStored(outdated.replace(/\W/g, ''), {
      version: CURRENT_ITEM_VERSION,
      listings: stored,
    })
    // The document claims the current version but holds an older shape. If that shape were
    // converted again on the next read, the stored 2.5 pounds, for example, would replace the
    // edited 4.
    await bench.api.save({ base, mutations: { listings: edited } })
    expect((await bench.api.getItem(base.itemID)).listings).toMatchObject(edited)
  },
)

test('an item that sold before there were quantities stays out of stock when its sale is corrected', async () => {
  const saleRecord = { marketplace: 'in-person', price_sold: 5 }
  const item = await addStored('soldLongAgo', { version: 3, saleRecord })
  // Passing saleToEdit makes this a correction of the existing sale, so newSaleID is not needed.
  const corrected = await bench.api.markAsSold({
    item,
    marketplaceID: 'in-person',
    saleToEdit: itemSaleRecord(item),
    newSaleID: 'unused',
    formValues: {
      markAsSold: {
        marketplaceID: 'in-person',
        saleRecord: { ...saleRecord, price_sold: 6 },
        quantitySold: 1,
        currentQuantity: 0,
        newListingsQuantity: [],
      },
    },
  })
  // Matching against an array also compares its length, so a second sale beside the corrected one
  // would fail here.
  expect(itemAllSales(corrected)).toMatchObject([{ source: 'listingSale', price_sold: 6 }])
  expect(corrected.generalDetails.quantity).toBe('0')
})

test('a look-up that never answers does not keep an item from opening', async () => {
  await controls.addFault(bench.seller, { path: '/api/rest/v1/brand/*', effect: 'hang' })
  const item = await addStored('numberedBrand', { listings: { depop: { overrides: { brand: '42' } } } })
  expect(item.listings.depop.overrides.brand).toBe('42')
  // Shows that the look-up was really tried; without this the test would also pass if the fault
  // were never met.
  expect(await controls.requests(bench.seller, '/api/rest/v1/brand/depop')).toHaveLength(1)
})
