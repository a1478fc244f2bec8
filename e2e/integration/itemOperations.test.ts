/*
 * Runs the app's item operations, from creating and saving to listing, copying and recording
 * sales, for one seller against the local backend. All tests share one bench: its API, events and
 * statuses are reset before each test and faults are cleared after it, but stored items remain, so
 * a test finds its own by ID or SKU. Many tests keep an older copy of an item while `update`
 * changes the stored one, and then check that the operation built on the stored state. Faults have
 * to be set before the call that they are to hit.
 */
import { disableNetwork, enableNetwork } from 'firebase/firestore'
import { lastValueFrom } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { FieldChange } from '#/item/document/fieldChanges'
import { changeStoredItem } from '#/item/document/itemUpdate'
import { delistErrorText } from '#/item/listing/delistAll'
import { getInitFormValues } from '#/model/initial/getInitFormValues'
import type { Item, StoredItem } from '#/model/item/Item'
import type { MarkAsSoldValues } from '#/model/item/MarkAsSoldFormValues'
import type { SaleRecord } from '#/model/item/SaleRecord'
import { itemAllSales } from '#/model/selectors/sales'
import { controls } from '../support/controls'
import { COAT, eventually, type ItemBench, itemBench } from './support/itemBench'

let bench: ItemBench

beforeAll(async () => {
  bench = await itemBench()
})

beforeEach(() => {
  bench.api.reset()
  // The arrays are emptied in place, so whoever holds a reference to them goes on writing to the
  // same ones.
  bench.events.length = 0
  bench.store.statuses.length = 0
})

// As a hook this runs after a failed test too, so a fault without a limit, such as 'hang' or
// 'refuseWrites', cannot reach the next one.
afterEach(() => controls.clearFaults(bench.seller))

/**
 * Writes to the stored document without going through the bench's API, as a change made elsewhere.
 * Keys are dotted paths, so sibling fields stay; the caller's `item` does not change and is out of
 * date from then on.
 */
const update = (item: Item, values: Record<string, unknown>) =>
  controls.updateDocument(bench.seller, bench.pathOf(item.itemID), values)

/**
 * Some stored items have no `generalDetails`, such as 'late' below, hence the optional access.
 */
async function itemsWithSku(sku: string) {
  const documents = await controls.listDocuments(bench.seller, `users/${bench.seller.uid}/items`)
  return documents.map(({ data }) => data as Item).filter((item) => item.generalDetails?.sku === sku)
}

describe('after a lost answer', () => {
  // The function does its work but the caller sees a failure. With `times: 1` the second attempt
  // gets its answer.
  const loseAnswerOf = (name: string) =>
    controls.addFault(bench.seller, { function: name, effect: 'dropAnswer', times: 1 })
  const create = (generalDetails: object) =>
    bench.api.save({ base: getInitFormValues(), mutations: { generalDetails } })

  test('creating again makes no second item, and keeps what was typed since', async () => {
    await loseAnswerOf('items')
    await expect(create({ sku: 'lost', title: 'Coat', notes: 'Torn' })).rejects.toThrow()
    // The second attempt finds the item of the first and brings it to the latest entries: 'Coat'
    // becomes 'Cape', and the notes 'Torn', no longer sent, go back to empty.
    const { itemID } = await create({ sku: 'lost', title: 'Cape' })

    expect(await itemsWithSku('lost')).toMatchObject([
      { itemID, generalDetails: { title: 'Cape', notes: '' } },
    ])
  })

  test('the next new item is another one', async () => {
    await loseAnswerOf('items')
    await expect(create({ sku: 'left' })).rejects.toThrow()
    // Opens a new form and closes it at once through the returned function. That ends the tie to
    // the unanswered creation, so the same entries now make a second item.
    bench.api.initialize('new')()
    await create({ sku: 'left' })

    expect(await itemsWithSku('left')).toHaveLength(2)
  })

  test('copying again makes no second copy, but copying after a success does', async () => {
    const item = await bench.addItem({ 'generalDetails.sku': 'twin' })
    await loseAnswerOf('copyItem')
    await expect(bench.api.copyItem(item, false)).rejects.toThrow()
    await bench.api.copyItem(item, false)
    // The original and one copy: the repeated call has taken up the copy whose answer was lost.
    // Once a call has succeeded, the next one is a new wish and makes a third item.
    expect(await itemsWithSku('twin')).toHaveLength(2)

    await bench.api.copyItem(item, false)
    expect(await itemsWithSku('twin')).toHaveLength(3)
  })
})

// Each letter is a photo. All saves start from 'abc', while 't' is added elsewhere. Saving 'mca'
// drops b, adds m and reorders; t, unknown to that save, is kept at the end: 'mcat'. With the two
// saves 'abcm' and 'ba', m and c are gone and t remains: 'bat'.
test.each([
  ['an added photo', ['abcm'], 'abctm'],
  ['a deletion', ['ac'], 'act'],
  ['a new order', ['mca'], 'mcat'],
  ['a photo added and deleted again', ['abcm', 'ba'], 'bat'],
])('a photo added elsewhere outlives %s, saved offline', async (_, saves, expected) => {
  const photos = (ids: string) => [...ids].map((id) => ({ version: 3, id }))
  const everywhere = (ids: string) => ({
    'generalDetails.images': photos(ids),
    'listings.ebay.overrides.images': photos(ids),
  })
  const { database } = bench.dependencies
  const base = await bench.addItem(everywhere('abc'))
  await bench.api.save({ base, mutations: {} })

  // The saves start without a network and are awaited only once it is back. Awaiting them earlier
  // could block the test, since Firestore confirms no write while offline. The change from
  // elsewhere is thus stored before they arrive.
  await disableNetwork(database)
  const saving = saves.map(photos).map((images) => {
    const mutations = { generalDetails: { images }, listings: { ebay: { overrides: { images } } } }
    return bench.api.save({ base, mutations })
  })
  await update(base, everywhere('abct'))
  await enableNetwork(database)
  await Promise.all(saving)

  // The general photos and the eBay override are separate lists, and both must come to the same
  // result.
  await eventually(async () => {
    const { generalDetails, listings } = await bench.stored(base)
    expect([generalDetails.images, listings.ebay.overrides.images]).toEqual([
      photos(expected),
      photos(expected),
    ])
  })
})

describe('saving', () => {
  test('a new item is created once, opened, and edited field by field', async () => {
    const { api, store, dependencies } = bench
    const creation = {
      base: getInitFormValues(),
      mutations: { generalDetails: { ...COAT, title: '', categoryV2: { id: '1', extras: { old: true } } } },
    }
    // Both calls get the same creation object and run at once; they must share one item, one event
    // and one run through the statuses.
    const [created, again] = await Promise.all([api.save(creation), api.save(creation)])
    const { itemID } = created

    expect(again.itemID).toBe(itemID)
    expect(bench.events).toEqual([['Item Created', { item_id: itemID }]])
    expect(dependencies.navigation.navigate).toHaveBeenCalledWith('Item', {
      itemID,
      title: '',
      refreshInventory: true,
    })
    // Without a title the item is stored as in progress. The save below brings one, and the item
    // becomes complete.
    expect((await bench.stored(created)).status).toEqual({ inProgress: true })

    const stop = api.initialize(itemID)
    await eventually(() => expect(store.state.item?.itemID).toBe(itemID))
    // `base` is taken before the SKU is changed elsewhere, so the save starts from an outdated
    // item and still must not undo that change.
    const base = store.state.item as Item
    await update(created, { 'generalDetails.sku': 'set elsewhere' })
    const before = await bench.stored(created)

    // The category is replaced as a whole: the `extras` stored with the first one must not survive
    // beside the new ID.
    const edits = { title: 'Blue coat', categoryV2: { id: '2' } }
    // The key contains dots, which must not be read as separators of a field path.
    const categorySpecifics = { '7_Size (U.S.)': 'M' }
    await api.save({
      base,
      mutations: { generalDetails: edits, listings: { ebay: { categorySpecifics } } },
      activeFormID: 'ebay',
    })
    await eventually(() => expect(store.state.status).toBe('loaded'))
    stop()

    expect(store.statuses).toEqual(['creating', 'created', 'loading', 'loaded', 'saving', 'saved', 'loaded'])
    // Spreading `before` makes this a check of all untouched fields as well, among them the SKU
    // set elsewhere.
    expect(await bench.stored(created)).toEqual({
      ...before,
      status: { complete: true },
      dateLastModified: expect.any(Number),
      generalDetails: { ...before.generalDetails, ...edits },
      listings: {
        ...before.listings,
        ebay: { ...before.listings.ebay, categorySpecifics, dateLastModified: expect.any(Date) },
      },
    })
  })

  test('a refused creation or save leaves the store with the error, ready for another try', async () => {
    const { api, store, seller } = bench
    await controls.addFault(seller, { function: 'items', effect: 'fail', status: 500 })
    await expect(api.save({ base: getInitFormValues(), mutations: {} })).rejects.toThrow()
    // The state goes back to what it was before the attempt, 'new' here and 'loaded' below, with
    // the error beside it, so the form can be sent again.
    expect(store.state).toMatchObject({ status: 'new', error: expect.any(Error) })

    const base = await bench.addItem()
    await controls.addFault(seller, { effect: 'refuseWrites' })
    await expect(api.save({ base, mutations: { labels: ['a'] } })).rejects.toThrow('Error Code')
    expect(store.state).toMatchObject({ status: 'loaded', error: expect.any(Error) })
    // An ID that is no single path segment is turned down with the general message for saving.
    await expect(api.save({ base: { ...base, itemID: '../x' }, mutations: {} })).rejects.toThrow(
      errorMessagesDict.save,
    )
  })

  test('a missing item is said to be missing, and opens once it is there', async () => {
    const { api, store, seller } = bench
    await expect(api.getItem('late')).rejects.toThrow(errorMessagesDict.errors.itemNotFound)

    const stop = api.initialize('late')
    // The error does not end the subscription: when the document appears, the item loads without
    // another call to `initialize`.
    await eventually(() => expect(store.state.error?.message).toBe(errorMessagesDict.errors.itemNotFound))
    await controls.setDocument(seller, bench.pathOf('late'), { itemID: 'late', userID: seller.uid })
    await eventually(() => expect(store.state.status).toBe('loaded'))
    stop()
  })
})

test('an item is listed on eBay and Etsy, and delisted everywhere with its progress', async () => {
  const { api } = bench
  const [ebay, etsy] = await Promise.all([bench.connect('ebay'), bench.connect('etsy')])
  // Of the two styles only the one with the prefix 7 may reach the listing. The other three
  // listings prepare the delisting: the shipped one has to stay idle, while the delisted ones
  // still have an ID and are tried.
  const draft = await bench.addItem({
    'listings.ebay.categorySpecifics': { '7_Style': 'Trench', '8_Style': 'Of another category' },
    'listings.mercari': { status: { shipped: true }, listedID: 'm1' },
    'listings.kidizen': { status: { delisted: true }, listedID: 'k1' },
    'listings.depop': { status: { delisted: true }, listedID: 'd1' },
  })

  expect(await api.list({ item: draft, marketplaceID: 'ebay', marketplace: ebay.connection })).toBeUndefined()
  // The item is read again so that the call for Etsy sees the eBay listing, which makes this one a
  // crosslisting.
  const onEbay = await api.getItem(draft.itemID)
  expect(
    await api.list({ item: onEbay, marketplaceID: 'etsy', marketplace: etsy.connection }),
  ).toBeUndefined()
  const item = await api.getItem(draft.itemID)

  expect(await ebay.account.listings()).toMatchObject([
    {
      id: item.listings.ebay.listedID,
      status: 'live',
      title: COAT.title,
      price: '$95.00',
      photos: [expect.stringContaining('/coat?')],
      details: { Category: 'Coats', Style: 'Trench', 'Shipping service': 'USPS Parcel' },
    },
  ])
  const listed = {
    marketplace_id: 'etsy',
    item_id: item.itemID,
    marketplace_item_id: item.listings.etsy.listedID,
  }
  // Skips the two events recorded before the Etsy listing began.
  expect(bench.events.slice(2)).toEqual([
    [
      'Listing Process Started',
      { marketplace_id: 'etsy', item_id: item.itemID, source: 'list_button', quantity: 1 },
    ],
    ['Listing Listed', { ...listed, marketplace_account_id: etsy.connection.user?.id }],
    ['Listing Listed Crosslisted', { ...listed, sku_field_is_used: '', source: 'tralix' }],
  ])

  const [progress, completion] = api.delistAll({ item })
  const onEtsy: string[] = []
  // Subscribing before the completion is awaited is what lets the test see 'processing'.
  progress.subscribe((state) => onEtsy.push(state.etsy.status))
  await completion

  // `progress` has to give its last state to a late subscriber too, as all delisting is over by
  // now. Marketplaces that stayed idle, such as Mercari, are left out.
  const touched = Object.entries(await lastValueFrom(progress)).filter(([, { status }]) => status !== 'idle')
  expect(
    Object.fromEntries(touched.map(([id, entry]) => [id, delistErrorText(entry) ?? entry.status])),
  ).toEqual({
    ebay: 'success',
    etsy: 'success',
    depop: 'Marketplace depop is not connected',
    kidizen: 'Marketplace kidizen is not supported',
  })
  // Each state covers all marketplaces, so the status of Etsy can repeat while another one
  // changes. The set drops repeats and keeps the order of first appearance.
  expect([...new Set(onEtsy)]).toEqual(['processing', 'success'])
  // Checks both sides: the document has lost the listing ID, and the account of the site shows the
  // listing as delisted.
  for (const { account, connection } of [ebay, etsy]) {
    const { status, listedID } = (await bench.stored(item)).listings[connection.marketplaceID]
    expect({ status, listedID }).toEqual({ status: { delisted: true }, listedID: null })
    expect(await account.listings()).toMatchObject([{ status: 'delisted' }])
  }
})

test('the web API lists the terms that the form has shown, and edits from elsewhere stay', async () => {
  const { api, seller } = bench
  const { account, connection } = await bench.connect('ebay')
  await controls.mergeDocument(seller, `users/${seller.uid}`, {
    marketplaceDefaults: { ebay: { shippingCost: '9', conditionDescription: 'Worn twice' } },
  })
  // The empty shipping cost counts as not filled in, so the default of 9 reaches the listing.
  const item = await bench.addItem({ 'listings.ebay.marketplaceSpecifics.shipping.cost': '' })
  // `item` was read before this title was stored, yet it is passed to `list` below. The listing
  // must show the stored title.
  await update(item, { 'listings.ebay.overrides.title': 'Red coat, size M' })

  await api.list({ item, marketplaceID: 'ebay', marketplace: connection })
  expect(await account.listings()).toMatchObject([
    {
      title: 'Red coat, size M',
      details: { 'Shipping cost': '9', 'Condition description': 'Worn twice' },
    },
  ])
  // The seller is shared by the whole file, so defaults left behind would fill the items of later
  // tests.
  await controls.mergeDocument(seller, `users/${seller.uid}`, { marketplaceDefaults: null })
})

test('what she has set outlives her defaults, also in a copy, and they fill the rest', async () => {
  const { api, seller } = bench
  const { account, connection } = await bench.connect('etsy')
  const listingDefaults = {
    overrides: { weight: { pounds: '1', ounces: '8' } },
    marketplaceSpecifics: { materials: ['Wool', 'Cotton', 'Silk'] },
  }
  await controls.mergeDocument(seller, `users/${seller.uid}`, {
    marketplaceDefaults: {
      ebay: { conditionDescription: 'Worn twice' },
      etsy: { whoMade: 'i_did', whenMade: '1990s', listings: { etsy: listingDefaults } },
      grailed: { shipping: { ca: { amount: 9, enabled: true } } },
    },
  })
  // Each value here clashes with a default. An empty text, a `false` and a zero count as set, and
  // the list with 'Linen' replaces the three default materials instead of being merged with them.
  const listings = {
    ebay: { marketplaceSpecifics: { conditionDescription: '' } },
    etsy: {
      overrides: { weight: { pounds: '0', ounces: '5' } },
      marketplaceSpecifics: { whoMade: 'someone_else', materials: ['Linen'] },
    },
    grailed: { marketplaceSpecifics: { shipping: { ca: { enabled: false } } } },
  }

  const base = await bench.addItem({ 'generalDetails.sku': 'set' })
  await api.copyItem(await api.save({ base, mutations: { listings } }), false)
  const created = await api.save({ base: getInitFormValues(), mutations: { listings } })
  // Goes through the three ways in which the values get stored: a new item, a saved one and its
  // copy. The last two share the SKU 'set'.
  for (const { itemID } of [created, ...(await itemsWithSku('set'))]) {
    const item = await api.getItem(itemID)
    expect(item).toMatchObject({ listings })
    expect(item.listings.etsy.marketplaceSpecifics.whenMade).toBe('1990s')
    // The defaults fill in field by field: `enabled` stays false from the item, while the amount
    // of 9 comes from the defaults.
    expect(item.listings.grailed.marketplaceSpecifics.shipping?.ca?.amount).toBe(9)
  }

  await api.list({ item: await api.getItem(base.itemID), marketplaceID: 'etsy', marketplace: connection })
  expect(await account.listings()).toMatchObject([
    { details: { 'Who made': 'Another company or person', Materials: 'Linen', Weight: '5 oz' } },
  ])
  await controls.mergeDocument(seller, `users/${seller.uid}`, { marketplaceDefaults: null })
})

describe('sales', () => {
  // Fills in the sale form. The ID of the sale is built from the place and the date passed in, so
  // a second, separate sale in the same place needs another `dateSold`. The current quantity comes
  // from the `item` passed in, which may be older than the stored one.
  const sell = (item: Item, place: string, values: Partial<MarkAsSoldValues> = {}, saleToEdit?: SaleRecord) =>
    bench.api.markAsSold({
      item,
      marketplaceID: place,
      saleToEdit,
      // The same entries stand for the same form.
      newSaleID: `${place}-${values.dateSold}`,
      formType: saleToEdit?.event_id ? 'sale_detection' : 'new',
      formValues: {
        markAsSold: {
          marketplaceID: place,
          saleRecord: { marketplace: place, price_sold: '12.5', product_cost: '' },
          quantitySold: 1,
          currentQuantity: Number(item.generalDetails.quantity),
          newListingsQuantity: [],
          dateSold: '2026-05-01',
          ...values,
        },
      },
    })

  test('one of three units is sold once, however often it is sent, and nothing else is overwritten', async () => {
    const item = await bench.addItem({
      'generalDetails.quantity': '3',
      'listings.ebay.overrides.quantity': '3',
      'listings.poshmark.overrides.quantity': '3',
    })
    const meanwhile = { id: 'detected', quantity: 1 }
    // Happens after `item` was read. Neither the new eBay status nor the other sale may be
    // overwritten by the sale below.
    await update(item, { 'listings.ebay.status': { listed: true }, 'listings.poshmark.sales': [meanwhile] })
    const values = {
      newListingsQuantity: [{ marketplace: 'poshmark', quantity: 2, status: 'listed' as const }],
    }

    const [after] = await Promise.all([sell(item, 'poshmark', values), sell(item, 'poshmark', values)])
    expect(bench.events).toEqual([
      [
        'Listing Marked as Sold',
        expect.objectContaining({ item_id: item.itemID, sold_marketplace_id: 'poshmark', price_sold: 12.5 }),
      ],
    ])
    // A third sending, after the first two are finished, must change nothing either.
    await sell(item, 'poshmark', values)

    const { generalDetails, listings } = await bench.stored(item)
    const quantities = [
      after.generalDetails,
      generalDetails,
      listings.poshmark.overrides,
      listings.ebay.overrides,
    ]
    // One unit leaves 3 - 1 = 2 everywhere, also on eBay, which the form does not mention. The
    // four values are the returned item, the stored stock, Poshmark and eBay.
    expect(quantities.map(({ quantity }) => quantity)).toEqual(['2', '2', '2', '2'])
    expect(listings.ebay.status).toEqual({ listed: true })
    // An empty cost is stored as null, while the original cost is kept beside it. Months count
    // from 0, so 4 is May, and the day starts at local midnight.
    expect(listings.poshmark.sales).toEqual([
      meanwhile,
      expect.objectContaining({
        source: 'listingSale',
        quantity: 1,
        product_cost: null,
        product_cost_original: 7,
        date_sold: new Date(2026, 4, 1).getTime(),
      }),
    ])
  })

  test('a sale in person never takes the stock below 0, can be corrected, and is deleted once', async () => {
    const item = await bench.addItem()
    // Two units are sold although the item has only one; the stock stops at 0. The brand goes to
    // the item as well as to the listing in person.
    const sold = await sell(item, 'in-person', { quantitySold: 2, brand: 'Loft' })
    const [sale] = sold.externalListings?.['in-person']?.sales ?? []
    expect(sold.generalDetails).toMatchObject({ quantity: '0', brand: 'Loft' })
    expect(sold.externalListings).toMatchObject({
      'in-person': { status: { sold: true }, overrides: { brand: 'Loft' } },
    })

    // The correction lowers the sale from two units to one under the same ID. The stock of 9 that
    // the form claims must have no effect.
    await sell(sold, 'in-person', { currentQuantity: 9 }, sale)
    expect(await bench.stored(item)).toMatchObject({
      generalDetails: { quantity: '0' },
      externalListings: { 'in-person': { sales: [{ id: sale?.id, quantity: 1 }] } },
    })

    const deletion = { itemId: item.itemID, saleId: sale?.id ?? '', marketplaceID: 'in-person' }
    await bench.api.deleteItemSaleRecord(deletion)
    // The second deletion finds no sale any more and must not give back another unit: the stock
    // ends at 1, not 2.
    await bench.api.deleteItemSaleRecord(deletion)
    expect(await bench.stored(item)).toMatchObject({
      generalDetails: { quantity: '1' },
      externalListings: { 'in-person': { sales: [] } },
    })
  })

  test('two sales from the same sight of two units leave none, and end the listing where the last sold', async () => {
    const item = await bench.addItem({
      'generalDetails.quantity': '2',
      'listings.ebay.overrides.quantity': '2',
      'listings.ebay.status': { listed: true },
    })
    // Both forms still show two units. The other date makes the second a sale of its own; with the
    // same one it would count as a repeat of the first.
    const afterwards = await Promise.all([sell(item, 'ebay'), sell(item, 'ebay', { dateSold: '2026-05-02' })])

    // Which sale gets through first is open, so the quantities are sorted: one leaves 1, the other
    // 0.
    expect(afterwards.map(({ generalDetails }) => generalDetails.quantity).sort()).toEqual(['0', '1'])
    expect((await bench.stored(item)).listings.ebay).toMatchObject({
      status: { sold: true },
      sales: [{}, {}],
    })
  })

  test('a sale that is to be relisted ends the "Sold" of an earlier one', async () => {
    const item = await bench.addItem({
      'generalDetails.quantity': '3',
      'listings.mercari.status': { listed: true },
      'listings.mercari.listedID': 'm1',
    })
    const sold = await sell(item, 'mercari', { manageMQCheck: true })
    expect(sold.listings.mercari.status).toEqual({ sold: true })
    // `sold` already has the status 'Sold' from the first sale. Relisting replaces that status and
    // clears the ID, and the quantity goes from 3 over 2 to 1.
    await sell(sold, 'mercari', { manageMQCheck: true, shouldRelistCheck: true, dateSold: '2026-05-02' })
    expect((await bench.stored(item)).listings.mercari).toMatchObject({
      status: { delisted: true },
      listedID: null,
      overrides: { quantity: '1' },
    })
  })

  test('a sale is not recorded when one was detected there since the form opened, but after one elsewhere', async () => {
    const item = await bench.addItem({ 'generalDetails.quantity': '3' })
    // A detected sale, with the source 'saleEvent', that the form did not show may be the very one
    // being entered. It therefore blocks a sale on Etsy, but not one on eBay.
    const detected = { id: 'd3', source: 'saleEvent', marketplace: 'etsy', quantity: 1 }
    await update(item, { 'listings.etsy.sales': [detected] })

    await expect(sell(item, 'etsy')).rejects.toThrow('Another sale')
    expect((await sell(item, 'ebay')).listings).toMatchObject({
      etsy: { sales: [detected] },
      ebay: { sales: [{}] },
    })
  })

  test('a listing that went up after the seller looked is not the one that sold', async () => {
    const item = await bench.addItem({
      'listings.ebay.status': { listed: true },
      'listings.ebay.listedID': 'first',
    })
    // The seller's form still shows the listing 'first'. The sale belongs to that one, so the
    // listing that is now up stays listed.
    await update(item, { 'listings.ebay.listedID': 'second' })
    expect((await sell(item, 'ebay')).listings.ebay.status).toEqual({ listed: true })
  })

  // One of two units is sold in person. When managed, the listed quantities each go down by one:
  // Etsy from 2 to 1, eBay from 1 to 0. When left alone, they stay. Poshmark, which is not listed,
  // goes from 2 to 1 either way.
  test.each([
    ['managed', { etsy: '1', ebay: '0', poshmark: '1' }],
    ['left alone', { etsy: '2', ebay: '1', poshmark: '1' }],
  ])(
    'one of two units sells with the quantities %s, and is back on sale when that sale is deleted',
    async (choice, afterSale) => {
      const item = await bench.addItem({
        'generalDetails.quantity': '2',
        'listings.etsy.status': { listed: true },
        'listings.etsy.overrides.quantity': '2',
        'listings.ebay.status': { listed: true },
        'listings.ebay.marketplaceSpecifics.pricingFormat': 'Chinese',
        'listings.ebay.overrides.quantity': '1',
        'listings.poshmark.overrides.quantity': '2',
      })
      const quantities = async () => {
        const { generalDetails, listings } = await bench.stored(item)
        const [etsy, ebay, poshmark] = [listings.etsy, listings.ebay, listings.poshmark].map(
          ({ overrides }) => overrides.quantity,
        )
        return { stock: generalDetails.quantity, etsy, ebay, poshmark }
      }

      const sold = await sell(item, 'in-person', { manageMQCheck: choice === 'managed' })
      expect(await quantities()).toEqual({ stock: '1', ...afterSale })

      const [sale] = sold.externalListings?.['in-person']?.sales ?? []
      await bench.api.deleteItemSaleRecord({
        itemId: item.itemID,
        saleId: sale?.id ?? '',
        marketplaceID: 'in-person',
      })
      // Both cases end alike. Etsy returns to 2 or simply stays there, never exceeding the stock,
      // and eBay returns to 1. Poshmark is not listed and is not raised again.
      expect(await quantities()).toEqual({ stock: '2', etsy: '2', ebay: '1', poshmark: '1' })
    },
  )

  test('a detected sale takes its stock once, and cannot be corrected when it is gone', async () => {
    const detected: SaleRecord = { id: 'd2', source: 'saleEvent', event_id: 'e2', marketplace: 'etsy' }
    const item = await bench.addItem({ 'generalDetails.quantity': '3', 'listings.etsy.sales': [detected] })
    await sell(item, 'etsy', {}, detected)
    // The first call takes the stock from 3 to 2. Sending the same details again leaves it there.
    expect((await sell(item, 'etsy', {}, detected)).generalDetails.quantity).toBe('2')

    await update(item, { 'listings.etsy.sales': [] })
    // A correction of a sale that is no longer stored must fail rather than come back as a new
    // sale.
    await expect(sell(item, 'etsy', {}, { id: 'd2', quantity: 1 })).rejects.toThrow('has been deleted')
  })

  test('a brand typed for a sale is stored by its number on Mercari, and leaves the one on Vestiaire', async () => {
    const item = await bench.addItem({ 'listings.vestiaire.overrides.brand': '77' })
    const onMercari = await sell(item, 'mercari', { brand: 'Fernbrook' })
    expect(onMercari.generalDetails.brand).toBe('Fernbrook')
    // The item keeps the brand as text, while the Mercari listing needs a number for it.
    expect(onMercari.listings.mercari.overrides.brand).toMatch(/^\d+$/)

    const onVestiaire = await sell(onMercari, 'vestiaire', { brand: 'Hazelcroft' })
    expect(onVestiaire.generalDetails.brand).toBe('Hazelcroft')
    // The brand of the item changes, but the number that the Vestiaire listing already has is
    // kept.
    expect(onVestiaire.listings.vestiaire.overrides.brand).toBe('77')
  })

  test('a new sale leaves the legacy one the days that only its listing told', async () => {
    // The legacy sale has no dates of its own; they are known only from the dates of its listing.
    // The new sale on that same listing brings another listing date, so the old days must be kept
    // for the legacy sale.
    const [listed, sold] = [Date.UTC(2024, 2, 1), Date.UTC(2024, 5, 1)]
    const item = await bench.addItem({
      saleRecord: { marketplace: 'ebay', price_sold: 180 },
      'listings.ebay.dateListed': listed,
      'listings.ebay.dateSold': sold,
    })
    await sell(item, 'ebay', { dateListed: '2026-04-01' })
    expect(itemAllSales(await bench.stored(item))).toMatchObject([
      { price_sold: 180, date_listed: listed, date_sold: sold },
      { price_sold: 12.5 },
    ])
  })

  test('correcting the legacy sale moves it into the listing', async () => {
    const item = await bench.addItem({ saleRecord: { marketplace: 'ebay', price_sold: 5 } })
    // The corrected sale leaves `saleRecord` and becomes a sale of the eBay listing, with 12.5
    // from the form in place of 5. The stock stays at 1, since its unit was sold before.
    await sell(item, 'ebay', {}, { id: 'legacy', source: 'saleRecord', marketplace: 'ebay', quantity: 1 })
    expect(await bench.stored(item)).toMatchObject({
      saleRecord: null,
      generalDetails: { quantity: '1' },
      listings: { ebay: { sales: [{ source: 'listingSale', price_sold: 12.5 }] } },
    })
  })

  test('the details of a detected sale reach the web API and the item', async () => {
    const detected: SaleRecord = { id: 'd1', source: 'saleEvent', event_id: 'e1', marketplace: 'etsy' }
    const item = await bench.addItem({
      'listings.etsy.sales': [detected],
      'listings.etsy.status': { listed: true },
    })
    // The form itself states what is left on Etsy, and this status replaces 'listed' in the stored
    // item.
    const newListingsQuantity = [{ marketplace: 'etsy', quantity: 0, status: 'sold' as const }]
    await sell(item, 'etsy', { newListingsQuantity }, detected)

    expect(bench.eventNames()).toEqual(['Sale Details Added', 'Sale Details Added'])
    expect(await controls.requests(bench.seller, `/api/rest/v1/item/${item.itemID}/sale/d1`)).toMatchObject([
      { method: 'PUT', body: { saleFormItem: { saleRecord: { event_id: 'e1' }, isEditingSale: true } } },
    ])
    const { generalDetails, listings } = await bench.stored(item)
    expect([generalDetails.quantity, listings.etsy.status]).toEqual(['0', { sold: true }])
    // The stored sale keeps the fields from its detection and gains the price from the form.
    expect(listings.etsy.sales).toMatchObject([{ ...detected, price_sold: 12.5 }])
  })
})

test('a copy is made once and is listed nowhere; the original keeps its status, also when copying fails', async () => {
  const { api, seller } = bench
  const item = await bench.addItem({
    'generalDetails.sku': 'copied',
    'listings.ebay.status': { listed: true },
    'listings.ebay.listedID': '1',
    'listings.vestiaire.marketplaceSpecifics': { draftId: '7', currency: '37' },
  })
  // Two calls at once make one copy, and one pair of events.
  await Promise.all([api.copyItem(item, true, 'item_actions'), api.copyItem(item, true, 'item_actions')])
  // Set only now, so that the copy above succeeds and the next one fails.
  await controls.addFault(seller, { function: 'copyItem', effect: 'fail', status: 500 })
  await expect(api.copyItem(item, false)).rejects.toThrow()

  const copies = (await itemsWithSku('copied')).filter(({ itemID }) => itemID !== item.itemID)
  expect(copies).toMatchObject([{ generalDetails: { title: COAT.title, images: [] } }])
  // Settings such as the currency are copied, but not the draft ID, which belongs to the original.
  expect(copies[0]?.listings.vestiaire.marketplaceSpecifics).toEqual({ currency: '37' })
  expect([copies[0]?.listings.ebay.status, copies[0]?.listings.ebay.listedID]).toEqual([
    { notListed: true },
    undefined,
  ])
  // Copying marks the original as in progress for its duration; the failure must have taken that
  // back.
  expect((await bench.stored(item)).status).toEqual({ complete: true })
  expect(bench.eventNames().map((name) => name.split(' ').at(-1))).toEqual([
    'Started',
    'Succeeded',
    'Started',
    'Failed',
  ])
})

test('the original of a copy that never ends gets its status back when it is next opened', async () => {
  const { api, seller } = bench
  const item = await bench.addItem()
  const status = async () => (await bench.stored(item)).status
  await controls.addFault(seller, { function: 'copyItem', effect: 'hang' })
  // Not awaited here, as the call gets no answer while the fault is in force.
  const copying = api.copyItem(item, true)
  await eventually(async () => expect(await status()).toEqual({ inProgress: true }))

  // Opening the item is what restores its status, although the copy is still under way.
  const stop = api.initialize(item.itemID)
  await eventually(async () => expect(await status()).toEqual({ complete: true }))
  stop()
  await controls.clearFaults(seller)
  // Clearing the faults lets the call end; awaiting it keeps it from running on into the next
  // test.
  await copying
})

test('changes that come together build on each other at the first try, and one that fails stops no other', async () => {
  const item = await bench.addItem({ 'generalDetails.notes': '' })
  // `changesFor` gets the item as stored at that moment and returns the field changes to make, so
  // each change can build on the one before.
  const change = (changesFor: (stored: StoredItem) => FieldChange[]) =>
    changeStoredItem(bench.dependencies, bench.pathOf(item.itemID), changesFor)
  const addMark = jest.fn(({ generalDetails }: StoredItem): FieldChange[] => [
    [['generalDetails', 'notes'], `${generalDetails?.notes}x`],
  ])
  const refuse = () => {
    throw new Error('Refused')
  }

  // `allSettled` waits for all four even though the second one is rejected; `Promise.all` would
  // stop waiting at that point.
  const results = await Promise.allSettled([addMark, refuse, addMark, addMark].map(change))

  expect(results.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled', 'fulfilled'])
  // Three calls for three marks show that none was run again after a conflict. The notes 'xxx'
  // show that each mark saw the one before it.
  expect(addMark).toHaveBeenCalledTimes(3)
  expect(await controls.getDocument(bench.seller, bench.pathOf(item.itemID))).toMatchObject({
    generalDetails: { notes: 'xxx' },
  })
})
