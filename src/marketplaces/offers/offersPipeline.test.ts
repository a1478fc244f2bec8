/*
 * Tests the way from liked listings to items that can get an offer: the match with the inventory,
 * the filter by past offers, the check of a page and the price. The clock is faked and starts at
 * noon UTC on 10 May 2025, so the pauses cost no real time and expiry is judged against a known
 * moment. Streams that wait on timers have to be read through `collect`, which moves that clock.
 */
import { delay, range } from 'es-toolkit'
import { lastValueFrom, map, mergeMap, type Observable, of, toArray } from 'rxjs'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { calculateOfferValue } from '#/model/offerPrice'
import { validateEligibleItemsToOfferResponse } from './eligibleItemToOffer'
import { areEligibleOfferItemInTralix$ } from './inventoryMatch'
import { filterByLastOfferSentAndAddError$, type OfferRecord } from './offerHistory'

const marketplaceId = 'poshmark'

/**
 * `listing` is spread last, so a `status` given there replaces the listed one as a whole. That is
 * how the delisted and sold items below are made.
 */
const listed = (listedID: string, listing: StoredListing<'poshmark'> = {}): StoredItem => ({
  itemID: `item-${listedID}`,
  userID: 'u1',
  listings: { poshmark: { listedID, status: { listed: true }, ...listing } },
})

async function collect<Value>(stream: Observable<Value>) {
  // The stream and the clock have to run together: awaiting the stream first would hang, as
  // nothing would fire its timers. toArray turns an empty stream into an empty list, where
  // lastValueFrom alone would reject.
  const [values] = await Promise.all([lastValueFrom(stream.pipe(toArray())), jest.runAllTimersAsync()])
  return values
}

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-05-10T12:00Z') }))
afterEach(() => jest.useRealTimers())

it('takes 2,000 liked listings through in order, 40 to a request and two requests at once', async () => {
  // Wraps an answer in a delay and records the size and start of each request, and how many ran at
  // the same time.
  function slowEndpoint<Answer>(answer: (listingIds: string[]) => Answer) {
    const seen = { sizes: [] as number[], starts: [] as number[], running: 0, mostAtOnce: 0 }
    async function request({ listingIds = [] }: { listingIds?: string[] }) {
      seen.sizes.push(listingIds.length)
      seen.starts.push(Date.now())
      seen.mostAtOnce = Math.max(seen.mostAtOnce, ++seen.running)
      // Every third answer is overtaken by later ones.
      await delay(seen.sizes.length % 3 === 0 ? 3000 : 1000)
      seen.running--
      return answer(listingIds)
    }
    return { seen, request }
  }
  const inventory = slowEndpoint((listingIds) => listingIds.map((id) => listed(id)))
  // An answer without hits reads as no offers at all, so the second step drops nothing.
  const history = slowEndpoint(() => ({}))
  const listingIds = range(2000).map(String)
  const start = Date.now()

  const items = await collect(
    areEligibleOfferItemInTralix$(
      { getItemsByListingIds: inventory.request },
      { eligibleItemsToOffer: listingIds.map((listingId) => ({ listingId })), marketplaceId },
    ).pipe(
      map(({ eligibleItem }) => eligibleItem),
      toArray(),
      mergeMap((eligibleItemsToOffer) =>
        filterByLastOfferSentAndAddError$(
          { getOffers: history.request },
          { eligibleItemsToOffer, marketplaceId },
        ),
      ),
    ),
  )

  expect(items.map(({ listingId }) => listingId)).toEqual(listingIds)
  for (const { seen } of [inventory, history]) {
    // 2,000 identifiers in groups of 40 make 50 requests.
    expect(seen).toMatchObject({ sizes: Array(50).fill(40), mostAtOnce: 2 })
  }
  // The first two groups wait out their 200 ms side by side. Their answers take 1000 ms, which
  // frees a place at 1200, and the third group then waits its own 200 ms, so it starts at 1400.
  expect(inventory.seen.starts.slice(0, 3).map((time) => time - start)).toEqual([200, 200, 1400])
  const [first = 0, , third] = history.seen.starts
  // The same reckoning with the history's pause: 1000 ms for the answer and 300 ms of waiting.
  expect(third).toBe(first + 1300)
})

it('drops what is not listed and completes the rest from the inventory', async () => {
  const coat: StoredItem = {
    ...listed('1', { overrides: { sku: '', price: '30' }, dateListed: 2000, dateCreated: 1000 }),
    generalDetails: { sku: 'C-1', cost: '4.5', title: 'Coat', price: '20', brand: 'Acme' },
  }
  // The delisted copy of listing 1 comes after the listed one, so it would win the look-up if it
  // were not filtered out first. Listing 2 is sold and listing 3 is not stored, so only the coat
  // remains.
  const inventory = [
    coat,
    listed('1', { status: { delisted: true } }),
    listed('2', { status: { sold: true } }),
  ]
  const eligibleItemsToOffer = ['1', '2', '3'].map((listingId) => ({ listingId, marketplacePrice: 25 }))

  const pairs = await collect(
    areEligibleOfferItemInTralix$(
      { getItemsByListingIds: async () => inventory },
      { eligibleItemsToOffer, marketplaceId },
    ),
  )
  expect(pairs.map(({ eligibleItem }) => eligibleItem)).toMatchObject([
    {
      itemId: 'item-1',
      title: 'Coat',
      sku: '',
      brand: '',
      costOfGoods: 4.5,
      price: 30,
      marketplacePrice: 25,
      listedAt: '1970-01-01T00:00:02.000Z',
    },
  ])
})

describe('the history of offers', () => {
  // Date.UTC counts months from 0, so 4 is May.
  const may = (day: number) => new Date(Date.UTC(2025, 4, day)).toISOString()
  // The identifier is a number here and the string '7' in the entry, so these cases also need both
  // sides compared as strings. Each offer runs for one day.
  const offer = (day: number, error?: string): OfferRecord => ({
    status: error === undefined ? 'SENT' : 'ERROR',
    error,
    item: { listing_id: 7 },
    offer: { created_at: may(day), expires_at: may(day + 1) },
  })

  // Lists of records run newest first, as the filter expects. An offer of 5 May ran out on 6 May,
  // while one of 10 May stands until 11 May. A failure is shown only if its offer expires no
  // earlier than the start of yesterday, which leaves out the one of 5 May.
  it.each<[string, string, OfferRecord[], object[]]>([
    ['keeps an item liked after its last offer', may(6), [offer(5)], [{ errors: [] }]],
    ['drops one liked before it', may(4), [offer(5), offer(2)], []],
    ['keeps one without a like date whose offer has run out', '', [offer(5)], [{ errors: [] }]],
    ['drops one without a like date whose offer stands', '', [offer(10)], []],
    ['shows the last failure', may(4), [offer(10, 'Too low'), offer(9, 'Older')], [{ errors: ['Too low'] }]],
    ['forgets an old failure', may(4), [offer(5, 'Too low')], [{ errors: [] }]],
  ])('%s', async (_, likedAt, records, expected) => {
    const getOffers = async () => ({ hits: { hits: records.map((_source) => ({ _source })) } })
    const eligibleItemsToOffer = [{ listingId: '7', likedAt, errors: [] }]
    const items = await collect(
      filterByLastOfferSentAndAddError$({ getOffers }, { eligibleItemsToOffer, marketplaceId }),
    )
    expect(items).toMatchObject(expected)
  })
})

it('cleans a page, and fails it for one bad record', async () => {
  const entry = { id: '1', itemId: 'i1', userId: 'u1', listingId: '7', listingUrl: 'url', marketplaceId }
  const validate = (...data: object[]) =>
    lastValueFrom(of({ data, meta: { lastFetchAt: 'now' } }).pipe(validateEligibleItemsToOfferResponse()))

  const { data } = await validate({ ...entry, likes: '', price: '12.50', condition: null, eligibleAt: 1 })
  expect(data[0]).toMatchObject({ likes: 0, price: 12.5, condition: '', category: { id: '' } })
  expect(data[0]).not.toHaveProperty('eligibleAt')
  await expect(validate(entry, { ...entry, listingUrl: '' })).rejects.toThrow('Listing URL')
})

// 15 percent off 19.99 leaves 16.9915, rounded to 16.99. A custom price of '12' wins and becomes a
// number, but a custom 0 counts as none, so 100 gives 85. A missing marketplacePrice gives 0 and
// does not fall back to `price`.
it.each([
  [{ price: 19.99 }, 16.99, false],
  [{ price: 19.99, customOffers: { i1: { offerPrice: '12' } } }, 12, true],
  [{ price: 100, customOffers: { i1: { offerPrice: 0 } } }, 85, false],
  [{ price: 100, offerPriceBasedOn: 'marketplacePrice' }, 0, false],
])('15 percent off %j is %d', (terms, offerPrice, isCustomOfferPrice) => {
  expect(calculateOfferValue({ itemId: 'i1', percentageOff: 15, ...terms })).toEqual({
    offerPrice,
    isCustomOfferPrice,
  })
})
