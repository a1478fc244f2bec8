/*
 * Tests the inventory API together with the real slice and selectors; only the HTTP adapter and
 * the copy call are mocked. Each test queues answers in `engine`, runs queries, and reads the
 * outcome from the detached store. The clock is fake, so whatever waits on a timer has to go
 * through `afterAllPauses`.
 */
import axios from 'axios'
import { Logger } from '#/core/context/Logger'
import type { SearchBody } from '#/model/search/queryLanguage'
import { detachedInventoryStore } from './detachedInventoryStore.testing'
import { InventoryAPI } from './InventoryAPI'
import { inventoryStateSelectors as select } from './inventoryStateSelectors'

const hit = (item_id: string, title = item_id) => ({ _source: { item_id, item: { title } } })
const answer = (hits: unknown[], total = hits.length) => ({ hits: { total: { value: total }, hits } })

function setUp() {
  const engine = jest.fn<Promise<unknown>, [SearchBody]>()
  const copyItem = jest.fn()
  const elastic = axios.create({
    // Replacing the adapter keeps axios itself in play: it has already turned the body into text,
    // so it is parsed again to let tests inspect it as an object.
    adapter: async (config) => ({
      data: await engine(JSON.parse(config.data)),
      config,
      status: 200,
      statusText: '',
      headers: {},
    }),
  })
  const store = detachedInventoryStore()
  const api = InventoryAPI({ elastic, logger: Logger(), inventoryActions: store.actions, copyItem })
  // The query is read from the store at the moment of the call, so a page set just before counts.
  const search = () => api.querySearchResults({ query: select.searchQuery(store.state) })
  const titles = () => select.results(store.state).map(({ title }) => title)
  return { engine, copyItem, store, api, search, titles }
}

/**
 * Takes work that has already started. Awaiting it first would hang, since the fake clock moves
 * only when told; the async runner also lets promises settle between timers, so pauses set later
 * are run too.
 */
async function afterAllPauses<Result>(work: Promise<Result>) {
  await jest.runAllTimersAsync()
  return work
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('an answer that was overtaken stays out of the store, but its caller gets its total', async () => {
  const { engine, search, titles } = setUp()
  // The first answer takes 500 ms and the second none, so they arrive in reverse order.
  engine.mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(resolve, 500, answer([hit('old')], 7))),
  )
  engine.mockResolvedValueOnce(answer([hit('new')]))

  expect(await afterAllPauses(Promise.all([search(), search()]))).toEqual([7, 1])
  expect(titles()).toEqual(['new'])
})

test('a search fails after four attempts, and no other kind of query hides that or causes it', async () => {
  const { engine, store, api, search } = setUp()
  engine.mockRejectedValue(new Error('down'))
  await afterAllPauses(api.queryStatusMetrics({ query: {} }))
  expect(select.errorDetails(store.state)).toBeNull()

  // Clears the recorded calls but keeps the rejection, so the count below is the search's alone:
  // one attempt and three retries.
  engine.mockClear()
  expect(await afterAllPauses(search())).toBeUndefined()
  expect(engine).toHaveBeenCalledTimes(4)

  engine.mockResolvedValue(answer([]))
  await api.queryInventoryMetrics()
  expect(select.errorDetails(store.state)).not.toBeNull()
  expect(select.isStarting(store.state)).toBe(false)
})

test('rows keep their identity unless their item changed, and hits without an item are passed over', async () => {
  const { engine, store, search } = setUp()
  engine.mockResolvedValueOnce(answer([hit('a'), hit('b')]))
  // The second answer renames b, keeps a and puts three hits without an item between them. Row a
  // must be the same object as before, not just an equal one.
  engine.mockResolvedValueOnce(answer([hit('b', 'renamed'), null, {}, { _source: {} }, hit('a')]))
  await search()
  const [a] = select.results(store.state)
  await search()

  const rows = select.results(store.state)
  expect(rows).toMatchObject([{ title: 'renamed' }, { title: 'a' }])
  expect(rows[1]).toBe(a)
})

test("the last page ends with the engine's window", async () => {
  const { engine, store, search } = setUp()
  engine.mockResolvedValue(answer([hit('a')], 12_000))
  // Page 333 of 30 would start at 9990 and end at 10,020. The start moves back to 10,000 - 30 =
  // 9970, and 12,000 hits still give only 334 pages.
  store.actions.setPageIndex({ page: 333 })
  await search()

  expect(engine).toHaveBeenCalledWith(
    expect.objectContaining({ from: 9970, size: 30, track_total_hits: true }),
  )
  expect(store.state.searchResultMetrics?.pages).toBe(334)
})

test('a failed copy stays until it is dismissed; a made one is searched for and goes by itself', async () => {
  const { engine, copyItem, store, api, titles } = setUp()
  engine.mockResolvedValue(answer([hit('copy')]))
  copyItem.mockRejectedValueOnce(new Error('refused'))
  const copy = () => {
    api.startItemCopy({ itemId: 'a' })
    return afterAllPauses(api.confirmItemCopy({ state: store.state }))
  }

  await copy()
  expect(store.state.copy?.status).toBe('error')
  api.dismissItemCopy()
  expect(store.state.copy).toBeUndefined()

  // The rejection was for one call only. Now the mock returns undefined, which counts as a copy
  // made, and running the timers also takes its notice away.
  await copy()
  expect([titles(), store.state.copy]).toEqual([['copy'], undefined])
})
