/*
 * Checks the reducer, the selectors and the API together on a small store made by hand, without
 * React or a server. Actions run through the real reducer, and the tests then read the state or
 * fresh selectors. The cases cover late answers, a page number beyond the end, the activity of a
 * device and the messages about failed delistings.
 */
import { bindActionCreators } from '@reduxjs/toolkit'
import type { AxiosInstance } from 'axios'
import { minute } from '#/core/dates/timeUnits'
import type { DetectedSalesPage } from '#/model/saleDetection'
import type { SearchListings } from '#/model/search/InventorySearchDocument'
import { SaleDetectionAPI } from './SaleDetectionAPI'
import { saleDetectionSelectors } from './saleDetectionSelectors'
import { getInitialState, type SaleDetectionActions, saleDetectionState } from './saleDetectionState'

function createStore() {
  const store = {
    state: getInitialState(),
    // Selectors close over one state, so they are built again on each call to see the latest.
    select: () => saleDetectionSelectors(store.state),
    actions: bindActionCreators(saleDetectionState.actions, (action) => {
      store.state = saleDetectionState.reducer(store.state, action)
      return action
    }) as SaleDetectionActions,
  }
  return store
}

/**
 * Holds one hit whatever totalPages says, so tests can vary the page count alone.
 */
const pageOf = (eventId: string, totalPages = 1, listings: SearchListings = {}): DetectedSalesPage => ({
  hits: [{ item: { item_id: 'coat', listings }, sale: { eventId, marketplace: 'ebay' } }],
  pagination: { currentPage: 1, totalPages, totalHits: 1, pageSize: 10 },
})

test('a late answer to an earlier request is dropped, also when another screen asked', async () => {
  const store = createStore()
  // Collects one resolver per request, in the order of asking, so the test can settle them in any
  // order.
  const answers: ((result: DetectedSalesPage) => void)[] = []
  const post = () => new Promise((resolve) => answers.push((result) => resolve({ data: { result } })))
  // Each call builds an API of its own, so only a counter shared by them all can tell which
  // request came last.
  const fetchPage = (page: number) =>
    SaleDetectionAPI({ actions: store.actions, client: { post } as unknown as AxiosInstance }).fetchSales({
      sortBy: 'EVENT_DATE_NEWEST',
      page,
    })

  const [earlier, later] = [fetchPage(1), fetchPage(2)]
  // The second request is answered first, and the first one's answer must then change nothing.
  answers[1]?.(pageOf('later'))
  await later
  answers[0]?.(pageOf('earlier'))
  await earlier
  expect(store.state.soldItems).toEqual(pageOf('later').hits)
})

// A page that still exists is kept, one beyond the end falls back to the last, and with no pages
// left the number stops at 1 instead of 0.
test.each([
  [3, 3],
  [2, 2],
  [0, 1],
])('with %i pages left, page 3 becomes page %i', (totalPages, page) => {
  const store = createStore()
  store.actions.setPageIndex({ page: 3 })
  store.actions.setResults(pageOf('sale', totalPages))
  expect(store.select().requestProps().page).toBe(page)
})

// Dates may be numbers or ISO strings. The limit itself is outside: 19 minutes ago is active, 20
// is not.
test.each([
  ['pc', Date.now() - 19 * minute, true],
  ['pc', new Date().toISOString(), true],
  ['pc', Date.now() - 20 * minute, false],
  ['', Date.now(), false],
])('report %#: the device "%s" is active or not', (deviceId, lastPresenceEventDate, isActive) => {
  const store = createStore()
  store.actions.setDeviceInfo({ deviceId, lastPresenceEventDate, version: null })
  expect(store.select().hasActiveConnection()).toBe(isActive)
})

// Etsy is left out because its listing is already down, and eBay's "Queued" because it is no
// error. Only Depop's message has a timestamp, so only its text says how long ago.
test('failed delistings are told only of listings that are still up', () => {
  const store = createStore()
  const failed = { type: 'error', message: 'It failed. Try again.' }
  store.actions.setResults(
    pageOf('sale', 1, {
      etsy: { status: 'delisted', delisting_attempt_messages: [failed] },
      ebay: { status: 'listed', delisting_attempt_messages: [failed, { type: 'info', message: 'Queued' }] },
      depop: {
        status: 'delisting',
        delisting_attempt_messages: [{ ...failed, timestamp: Date.now() - 5 * minute }],
      },
    }),
  )
  expect(
    store
      .select()
      .delistingAttemptMessages('coat')
      .map(({ groupKey }) => groupKey),
  ).toEqual([
    'From eBay delist attempt: It failed. Try again.',
    'From Depop delist attempt (5 mins ago): It failed. Try again.',
  ])
})
