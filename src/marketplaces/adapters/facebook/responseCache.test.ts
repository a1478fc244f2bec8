/*
 * Runs one shared cache on fake timers to check its limits on reads and age, then checks the hash
 * by itself. A fresh store before each test restarts the count and the time.
 */
import { getRootComponentCreateCache as cache, cyrb53 } from './responseCache'

const payload = { fb_api_req_friendly_name: 'Categories' }
const read = () => cache.getCachedGraphQlRes(payload)

beforeEach(() => {
  jest.useFakeTimers()
  cache.setCachedGraphQlRes(payload, { tree: [] })
})
afterEach(() => jest.useRealTimers())

test('an answer is served twenty times, each time as a copy', () => {
  // This read is counted too, so only 19 of the 20 below are served.
  Object.assign(read() as object, { tree: null })
  expect(Array.from({ length: 20 }, read)).toEqual([...Array(19).fill({ tree: [] }), undefined])
})

test('an answer is served for 15 minutes, and a later store does not bring it back', () => {
  jest.advanceTimersByTime(15 * 60_000)
  expect(read()).toBeDefined()
  jest.advanceTimersByTime(1)
  // The store finds the old answers expired and starts a record without them.
  cache.setCachedGraphQlRes({ fb_api_req_friendly_name: 'Other' }, {})
  expect(read()).toBeUndefined()
})

test('the hash gives the published values', () => {
  expect([cyrb53(''), cyrb53('abc')]).toEqual(['3338908027751811', '5059922895146125'])
})
