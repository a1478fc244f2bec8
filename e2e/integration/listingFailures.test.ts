/*
 * Breaks listing and delisting at one step after another and checks that the caller's answer, the
 * marketplace and the stored item still fit together. Marketplaces driven by the app are played by
 * a handler whose hooks fail before or after the work is done; those behind the web API are broken
 * by faults in the backend. An outcome that cannot be saved is kept as a note on the device and
 * written later, so many tests reopen the item before they read it. All tests share one bench and
 * seller, so faults and mocks must be undone after each test.
 */
import { disableNetwork, enableNetwork } from 'firebase/firestore'
import { lastValueFrom } from 'rxjs'
import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import * as localSession from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'
import { ItemAPI } from '#/item/ItemAPI'
import { delistErrorText } from '#/item/listing/delistAll'
import type { ListingConnection } from '#/item/listing/listingRules'
import { onActionEnd } from '#/item/listing/runningActions'
import { ListingNotFoundError } from '#/marketplaces/errors'
import type { CookieHandler } from '#/marketplaces/handler/MarketplaceHandler'
import { orNoAnswer } from '#/marketplaces/requests/orNoAnswer'
import type { Item } from '#/model/item/Item'
import { isMobileMarketplace, MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { Fault } from '../../backend/controls/Faults'
import { controls } from '../support/controls'
import { eventually, type ItemBench, itemBench } from './support/itemBench'

type Action = 'list' | 'delist'

const ACTIONS: Action[] = ['list', 'delist']

/**
 * What each action expects: the status before and after it, the end of the warning when no answer
 * came, and the field that stores its messages.
 */
const WORDS = {
  list: {
    before: 'notListed',
    after: 'listed',
    noAnswer: 'did not answer. The item may be listed there: please check before you list it again.',
    messages: 'listingAttemptMessages',
  },
  delist: {
    before: 'listed',
    after: 'delisted',
    noAnswer: 'did not answer. The item may still be listed there: please check.',
    messages: 'delistingAttemptMessages',
  },
} as const

let bench: ItemBench

beforeAll(async () => {
  bench = await itemBench()
})

// The seller is shared, so a fault left in place would break the next test as well.
afterEach(() => controls.clearFaults(bench.seller))

const addFault = (fault: Fault) => controls.addFault(bench.seller, fault)

/**
 * Resolves to undefined when all went well and to a list of messages when the attempt failed or
 * could not be saved. An item that may not be listed at all makes it reject instead.
 */
const run = (action: Action, item: Item, marketplace: ListingConnection) =>
  bench.api[action]({ item, marketplace, marketplaceID: marketplace.marketplaceID })

/** The status, whether a live listing is named, and the stored message. */
async function told(item: Item, marketplaceID: 'poshmark' | 'ebay', action: Action) {
  // The status is an object with one key per state. Joining the keys lets two states set at once
  // show up as a mismatch, such as 'listed,sold'. An empty listedID becomes undefined, which
  // toEqual treats like a missing one.
  const listing = (await bench.stored(item)).listings[marketplaceID]
  return {
    status: Object.keys(listing.status).join(),
    listedID: listing.listedID || undefined,
    message: listing[WORDS[action].messages]?.[0]?.message,
  }
}

describe('on a marketplace that the app drives', () => {
  const poshmark: ListingConnection = {
    marketplaceID: 'poshmark',
    status: 'connected',
    user: { id: 'u1' },
    cookies: 'jwt=1',
  }
  const notes = getStorage('attempts')
  // A copy of the notes as key and text, so that a test can put them back after the app has worked
  // them off.
  const allNotes = () => notes.getAllKeys().map((key) => [key, notes.getString(key) ?? ''] as const)

  /** The marketplace: what is for sale there, and what happens around its work. */
  let site: { live: string[]; made: number; before?(): unknown; after?(): unknown }

  // Installs the fake marketplace and returns an item ready for the action. The handler reads the
  // outer site variable at each call, so hooks may be set or replaced after this has run.
  async function prepare(action: Action) {
    site = { live: [], made: 0 }
    const handler = bench.dependencies.handlers.poshmark as CookieHandler
    bench.dependencies.handlers.poshmark = {
      ...handler,
      getCategorySpecifics: async () => ({}),
      async list() {
        // A hook that fails here leaves the marketplace untouched. One that fails in after leaves
        // a live listing that the caller never hears about.
        await site.before?.()
        const listedID = `p${++site.made}`
        site.live.push(listedID)
        await site.after?.()
        return { listedID, listingURL: `https://poshmark.example/listing/${listedID}` }
      },
      async delist({ item }: { item: Item }) {
        await site.before?.()
        // Removes only the listing that the given item names, so an item without the right
        // listedID would take nothing down.
        site.live = site.live.filter((id) => id !== item.listings.poshmark.listedID)
        await site.after?.()
      },
    }
    const draft = await bench.addItem()
    // A listing has to exist before it can be delisted. Its events are then dropped, so that tests
    // count only those of the action itself.
    if (action === 'delist') await run('list', draft, poshmark)
    bench.events.length = 0
    // Read again because listing has changed the stored item since the draft was made.
    return bench.api.getItem(draft.itemID)
  }

  // Stands for the next start of the app with a working server: it opens the item and waits until
  // every note has been worked off.
  async function reopen({ itemID }: Item) {
    await controls.clearFaults(bench.seller)
    const stop = bench.api.initialize(itemID)
    await eventually(() => expect(allNotes()).toEqual([]))
    stop()
  }

  const STATUS = { path: '/api/rest/v1/item/*/status' }
  const refuse = () => Promise.reject(new TralixError('Refused'))
  // orNoAnswer marks the failure as one that leaves open whether the marketplace acted, unlike the
  // plain refusal above.
  const loseAnswer = () => orNoAnswer(Promise.reject(new Error('The request timed out')))
  // Without a count the fault stays until the faults are cleared.
  const refuseWrites = (times?: number) => addFault({ effect: 'refuseWrites', times })

  /** Nothing is written from here on, and the device keeps what it holds at this moment. */
  let notesAtClosing: ReturnType<typeof allNotes>
  // The test process cannot really stop here, so the notes are copied at this moment and all later
  // writes are refused. Whatever the running attempt still does to its notes is undone when the
  // test puts the copy back.
  async function closeApp() {
    notesAtClosing = allNotes()
    await refuseWrites()
    return loseAnswer()
  }

  interface Break {
    at: string
    arrange(): unknown
    /** Whether the marketplace did the work, and whether the item ends up knowing that. */
    acted: boolean
    /**
     * When left out, the item is expected to end in the status it had before the action.
     */
    known?: boolean
    /** What the caller is told, and what the item says in the end. */
    returned?: string
    /**
     * When left out, the item must end up without a message.
     */
    kept?: string
  }

  // Builds the cases for one action. A clear refusal is told and kept as it is; a lost answer
  // becomes a warning to check, whether or not the marketplace acted. Refused writes alone leave
  // no message on the item, because the outcome itself is saved after reopening.
  const breaks = (action: Action): Break[] => {
    const noAnswer = `Poshmark ${WORDS[action].noAnswer}`
    const says = (message: string) => ({ returned: message, kept: message })
    // Returns a function instead of setting the hooks at once: the cases are built while tests are
    // being declared, before prepare has created site.
    const on = (hooks: Partial<typeof site>) => () => Object.assign(site, hooks)
    return [
      { at: 'nothing', arrange() {}, acted: true, known: true },
      {
        at: 'analytics',
        // Tracking that throws must change neither the result nor what is stored.
        arrange: () =>
          jest.spyOn(bench.dependencies.productAnalytics, 'track').mockImplementation(() => {
            throw new Error('down')
          }),
        acted: true,
        known: true,
      },
      {
        at: 'the status request, refused',
        // This request comes before the marketplace is asked, so its failure proves that nothing
        // happened there. That holds for the lost answer in the next case too, which therefore
        // gives a plain network error and no warning to check.
        arrange: () => addFault({ ...STATUS, effect: 'fail', status: 500, message: 'Not now' }),
        acted: false,
        ...says('Not now'),
      },
      {
        at: 'the status request, its answer lost',
        arrange: () => addFault({ ...STATUS, effect: 'dropAnswer' }),
        acted: false,
        ...says(errorMessagesDict.networkError),
      },
      { at: 'the marketplace, refusing', arrange: on({ before: refuse }), acted: false, ...says('Refused') },
      { at: 'the request, lost', arrange: on({ before: loseAnswer }), acted: false, ...says(noAnswer) },
      { at: 'the answer, lost', arrange: on({ after: loseAnswer }), acted: true, ...says(noAnswer) },
      {
        at: 'the answer, lost, and every write',
        arrange: on({ before: refuseWrites, after: loseAnswer }),
        acted: true,
        ...says(noAnswer),
      },
      {
        at: 'a refusal and every write',
        arrange: on({ before: () => refuseWrites().then(refuse) }),
        acted: false,
        ...says('Refused'),
      },
      { at: 'one write', arrange: on({ after: () => refuseWrites(1) }), acted: true, known: true },
      {
        at: 'every write',
        arrange: on({ after: refuseWrites }),
        acted: true,
        known: true,
        returned: `Poshmark ${WORDS[action].after} the item, but that could not be saved yet. It will be saved as soon as you are back online.`,
      },
      ...[false, true].map((acted) => ({
        at: `the app, closed ${acted ? 'after' : 'before'} the marketplace acts`,
        arrange: on({ [acted ? 'after' : 'before']: closeApp }),
        acted,
        ...says(noAnswer),
      })),
    ]
  }

  afterEach(() => jest.restoreAllMocks())

  describe.each(ACTIONS)('%s', (action) => {
    test.each(breaks(action))('broken at $at', async ({ arrange, acted, known, returned, kept }) => {
      const item = await prepare(action)
      // Otherwise the notes copied in an earlier case would be put back in this one.
      notesAtClosing = []
      await arrange()

      const result = (await run(action, item, poshmark))?.map(({ message }) => message).join()
      // Does nothing unless the case closed the app; then it restores what the device held at that
      // moment.
      for (const [key, note] of notesAtClosing) notes.set(key, note)
      await reopen(item)

      const status = WORDS[action][known ? 'after' : 'before']
      expect(result).toBe(returned)
      // p1 is live if a listing was made or a delisting was not. For delist with acted false,
      // false === false gives ['p1']; with acted true the list is empty.
      expect(site.live).toEqual(acted === (action === 'list') ? ['p1'] : [])
      // After a listing whose answer was lost, p1 is live while the item says notListed, so the
      // stored message is the only hint the seller has.
      expect(await told(item, 'poshmark', action)).toEqual({
        status,
        listedID: status === 'listed' ? 'p1' : undefined,
        message: kept,
      })
    })

    test('pressed twice, and once more with the item as it was, acts once', async () => {
      const item = await prepare(action)
      const statuses: string[] = []
      // Records the stored status each time the marketplace is asked. A single entry at the end
      // shows that three runs led to one call, and that 'listing' or 'delisting' was saved before
      // it.
      site.before = async () => statuses.push((await told(item, 'poshmark', action)).status)

      const results = await Promise.all([run(action, item, poshmark), run(action, item, poshmark)])
      expect(bench.eventNames()).toEqual(
        action === 'list'
          ? ['Listing Process Started', 'Listing Listed']
          : ['Delist Process Started', 'Listing Delisted'],
      )
      // The third run passes the item as it was before the action, and must neither act again nor
      // report an error.
      expect([...results, await run(action, item, poshmark)]).toEqual([undefined, undefined, undefined])
      expect(statuses).toEqual([`${action}ing`])
    })
  })

  test('a delisting asked for during the listing takes the new listing down', async () => {
    const item = await prepare('list')
    // The delisting gets an item read before the listing existed. The fake removes only what the
    // item names, so an empty live list shows that the new id reached it.
    await Promise.all([run('list', item, poshmark), run('delist', item, poshmark)])
    expect(site).toEqual({ made: 1, live: [] })
    expect(await told(item, 'poshmark', 'delist')).toEqual({ status: 'delisted' })
  })

  test('a delisting does not write over a sale that came in since the item was read', async () => {
    const item = await prepare('delist')
    // Changes the stored item behind the app's back, so the item in hand still says listed.
    await controls.updateDocument(bench.seller, bench.pathOf(item.itemID), {
      'listings.poshmark.status': { sold: true },
    })
    expect(await run('delist', item, poshmark)).toBeUndefined()
    expect(await told(item, 'poshmark', 'delist')).toEqual({ status: 'sold', listedID: 'p1' })
  })

  test('listing again after a success that was not saved saves it, and lists nothing', async () => {
    const item = await prepare('list')
    site.after = refuseWrites
    await run('list', item, poshmark)
    // Writes are still refused, so the success is reported as unsaved again.
    expect(await run('list', item, poshmark)).toHaveLength(1)
    await controls.clearFaults(bench.seller)

    // With writes working, the noted success is saved. Listing anew would have left p1 and p2
    // live.
    expect(await run('list', item, poshmark)).toBeUndefined()
    expect(site.live).toEqual(['p1'])
    expect(await told(item, 'poshmark', 'list')).toEqual({ status: 'listed', listedID: 'p1' })
  })

  // Writes one outcome twice, then lists again and marks listings by hand. Of all these only three
  // differ, p1, p2 and p3, so three dates are expected.
  test('each listing is dated once, however often its outcome is written, and the first day stays', async () => {
    const item = await prepare('list')
    const dates = async () => {
      const { dateListed, lastDateListed } = (await bench.stored(item)).listings.poshmark
      return [dateListed, lastDateListed]
    }
    site.after = refuseWrites
    await run('list', item, poshmark)
    const noted = allNotes()
    await reopen(item)
    // Putting the notes back makes the second reopening write the same outcome again, as if the
    // first had stopped before removing them.
    for (const [key, note] of noted) notes.set(key, note)
    await reopen(item)
    const [firstDay] = await dates()
    expect(await dates()).toEqual([expect.any(Number), [firstDay]])

    // Without this the next delisting would have its writes refused too.
    site.after = undefined
    await run('delist', await bench.api.getItem(item.itemID), poshmark)
    await run('list', await bench.api.getItem(item.itemID), poshmark)
    // The second listing is already p2, so the first round adds no date. p3 adds one, and its
    // repetition none.
    for (const listingID of ['p2', 'p3', 'p3']) {
      await bench.api.markAsListed({
        item: await bench.api.getItem(item.itemID),
        marketplaceID: 'poshmark',
        marketplace: poshmark,
        listingURL: `https://poshmark.example/listing/${listingID}`,
        listingID,
      })
    }
    expect(await dates()).toEqual([firstDay, [firstDay, expect.any(Number), expect.any(Number)]])
  })

  test('no more units are listed than there are, and none without stock', async () => {
    // Needed for the fake marketplace it installs; the item it adds is not used.
    await prepare('list')
    // The listing asks for three units while the stock changes below. The same item is passed each
    // time, so the stock must come from what is stored and not from the item in hand.
    const item = await bench.addItem({ 'listings.poshmark.overrides.quantity': '3' })
    const list = jest.spyOn(bench.dependencies.handlers.poshmark, 'list')
    const setStock = (quantity: string) =>
      controls.updateDocument(bench.seller, bench.pathOf(item.itemID), {
        'generalDetails.quantity': quantity,
      })

    await setStock('0')
    await expect(run('list', item, poshmark)).rejects.toThrow('out of stock')
    await setStock('2')
    await run('list', item, poshmark)
    const { listings } = await bench.stored(item)
    // One call in all shows that the attempt without stock never reached the marketplace. Three
    // wanted and two in stock give '2', which is also written back to the listing.
    expect(list.mock.calls.map(([args]) => args.item.listings.poshmark.overrides.quantity)).toEqual(['2'])
    expect(listings.poshmark).toMatchObject({ status: { listed: true }, overrides: { quantity: '2' } })
  })

  test('an outcome that was not saved does not undo a sale recorded since', async () => {
    const item = await prepare('list')
    site.after = refuseWrites
    await run('list', item, poshmark)
    await controls.updateDocument(bench.seller, bench.pathOf(item.itemID), {
      'listings.poshmark.status': { sold: true },
    })
    await reopen(item)
    // The sale stays, and the address of the page that went up is kept in the message, as the item
    // no longer names it as its listing.
    expect(await told(item, 'poshmark', 'list')).toEqual({
      status: 'sold',
      message: expect.stringContaining('https://poshmark.example/listing/p1'),
    })
  })

  test('the page of a sold listing is taken down once, where it may offer units that sold elsewhere', async () => {
    const { itemID } = await prepare('delist')
    const api = ItemAPI({ ...bench.dependencies, connectionOf: async () => poshmark as never })
    // delistAll returns a pair: a stream of the progress per marketplace, whose last value is the
    // outcome, and a promise for the end of the work.
    const delistAll = async () =>
      (await lastValueFrom(api.delistAll({ item: await api.getItem(itemID) })[0])).poshmark
    const sell = (marketplace: string) =>
      controls.updateDocument(bench.seller, bench.pathOf(itemID), {
        [`listings.${marketplace}.status`]: { sold: true },
        // A sale need not name the marketplace of its listing.
        [`listings.${marketplace}.sales`]: [{ id: marketplace }],
      })

    await sell('poshmark')
    // Sold here and nowhere else, so there is no reason to touch the page.
    expect(await delistAll()).toMatchObject({ status: 'idle' })
    await sell('ebay')
    // A failed attempt must not count as the one take-down, or the next call would have nothing
    // left to do.
    site.before = refuse
    expect(delistErrorText(await delistAll())).toBe('Refused')
    // A page that is already gone counts as taken down.
    site.before = () => Promise.reject(new ListingNotFoundError())
    expect(await delistAll()).toMatchObject({ status: 'success' })
    // The status stays sold but the listedID is gone, and the call after this one finds nothing to
    // do.
    expect(await told(await api.getItem(itemID), 'poshmark', 'delist')).toEqual({ status: 'sold' })
    expect(await delistAll()).toMatchObject({ status: 'idle' })
  })

  test('the warning outlasts a refusal and delisting everywhere, until the seller says what is true', async () => {
    const draft = await prepare('list')
    const warning = `Poshmark ${WORDS.list.noAnswer}`
    site.after = loseAnswer
    await run('list', draft, poshmark)
    // The old draft does not lead to a second listing; it only brings the warning back. Passing
    // the item as freshly read, as below, does go to the marketplace again.
    expect(await run('list', draft, poshmark)).toMatchObject([{ message: warning }])
    site.before = refuse
    await run('list', await bench.api.getItem(draft.itemID), poshmark)

    const item = await bench.api.getItem(draft.itemID)
    const api = ItemAPI({ ...bench.dependencies, connectionOf: async () => poshmark as never })
    const [progress] = api.delistAll({ item })
    // The newer refusal says nothing about the first attempt, which may still be live, so the
    // warning has to win over it.
    expect(delistErrorText((await lastValueFrom(progress)).poshmark)).toBe(warning)
    expect(site.made).toBe(1)

    // The seller's own word settles the open question. The warning goes, and the later refusal
    // becomes the first message.
    await bench.api.markAsNotListed({ item, marketplaceID: 'poshmark' })
    expect(await told(item, 'poshmark', 'list')).toEqual({ status: 'notListed', message: 'Refused' })
  })

  test.each([
    { meanwhile: 'elsewhere', values: {}, status: 'delisted' },
    { meanwhile: 'there, detected', values: { 'listings.poshmark.status': { sold: true } }, status: 'sold' },
  ])(
    'a listing that goes up after the last unit sold $meanwhile is taken down again',
    async ({ values, status }) => {
      const item = await prepare('list')
      // The stock runs out between the app's checks and the moment the listing goes up, so only a
      // check after listing can notice it.
      site.before = () =>
        controls.updateDocument(bench.seller, bench.pathOf(item.itemID), {
          'generalDetails.quantity': '0',
          ...values,
        })

      expect(await run('list', item, poshmark)).toMatchObject([
        { message: expect.stringContaining('taken down again') },
      ])
      expect(site).toMatchObject({ made: 1, live: [] })
      // A sale recorded on this marketplace outranks the take-down, so the second case ends as
      // sold and not as delisted.
      expect(await told(item, 'poshmark', 'list')).toEqual({ status })
    },
  )

  test('a take-down that fails after its outcome had to wait is announced', async () => {
    const item = await prepare('list')
    site.after = refuseWrites
    await run('list', item, poshmark)
    // Set only now, because the same hook would have refused the listing above. The stock must
    // likewise reach 0 before the faults are cleared, as the waiting outcome is saved once writes
    // work again.
    site.before = refuse
    await controls.updateDocument(bench.seller, bench.pathOf(item.itemID), { 'generalDetails.quantity': '0' })
    await controls.clearFaults(bench.seller)

    const messages = [{ message: expect.stringContaining('could not be taken down') }, { message: 'Refused' }]
    // Nobody is waiting for a result by now, so the failure has to be announced, together with the
    // item's title.
    await eventually(() =>
      expect(jest.mocked(bench.dependencies.announce).mock.lastCall).toMatchObject([
        { props: { messages } },
        'Red wool coat',
      ]),
    )
  })

  test('the end of an attempt is not counted for a seller who has signed in since', async () => {
    const item = await prepare('list')
    // The account changes after the marketplace has acted, so the start is counted and the end is
    // not.
    site.after = () => jest.spyOn(localSession, 'getLocalUserId').mockReturnValue('another')
    await run('list', item, poshmark)
    expect(bench.eventNames()).toEqual(['Listing Process Started'])
  })

  test('a dozen delistings of one item are all at their marketplaces at once, and all are stored', async () => {
    const ids = MARKETPLACES.filter(isMobileMarketplace)
    const item = await bench.addItem(
      Object.fromEntries(ids.map((id) => [`listings.${id}`, { status: { listed: true }, listedID: id }])),
    )
    const allAsked = Promise.withResolvers<void>()
    let asked = 0
    function delist() {
      // No call is answered until the last one has arrived. If any delisting waited for another to
      // finish, the test would hang until its time limit.
      if (++asked === ids.length) allAsked.resolve()
      return allAsked.promise
    }
    const handlers = Object.fromEntries(
      ids.map((marketplaceID) => [marketplaceID, { type: 'non-api', marketplaceID, delist }]),
    )
    const connectionOf = async (marketplaceID: string) => ({ ...poshmark, marketplaceID }) as never

    await ItemAPI({ ...bench.dependencies, connectionOf, handlers: handlers as never }).delistAll({ item })[1]
    const { listings } = await bench.stored(item)
    // Outcomes that arrive together are written to one item, and none may overwrite another.
    // Listing the ids that are not delisted names the culprits when this fails.
    expect(ids.filter((id) => !listings[id].status.delisted)).toEqual([])
  })

  test('without a network, an outcome and an edit are said to be unsaved, and arrive when it is back', async () => {
    const item = await prepare('list')
    const { database } = bench.dependencies
    let saving: Promise<unknown> | undefined
    // The network goes only after the marketplace has acted, so the listing is real while its
    // outcome cannot be saved.
    site.after = async () => {
      await disableNetwork(database)
      jest.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
        // Ends each request at once without a response, so callers fail right away and need not
        // wait for a timeout.
        Object.assign(this, { readyState: 4 }).onreadystatechange?.(new Event('readystatechange'))
      })
      // Not awaited here, so that the edit runs beside the listing. The catch turns its failure
      // into text and keeps it from counting as unhandled until it is read below.
      saving = bench.api
        .save({ base: item, mutations: { labels: ['offline'] } })
        .catch(({ message }) => message)
    }

    expect(await run('list', item, poshmark)).toMatchObject([
      { message: expect.stringContaining('not be saved') },
    ])
    expect(await saving).toContain('not saved yet')
    // Requests must work again before the network returns, or the waiting changes could not
    // arrive.
    jest.restoreAllMocks()
    const refreshCards = jest.fn()
    // Subscribed before the network is back, since the end of the action could otherwise pass
    // unheard.
    const stop = onActionEnd(refreshCards)
    await enableNetwork(database)
    await eventually(async () =>
      expect(await bench.stored(item)).toMatchObject({
        labels: ['offline'],
        listings: { poshmark: { status: { listed: true }, listedID: 'p1' } },
      }),
    )
    await eventually(() => expect(refreshCards).toHaveBeenCalled())
    stop()
  }, 60_000)

  test('an invalid listing is refused before anything is sent or tracked', async () => {
    await prepare('list')
    const item = await bench.addItem({ 'listings.poshmark.overrides.title': '' })
    await expect(run('list', item, poshmark)).rejects.toMatchObject({ errors: ['Title is a required field'] })
    // prepare emptied the events, so an empty list shows that not even a start was tracked.
    expect([site.made, bench.events]).toEqual([0, []])
  })
})

// The same actions where the backend talks to the marketplace. A refusal by the marketplace is
// stored with the item, while failures of the request itself only reach the caller. A 409 passes
// its message on; a 500 or a lost answer leaves the outcome open and gives the warning.
describe.each(ACTIONS)('%s through the web API', (action) => {
  const target = { path: `/api/item/*/${action}` }
  const noAnswer = `eBay ${WORDS[action].noAnswer}`
  const expired = getMarketplaceConnectionExpiredError('ebay')

  test.each<{ at: string; fault?: Fault; acted: boolean; returned: string; kept?: string }>([
    { at: 'the marketplace, refusing', acted: false, returned: expired, kept: expired },
    {
      at: 'the web API, refusing',
      fault: { ...target, effect: 'fail', status: 409, message: 'Not now' },
      acted: false,
      returned: 'Not now',
    },
    {
      at: 'a server error',
      fault: { ...target, effect: 'fail', status: 500 },
      acted: false,
      returned: noAnswer,
    },
    { at: 'the answer, lost', fault: { ...target, effect: 'dropAnswer' }, acted: true, returned: noAnswer },
  ])('broken at $at, and then repeated', async ({ fault, acted, returned, kept }) => {
    const { account, connection } = await bench.connect('ebay')
    const draft = await bench.addItem()
    if (action === 'delist') await run('list', draft, connection)
    // Read once before the action, so the repetition below starts from the same, by then possibly
    // outdated, item.
    const item = await bench.api.getItem(draft.itemID)

    // Compares both sides at once: the site has one live listing exactly when the item should be
    // listed, and the item must name that listing's id.
    async function expectBothToBe(status: string, message?: string) {
      const live = (await account.listings()).filter((listing) => listing.status === 'live')
      expect(live).toHaveLength(status === 'listed' ? 1 : 0)
      expect(await told(item, 'ebay', action)).toEqual({ status, listedID: live[0]?.id, message })
    }

    // Either way the trouble strikes once, so the repetition meets a working server.
    await (fault ? addFault({ ...fault, times: 1 }) : account.refuse({ kind: 'expiredSession', times: 1 }))
    expect(await run(action, item, connection)).toEqual([{ type: 'error', message: returned }])
    // When only the answer was lost, the item already has its new status although the caller was
    // told to check.
    await expectBothToBe(WORDS[action][acted ? 'after' : 'before'], kept)

    // Repeating finishes what was not done and leaves alone what was: after a lost answer to a
    // listing there is still one live listing, not two.
    expect(await run(action, item, connection)).toBeUndefined()
    await expectBothToBe(WORDS[action].after)
  })
})
