/*
 * Tests bulk sending from the request to the store, with a fake engine in place of the
 * marketplaces and the server. A helper opens a marketplace with liked items, selects them all and
 * returns shortcuts to send and to read what came of it. The tests then move time on in steps and
 * compare the sizes of the groups sent, the saves, the listed items and the batch's label. The
 * expected moments follow from a start delay of 200 ms, groups of five and two calls at a time.
 */
import { range } from 'es-toolkit'
import { from, of } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { connectionActions } from '#/marketplaces/connections/store/connectionActions'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { createOffer } from '#/marketplaces/offers/offerSteps'
import { sendOfferActions as actions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'
import { after, fakeEngine, likedItem, pageOf, pass } from './fakeEngine.testing'

const { batch } = sendOfferSelectors
const VALUES = { percentageOff: '20', countryCode: 'UK' }
const CALL_MS = 300

/**
 * Answers a call with one offer for each item, the plain case of a group that went out whole.
 */
const allSent = ({ items, ...terms }: SendOffersArgs) => items.map((item) => createOffer({ ...terms, item }))
const outcome = () => `${batch.batchLabel(actions.getState())} ${batch.prettyBatch(actions.getState())}`
const listed = () => actions.getState().data.map(({ itemId }) => itemId)

/** A marketplace that is open with so many liked items, all selected. Its feed goes on naming all of them. */
async function openWith(
  count: number,
  marketplaceId: 'poshmark' | 'ebay' = 'poshmark',
  given: object[] = [],
) {
  const engine = fakeEngine()
  const handler = engine.handlers[marketplaceId]
  const items = range(count).map((index) => likedItem(`i${index}`, { marketplaceId, ...given[index] }))
  handler.getEligibleItemsToOffer.mockReturnValue(of(pageOf(items)))
  handler.sendOffers.mockImplementation((args) => after(CALL_MS, allSent(args)))

  async function open() {
    engine.client.loadNextPage()
    engine.client.filterBy({ filter: 'activeMarketplace', value: marketplaceId })
    // Time for the list to load, since toggleSelectAll can only select items that are already
    // there.
    await pass(250)
    actions.toggleSelectAll()
  }
  await open()

  return {
    ...engine,
    handler,
    items,
    open,
    send: (values: object = {}) => engine.client.runBulkSendOffers({ ...VALUES, ...values }),
    groups: () => handler.sendOffers.mock.calls.map(([{ items }]) => items.length),
    // Gives the number of offers in each POST, failed attempts included, so [5, 5, 2] means three
    // saves. Other requests are left out.
    saves: () =>
      engine.request.mock.calls.flatMap(([{ method, data }]) => (method === 'POST' ? data.length : [])),
    errors: () =>
      batch.items(actions.getState()).map(({ marketplaces }) => marketplaces[marketplaceId]?.error),
  }
}

// Two groups start at 200 ms and are answered at 500, when the third starts, to end at 800. The
// second press adds nothing, because its items already belong to the open run. For eBay no save is
// expected, as a handler of type 'api' keeps its own history.
it.each([
  ['poshmark', [5, 5, 2]],
  ['ebay', []],
] as const)('sends to %s in groups of five, two at a time, also when pressed twice', async (id, saved) => {
  const { send, groups, saves, handler, track } = await openWith(12, id)
  send()
  send()
  await pass(200 + CALL_MS - 1)
  expect([groups(), outcome()]).toEqual([[5, 5], 'Sending Offers 0/12'])

  await pass(1 + CALL_MS)
  expect([groups(), saves(), listed(), outcome()]).toEqual([
    [5, 5, 2],
    saved,
    [],
    'All Offers Were Sent 12/12',
  ])
  expect(handler.sendOffers.mock.lastCall?.[0].values).toMatchObject({ percentageOff: 20, countryCode: 'US' })
  expect(actions.getState().totalByMarketplace[id]).toBe(0)
  expect(track).toHaveBeenLastCalledWith('Sending Offers Completed', {
    marketplace_id: id,
    offers: 12,
    offers_sent: 12,
    time_to_complete: 800,
  })
})

// At 100 ms the start delay is still running, so no group goes out. At 300 ms two groups are under
// way: they are heard out and saved, but the other three never start. Leaving the tab does not
// undo the stop, which the run itself remembers.
it.each([
  ['at once', 100, []],
  ['in the middle', 300, [5, 5]],
])('starts no group after a cancel %s, even if the tab is then left', async (_, moment, sent) => {
  const { send, groups, saves } = await openWith(25)
  send()
  await pass(moment)
  actions.batch.stop()
  actions.resetWhenLeaveTheScreen()
  await pass(10_000)
  expect([groups(), saves(), batch.isLoading(actions.getState())]).toEqual([sent, sent, false])
})

// The 25 items make five groups. The second request finds all its items taken by the open run, is
// left with none and is dropped, so the count stays at five.
it('takes no item of a running request again after the tab was left and opened', async () => {
  const { send, open, groups } = await openWith(25)
  send()
  actions.resetWhenLeaveTheScreen()
  await open()
  expect(batch.isLoadingInActiveMarketplace(actions.getState())).toBe(true)
  send()
  await pass(10_000)
  expect(groups()).toEqual([5, 5, 5, 5, 5])
})

// The log-out at 300 ms comes before the answers due at 500, so nothing is saved and the third
// group never starts. Only its two items are listed afterwards, since the first ten may have gone
// out.
it('sends and saves nothing more after a log-out, and does not offer again what was under way', async () => {
  const { send, logOut, open, groups, saves } = await openWith(12)
  send()
  await pass(300)
  logOut()
  await pass(10_000)
  await open()
  expect([groups(), saves(), listed()]).toEqual([[5, 5], [], ['i10', 'i11']])
})

// The groups are 5, 5 and 1. The first is never answered, so its fate is unknown. The second fails
// with a clear error, which also keeps the third from starting, so neither of these needs a
// warning.
it('warns on the cards of a group that was never heard of again, and on no others', async () => {
  const { send, handler, logOut, open } = await openWith(11)
  handler.sendOffers
    .mockReturnValueOnce(new Promise(() => {}))
    .mockRejectedValueOnce(new TralixError('Too many requests'))
  send()
  await pass(300)
  logOut()
  await open()
  const warned = actions.getState().data.filter(({ errors }) => errors.length > 0)
  expect(warned.map(({ itemId }) => itemId)).toEqual(['i0', 'i1', 'i2', 'i3', 'i4'])
})

// The first call fails at once, while the second is under way and still succeeds. The eleventh
// item never starts and gets the first call's message, which makes six failed items and 5/11.
it('fails only the items that did not go out when a call fails, and then takes them again', async () => {
  const { send, handler, groups, saves, errors } = await openWith(11)
  handler.sendOffers.mockRejectedValueOnce(new TralixError('Too many requests'))
  send()
  await pass(200 + CALL_MS)
  expect([groups(), saves(), outcome()]).toEqual([[5, 5], [5], 'Some Errors Found 5/11'])
  expect(errors()).toEqual([...Array(5).fill('Too many requests'), ...Array(5), 'Too many requests'])

  actions.batch.reset()
  actions.toggleSelectAll()
  send()
  // The new run is queued behind the refresh of the first one, hence 2500 ms before its own start
  // delay and call.
  await pass(2500 + 200 + CALL_MS)
  expect(outcome()).toBe('All Offers Were Sent 6/6')
})

// The third group comes up at 500 ms, after the disconnection, and does not reach the handler. Its
// one item, the last, carries the error.
it('stops when the account is disconnected during a run', async () => {
  const { send, groups, errors } = await openWith(11)
  send()
  await pass(300)
  connectionActions.disconnectMarketplace({ marketplaceID: 'poshmark' })
  await pass(CALL_MS)
  expect([groups(), errors().at(-1)]).toEqual([[5, 5], errorMessagesDict.errors.userLoggedOut])
})

// Both items leave the list when the call fails. The refresh, 2500 ms later, brings back only i1,
// the one that the feed still names.
it('lets the web API say what is still due when its answer to a send was lost', async () => {
  const { send, handler, items } = await openWith(2, 'ebay')
  handler.sendOffers.mockRejectedValue(new TralixError('No answer'))
  handler.getEligibleItemsToOffer.mockReturnValue(of(pageOf(items.slice(1))))
  send()
  await pass(3000)
  expect(listed()).toEqual(['i1'])
})

// Four saves of two offers are the first attempt and three retries, after waits of 1, 2 and 4
// seconds. The batch still counts as sent, because saving runs beside it.
it('keeps what was sent off the list while the history is down, and gives up saving in the end', async () => {
  const { send, request, saves, open } = await openWith(2)
  request.mockRejectedValue(new TralixError('Down'))
  send()
  await pass(60_000)
  await open()
  expect([saves(), listed(), outcome()]).toEqual([[2, 2, 2, 2], [], 'All Offers Were Sent 2/2'])
})

// The page arrives at 1000 ms and still names both items, although they were sent by then. The
// check at 1500 comes before the run's own refresh, so it is this page that is tested.
it('keeps what was sent off a page that was asked for before the save', async () => {
  const { send, client, handler, items } = await openWith(2)
  handler.getEligibleItemsToOffer.mockReturnValue(from(after(1000, pageOf(items))))
  send()
  client.loadNextPage()
  await pass(1500)
  expect(listed()).toEqual([])
})

// The handler splits the item into two records, one sent to ann and one failed for ben. The item
// therefore stays listed, and in the total, with ben alone.
it('keeps an item with only the buyers who were not reached', async () => {
  const [ann, ben] = ['ann', 'ben'].map((id) => ({ id, username: '' }))
  const { send, handler } = await openWith(1, 'poshmark', [{ offersTo: [ann, ben] }])
  handler.sendOffers.mockImplementation(async (args) =>
    allSent(args).flatMap((record) => [
      { ...record, item: { ...record.item, offersTo: record.item.offersTo.slice(0, 1) } },
      {
        ...record,
        item: { ...record.item, offersTo: record.item.offersTo.slice(1) },
        status: 'ERROR',
        error: 'Blocked',
      },
    ]),
  )
  send()
  await pass(200)
  expect(actions.getState()).toMatchObject({
    data: [{ offersTo: [ben], errors: ['Blocked'] }],
    totalByMarketplace: { poshmark: 1 },
  })
})

// The first item gets a plain refusal and keeps its message. The second gets the network error,
// after which the offer may have arrived all the same, so the warning is added.
it('warns against a second try where only the answer may have been lost', async () => {
  const { networkError, offers } = errorMessagesDict
  const { send, handler, errors } = await openWith(2)
  handler.sendOffers.mockImplementation(async (args) =>
    allSent(args).map((record, at) => ({ ...record, status: 'ERROR', error: at ? networkError : 'Too low' })),
  )
  send()
  await pass(200)
  expect(errors()).toEqual(['Too low', `${networkError} ${offers.mayHaveArrived}`])
})

// The item priced 0 is held back, so the handler gets a group of one. Its empty answer leaves the
// other item without a result, and both count as failed.
it('sends no item without a price, and counts one without a result as failed', async () => {
  const { send, handler, groups, errors } = await openWith(2, 'poshmark', [{ price: 0 }])
  handler.sendOffers.mockResolvedValue([])
  send()
  await pass(200)
  const { noPrice, notSent } = errorMessagesDict.offers
  expect([groups(), errors(), outcome()]).toEqual([[1], [noPrice, notSent], 'Some Errors Found 0/2'])
})

// Validation throws before any request is emitted, so no batch is set up. That is why the count
// reads 0/0 and the message is on the batch, not on an item.
it('reports refused values as a failure', async () => {
  const { send, groups } = await openWith(1)
  send({ percentageOff: 81 })
  await pass(1000)
  expect([groups(), outcome()]).toEqual([[], 'Some Errors Found 0/0'])
  expect(batch.errors(actions.getState())).toMatch(/^Offer must be/)
})
