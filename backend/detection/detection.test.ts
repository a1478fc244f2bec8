/*
 * Plays purchases on the sites of a temporary back end and checks what sale detection makes of
 * them: the item's stock and sale records, the state of each listing in the item and on its site,
 * and the events that wait for the seller. A shop is a new seller with demo items and detection on
 * for the sites named. A purchase goes in through the site's listing, and its effects are read
 * back from the item, the site and the web API. The tests share one back end, so each opens a shop
 * of its own.
 */
import { range } from 'es-toolkit'
import type { Item } from '#/model/item/Item'
import type { DetectedSalesPage } from '#/model/saleDetection'
import { addDemoShop } from '../demo/loadDemoData'
import { openItem } from '../items/itemDocuments'
import type { SiteName } from '../sites/frame/SiteName'
import { temporaryBackend } from '../temporaryBackend.testing'
import { webApiServer } from '../webApi/webApiServer'
import { buyListing } from './buyListing'
import { switchComputer } from './computer'

const { backend, newSeller } = temporaryBackend()
/**
 * The API works on the same back end as the direct calls below, so either sees what the other has
 * written.
 */
const api = webApiServer(backend)
const DETECTION = 'rest/v1/sale_detection'

async function openShop(...detectsOn: SiteName[]) {
  const seller = newSeller()
  const username = seller.uid.toLowerCase()
  addDemoShop(backend, seller, username)

  const send = (method: string, path: string, body?: object) =>
    api.request(`/api/${path}`, { method, headers: seller.headers, body: body && JSON.stringify(body) })
  // Each request names one site, and they go one after the other. A site left out stays off, which
  // the tests of an undetected purchase rely on.
  for (const site of detectsOn)
    await send('PUT', 'user/settings', { saleDetection: { [site]: { enabled: true } } })

  // The document is opened again at each call, so a read after a purchase shows what the purchase
  // did.
  const document = (name: string) => openItem(backend, seller, `demo_${name}`)
  const item = (name: string) => document(name).item as Item
  // Item and site listing are matched by title alone, so a test that changes the title on one side
  // would end in the error below.
  function onSite(name: string, site: SiteName) {
    const listings = backend.siteListings.of(backend.siteAccounts.open(site, username))
    const listing = listings.find(({ title }) => title === item(name).generalDetails.title)
    if (!listing) throw new Error(`The ${name} was never on ${site}`)
    return listing
  }

  return {
    seller,
    username,
    send,
    document,
    item,
    onSite,
    buy: (name: string, site: SiteName) => buyListing(backend, onSite(name, site)),
    /** In the item, and on the site. */
    statuses: (name: string, ...sites: SiteName[]) =>
      sites.map((site) => `${Object.keys(item(name).listings[site].status)} ${onSite(name, site).status}`),
    // Newest first and only the first page, so the first hit belongs to the latest purchase.
    async waiting() {
      const answer = await send('POST', `${DETECTION}/fetch_page`, { sortBy: 'EVENT_DATE_NEWEST', page: 1 })
      return ((await answer.json()).result as DetectedSalesPage).hits
    },
  }
}

// Etsy is delisted with the computer off as well, while Poshmark needs it on: only the bag's
// second listing depends on the switch.
test.each([
  ['off', 'listed live'],
  ['on', 'delisted delisted'],
])('the last unit is recorded, and with the computer %s Poshmark is left as "%s"', async (computer, left) => {
  const shop = await openShop('ebay')
  switchComputer(backend, shop.seller, computer === 'on')
  shop.buy('bag', 'ebay')
  shop.buy('camera', 'ebay')

  expect(shop.statuses('bag', 'ebay', 'poshmark')).toEqual(['sold sold', left])
  expect(shop.statuses('camera', 'ebay', 'etsy')).toEqual(['sold sold', 'delisted delisted'])
  // The camera was bought last, so the newest event is its own, and the sale record must carry
  // that event's id.
  const [newest] = await shop.waiting()
  expect(shop.item('camera')).toMatchObject({
    generalDetails: { quantity: '0' },
    listings: {
      ebay: {
        sales: [{ source: 'saleEvent', event_id: newest?.sale.eventId, quantity: 1, price_sold: 189 }],
      },
    },
  })
})

// Detection is on for Poshmark but the bag is bought on eBay, so it is the site of the purchase
// that counts, not the other sites of the item.
test('with the switch off the item stays as it was', async () => {
  const shop = await openShop('poshmark')
  const before = shop.item('bag')
  shop.buy('bag', 'ebay')
  expect([shop.item('bag'), await shop.waiting()]).toEqual([before, []])
})

test('units go one by one, and a listing that offers more than is left is taken down too', async () => {
  const shop = await openShop('ebay', 'mercari')
  switchComputer(backend, shop.seller, true)

  // Stock goes from 3 to 1 with these two purchases. The eBay listing stays live for the unit
  // left, while Mercari's page has sold.
  shop.buy('sneaker', 'mercari')
  shop.buy('sneaker', 'ebay')
  expect(shop.item('sneaker').generalDetails.quantity).toBe('1')
  expect(shop.statuses('sneaker', 'ebay', 'mercari')).toEqual(['listed live', 'delisted sold'])
  expect(shop.item('sneaker').listings.mercari.listedID).toBeNull()

  // This takes the last unit, 1 to 0, but only two of the three were bought on eBay, so its
  // listing would still offer one. It therefore ends delisted, not sold.
  shop.buy('sneaker', 'ebay')
  expect(shop.item('sneaker').generalDetails.quantity).toBe('0')
  expect(shop.statuses('sneaker', 'ebay', 'mercari')).toEqual(['delisted delisted', 'delisted sold'])
})

test('the last unit takes down the page of a listing that has sold, where units sold elsewhere', async () => {
  const shop = await openShop('ebay')
  switchComputer(backend, shop.seller, true)
  // Only the item is told that Poshmark sold; the page on the site is still live. The last unit
  // must take down that page and leave the item's status at sold.
  shop.document('bag').updateListing('poshmark', { status: { sold: true } })
  shop.buy('bag', 'ebay')
  expect(shop.statuses('bag', 'poshmark')).toEqual(['sold delisted'])
})

test('a purchase found late is the sale that the seller has recorded since, unit by unit', async () => {
  const shop = await openShop('depop')
  shop.document('sweater').update({ 'generalDetails.quantity': '9' })
  // The site keeps a count of its own, so both sides are raised to make room for three purchases.
  backend.siteListings.update(shop.onSite('sweater', 'depop'), { details: { Quantity: '9' } })

  const before = { id: 'before', quantity: 2 }
  shop.document('sweater').updateListing('depop', { sales: [before] })
  // The computer is still off, so each purchase is kept unseen, together with the units recorded
  // by then: before/0 and before/1.
  for (const _ of range(3)) shop.buy('sweater', 'depop')
  const since = { id: 'since', quantity: 2, date_sold: 1 }
  shop.document('sweater').updateListing('depop', { sales: [before, since] })

  // Recorded since are since/0 and since/1. The first two purchases claim one each, and the third
  // finds none left and becomes a detected sale. The date_sold of 1 shows that the day plays no
  // part in the match.
  switchComputer(backend, shop.seller, true)
  expect(shop.item('sweater').listings.depop.sales).toEqual([
    before,
    since,
    expect.objectContaining({ source: 'saleEvent' }),
  ])
})

test('the computer finds a purchase when it is switched on, once, and says what it could not delist', async () => {
  const shop = await openShop('poshmark')
  backend.siteAccounts.setRefusals(backend.siteAccounts.open('mercari', shop.username), [
    { kind: 'rateLimit' },
  ])
  shop.buy('jacket', 'poshmark')
  expect(await shop.waiting()).toEqual([])

  // The second switching on must find nothing, as the first has emptied the list of unseen
  // purchases. The single hit expected below proves it, since toMatchObject compares the length of
  // arrays too.
  for (const isOn of [true, false, true]) switchComputer(backend, shop.seller, isOn)

  expect(shop.statuses('jacket', 'ebay', 'mercari')).toEqual(['delisted delisted', 'listed live'])
  expect(await shop.waiting()).toMatchObject([
    { item: { listings: { mercari: { delisting_attempt_messages: [{ type: 'error' }] } } } },
  ])
})

type Shop = Awaited<ReturnType<typeof openShop>>
/**
 * Read at each call, and undefined until the bag has been bought.
 */
const saleOf = (shop: Shop) => shop.item('bag').listings.ebay.sales?.[0]
const salePath = (shop: Shop) => `rest/v1/item/demo_bag/sale/${saleOf(shop)?.id}`

// Each action gets the shop after the purchase, because the path of the sale contains an id that
// exists only from then on. The last one makes no request: it changes the source in the item and
// keeps the event's id, so what waits depends on the item's record too.
test.each<[string, (shop: Shop) => unknown]>([
  ['its details are put', (shop) => shop.send('PUT', salePath(shop), { saleFormItem: { saleRecord: {} } })],
  ['its record is deleted', (shop) => shop.send('DELETE', salePath(shop), {})],
  ['all are cleared', (shop) => shop.send('POST', `${DETECTION}/dismiss_all`)],
  [
    'the app has written a record of its own for it',
    (shop) =>
      shop.document('bag').updateListing('ebay', { sales: [{ ...saleOf(shop), source: 'listingSale' }] }),
  ],
])('an event waits until %s', async (_, act) => {
  const shop = await openShop('ebay')
  shop.buy('bag', 'ebay')
  // Without this check, an event that never came would pass as one that was settled.
  expect(await shop.waiting()).toHaveLength(1)
  await act(shop)
  expect(await shop.waiting()).toEqual([])
})

test.each([
  [1, '1'],
  [null, '0'],
])(
  'deleting a detected sale of quantity %s gives back only the units that it took, and leaves a legacy sale its day',
  async (quantity, stock) => {
    const shop = await openShop('ebay')
    const date_sold = Date.UTC(2024, 5, 1)
    // The legacy record names a marketplace but no day, which stands only in the listing's
    // dateSold. It must have reached the record by the end.
    shop.document('bag').update({ saleRecord: { marketplace: 'ebay' }, 'listings.ebay.dateSold': date_sold })
    shop.buy('bag', 'ebay')
    // The purchase took the stock from 1 to 0. Deletion adds what the record says: a quantity of 1
    // makes it 1 again, null leaves it at 0.
    shop.document('bag').updateListing('ebay', { sales: [{ ...saleOf(shop), quantity }] })
    await shop.send('DELETE', salePath(shop), {})
    expect(shop.item('bag')).toMatchObject({ generalDetails: { quantity: stock }, saleRecord: { date_sold } })
  },
)

// The page decides where the listing goes: live or in review, it is listed again with one unit on
// offer; sold, it cannot be used again, so the listing is delisted and loses its listedID.
test.each([
  ['live', { status: { listed: true }, overrides: { quantity: '1' } }],
  ['inReview', { status: { listed: true }, overrides: { quantity: '1' } }],
  ['sold', { status: { delisted: true }, listedID: null }],
] as const)('a sale is deleted, and the site says that its page is %s', async (status, told) => {
  const shop = await openShop()
  const sales = [
    { id: 'first', date_sold: 1 },
    { id: 'last', date_sold: 2 },
  ]
  // The state after two sales is written by hand, so no detection is needed. Deleting the later
  // sale moves dateSold from 2 back to 1, the day of the one that remains.
  shop.document('bag').update({ 'generalDetails.quantity': '0' })
  shop.document('bag').updateListing('ebay', {
    status: { sold: true },
    'overrides.quantity': '0',
    sales,
    dateSold: 2,
  })
  backend.siteListings.update(shop.onSite('bag', 'ebay'), { status })

  await shop.send('DELETE', 'rest/v1/item/demo_bag/sale/last', {})
  expect(shop.item('bag').listings.ebay).toMatchObject({ ...told, dateSold: 1 })
})

test("nobody reaches another seller's events", async () => {
  const [owner, other] = [await openShop('ebay'), await openShop('ebay')]
  owner.buy('bag', 'ebay')

  expect(await other.waiting()).toEqual([])
  // The id is that of a real event, so the 404 comes from whose it is and not from a wrong id.
  const event = await other.send('POST', `${DETECTION}/get_event`, { event_id: saleOf(owner)?.event_id })
  expect(event.status).toBe(404)
  await other.send('POST', `${DETECTION}/dismiss_all`)
  expect(await owner.waiting()).toHaveLength(1)
})
