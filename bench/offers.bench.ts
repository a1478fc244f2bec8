/*
 * Measures the offers screen in three ways: sending to 100 items against bare calls, typing a
 * percentage with 500 items against 20, and how many other cards a tick draws again. Each one
 * starts with `openList`, which signs in a new seller and answers the eligible-items and send
 * calls within the test. That fixes both the length of the list and the time a send call takes, so
 * the differences come from the app's own work. `run` takes the three in turn.
 */
import type { Page } from '@playwright/test'
import { range } from 'es-toolkit'
import { openOffersOn, percentageInput, selectAll, sendButton } from '../e2e/support/offers'
import { signInNewSeller } from '../e2e/support/seller'
import { type Backend, expect } from '../e2e/support/test'
import type { Benchmark, Figure } from './Benchmark'
import { median, medianOf, ratioFigure, redrawFigure, scriptTimePerKey } from './measure'
import { type BrowserBench, withBrowser } from './withBrowser'

const SEND_PATH = '/api/offers/send/ebay'
const ITEMS_SENT = 100
/**
 * Stands for five items to a call, so 100 items make 20 calls. It has to follow the app's batch
 * size, or the bare calls would no longer be a fair reference.
 */
const CALLS = ITEMS_SENT / 5
const CALL_MS = 300
const ROUNDS = 11

/**
 * The two prices differ so that the expected offers show which one is used: 20% off 100 is $80.00,
 * while 20% off 110 would be $88.00.
 */
const likedItem = (index: number) => ({
  itemId: `item_${index}`,
  listingId: String(index),
  marketplaceId: 'ebay',
  title: `Liked item ${index}`,
  price: 100,
  marketplacePrice: 110,
  costOfGoods: 20,
  likes: 1,
  offersTo: [{ id: 'ann' }],
  errors: [],
})

/** Opens eBay's list. The web API's two calls are answered here, so that the list may be of any length. */
async function openList(page: Page, backend: Backend, count: number) {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.connectMarketplace(seller, 'ebay', { username: 'robin', country: 'US' })
  await page.route('**/api/offers/eligible-items-to-offer*', (route) =>
    route.fulfill({ json: { data: range(count).map(likedItem), meta: { hasMoreItems: false } } }),
  )
  await page.route(`**${SEND_PATH}`, (route) => {
    const { items }: { items: object[] } = route.request().postDataJSON()
    // Reports each item as sent after the fixed delay. The bare calls send an empty list and get
    // an empty one back after the same 300 ms.
    setTimeout(() => route.fulfill({ json: items.map((item) => ({ item, status: 'SENT' })) }), CALL_MS)
  })
  await page.goto('/offers')
  await openOffersOn(page, 'ebay')
  await percentageInput(page).fill('20')
  // Seeing the computed price proves that the list has loaded and taken the percentage before
  // anything is measured.
  await expect(page.getByText('Offer: $80.00').first()).toBeVisible()
}

// Runs in the page: from the release of the press until the status screen says that all is sent.
const WATCH_RUN = `void (window.runTime = new Promise((resolve) => {
  addEventListener('pointerup', ({ timeStamp }) => {
    const look = () => document.querySelector('[aria-live]')?.textContent === 'All Offers Were Sent'
      ? resolve(performance.now() - timeStamp)
      : setTimeout(look, 10)
    look()
  }, { capture: true, once: true })
}))`

async function timeOfRun(page: Page, backend: Backend): Promise<number> {
  await openList(page, backend, ITEMS_SENT)
  await selectAll(page)
  // Set only after the items are selected: the listener hears a single release, and an earlier
  // click would use it up.
  await page.evaluate(WATCH_RUN)
  await sendButton(page).click()
  const time = await page.evaluate<number>('window.runTime')
  await expect(page.getByText(`${ITEMS_SENT}/${ITEMS_SENT} Items Completed`)).toBeVisible()
  return time
}

async function timeOfBareCalls(page: Page, backend: Backend): Promise<number> {
  // One item is enough, as the list only serves to open the page and put the answering routes in
  // place.
  await openList(page, backend, 1)
  // Two chains run side by side, and each waits for one call before making the next. With ten
  // calls of 300 ms in a chain, the whole takes at least 3000 ms.
  return page.evaluate<number>(`(async () => {
    const start = performance.now()
    const callInTurn = async () => {
      for (let call = 0; call < ${CALLS / 2}; call++)
        await (await fetch('${backend.address('webApi')}${SEND_PATH}', { method: 'POST', body: '{"items":[]}' })).json()
    }
    await Promise.all([callInTurn(), callInTurn()])
    return performance.now() - start
  })()`)
}

async function sending({ backend, inNewPage }: BrowserBench): Promise<Figure> {
  // A new page for each run, since sending leaves the list in another state.
  const run = await medianOf(3, () => inNewPage((page) => timeOfRun(page, backend)))
  const bare = await medianOf(3, () => inNewPage((page) => timeOfBareCalls(page, backend)))
  return ratioFigure('Sending offers for 100 items, to the bare calls two at a time', run, bare, 1.15)
}

/** Each key makes another percentage, and so other prices on every card. */
async function timePerKey(page: Page): Promise<number> {
  // From 20, the four keys give 2, 25, 2 and 20 again. After five such turns the last two keys
  // leave 25, and so the $75.00 checked below. A later round starts from 25, but the same keys
  // bring it to the same end.
  const keys = range(5).flatMap(() => ['Backspace', '5', 'Backspace', '0'])
  await percentageInput(page).press('End')
  const time = await scriptTimePerKey(page, [...keys, 'Backspace', '5'])
  await expect(page.getByText('Offer: $75.00').first()).toBeVisible()
  return time
}

function typing({ backend, inNewPage }: BrowserBench): Promise<Figure> {
  return inNewPage((long) =>
    inNewPage(async (short) => {
      await openList(long, backend, 500)
      await openList(short, backend, 20)
      const [inLong, inShort]: [number[], number[]] = [[], []]
      // In turn, so that a change in the machine's load meets both alike.
      for (let round = 0; round < ROUNDS; round++) {
        inLong.push(await timePerKey(long))
        inShort.push(await timePerKey(short))
      }
      return ratioFigure('One key in "Offer" with 500 items, to 20', median(inLong), median(inShort), 1.5)
    }),
  )
}

// Runs in the page. React keeps an element's latest properties on it, and makes new ones whenever it draws it.
const CARD_PROPERTIES = `[...document.querySelectorAll('[data-testid=offer-card]')].map(
  (card) => card[Object.keys(card).find((key) => key.startsWith('__reactProps'))],
)`

function ticking({ backend, inNewPage }: BrowserBench): Promise<Figure> {
  return inNewPage(async (page) => {
    await openList(page, backend, 20)
    const others: boolean[] = []
    // Ticks the first card, ticks the second while the first is selected, then unticks the first,
    // so both directions are covered.
    for (const ticked of [0, 1, 0]) {
      await page.waitForTimeout(500)
      await page.evaluate(`window.before = ${CARD_PROPERTIES}; undefined`)
      await page.getByTestId(`select-item_${ticked}-input`).click()
      await page.waitForTimeout(500)
      // Compares by position, and leaves out cards beyond the number in the snapshot.
      const redrawn = await page.evaluate<boolean[]>(
        `${CARD_PROPERTIES}.slice(0, before.length).map((now, at) => now !== before[at])`,
      )
      // Guards the method itself: if even the clicked card seemed unchanged, the zero for the
      // others would prove nothing.
      if (!redrawn[ticked]) throw new Error('The ticked card should be drawn again')
      // Drops the clicked card's own entry. For a tick on card 0, `[true, false, true]` adds
      // `false` and `true`, which is one needless redraw out of two.
      others.push(...redrawn.toSpliced(ticked, 1))
    }
    return redrawFigure('Other cards drawn again by a tick', others.filter(Boolean).length, others.length)
  })
}

export const run: Benchmark = () =>
  withBrowser(async (bench) => [await sending(bench), await typing(bench), await ticking(bench)])
