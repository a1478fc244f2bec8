/*
 * Measures the inventory list in three ways: search time with 10,000 items against 100, the
 * longest main-thread task while scrolling and changing a filter, and the share of staying cards
 * that are drawn again. `run` opens one page for each size and takes the search figure from both.
 * The list figures then reuse the large page, clearing the last search first. Scripts in the page
 * do the timing and comparing, and leave their state on `window` for a later call to read.
 */
import type { Page } from '@playwright/test'
import { cards, searchBox } from '../e2e/support/inventory'
import { signInNewSeller } from '../e2e/support/seller'
import type { Backend } from '../e2e/support/test'
import type { Benchmark, Figure } from './Benchmark'
import { LONG_TASK_MS, longestTask } from './longestTask'
import { median, ratioFigure, redrawFigure } from './measure'
import { withBrowser } from './withBrowser'

/**
 * Has to match the pause that the app waits after typing. It is taken off both times, so a wrong
 * value would shift both by the same amount and distort their ratio.
 */
const TYPING_PAUSE_MS = 150
const ROUNDS = 5

// No title holds two of them, so each search replaces every card.
const WORDS = ['jacket', 'camera', 'sweater', 'watch', 'vase', 'jeans', 'boots', 'sundress', 'satchel']

async function openInventory(page: Page, backend: Backend, itemCount: number) {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addGeneratedInventory(seller, itemCount)
  await page.goto('/')
  await cards(page).last().waitFor()
}

/** From the end of the typing pause until a frame has shown the word's cards. */
async function timeSearch(page: Page, word: string): Promise<number> {
  // Has to run before the word is filled in, or the input event would be missed. The trailing
  // `undefined` keeps `evaluate` from waiting for the promise. With input at 1000 ms and the new
  // cards usable at 1210 ms, the result is 1210 - 1000 - 150 = 60 ms.
  await page.evaluate(`window.took = new Promise((resolve) => {
    let typedAt
    addEventListener('input', () => { typedAt = performance.now() }, true)
    const look = () => /${word}/i.test(document.querySelector('[data-testid=item-card]')?.textContent) && typedAt
      ? setTimeout(() => resolve(performance.now() - typedAt - ${TYPING_PAUSE_MS}))
      : requestAnimationFrame(look)
    look()
  }); undefined`)
  await searchBox(page).fill(word)
  return page.evaluate<number>('window.took')
}

async function searchFigure(small: Page, large: Page): Promise<Figure> {
  const times = { small: [] as number[], large: [] as number[] }
  // Starts both pages from an empty result, so that the first word can't be met by a card left
  // from the unfiltered list.
  await Promise.all([searchBox(small).fill('zebra'), searchBox(large).fill('zebra')])
  await Promise.all([small, large].map((page) => page.getByText('No Items Found').waitFor()))
  // In turn, so that a change in the machine's load meets both alike.
  for (const word of [...WORDS, ...WORDS, ...WORDS]) {
    // Nine words three times over give 27 times for each page. No word follows itself, so the
    // cards of the previous search don't end the wait early.
    times.small.push(await timeSearch(small, word))
    times.large.push(await timeSearch(large, word))
  }
  const name = 'From the end of the typing pause to new cards, 10,000 items to 100'
  return ratioFigure(name, median(times.large), median(times.small), 1.5)
}

// Runs in the page. React keeps an element's latest properties on it, and makes new ones whenever it draws it.
const CARD_PROPERTIES = `new Map([...document.querySelectorAll('[data-testid=compact-view]')].map((card) => [
  card.textContent,
  card[Object.keys(card).find((key) => key.startsWith('__reactProps'))],
]))`

/**
 * Needs the page with the large inventory: the tab is found by a count of four digits, as in
 * `Active (6000)`.
 */
async function listFigures(page: Page): Promise<Figure[]> {
  await searchBox(page).fill('')
  const activeTab = page.getByRole('tab', { name: /Active \(\d{4}\)/ })
  // Read once, ahead of the trace, so that the measured work can click by coordinates.
  const tab = await activeTab.boundingBox()
  const longest: number[] = []
  let [stayed, redrawn] = [0, 0]

  for (let round = 0; round < ROUNDS; round++) {
    // Lets earlier drawing settle before the snapshot; a late redraw would otherwise be blamed on
    // the filter.
    await page.waitForTimeout(500)
    await page.evaluate(`window.before = ${CARD_PROPERTIES}; undefined`)
    // By the mouse alone: looking for an element would be a task of its own.
    const task = await longestTask(page, async () => {
      // Twenty turns of the wheel scroll by up to 4000 pixels, then the click lands a little
      // inside the tab's corner. The wait that follows keeps the trace open while the new list is
      // drawn.
      await page.mouse.move(200, 400)
      for (let step = 0; step < 20; step++) await page.mouse.wheel(0, 200)
      await page.mouse.click((tab?.x ?? 0) + 40, (tab?.y ?? 0) + 20)
      await page.waitForTimeout(1000)
    })
    longest.push(task)
    // Pairs cards by their text and leaves out those that weren't there before. The same
    // properties object means that the card wasn't drawn again; a card without one counts as
    // redrawn.
    const kept = await page.evaluate<boolean[]>(
      `[...${CARD_PROPERTIES}].filter(([text]) => before.has(text)).map(([text, now]) => Boolean(now) && before.get(text) === now)`,
    )
    // With no card kept there is nothing to compare, and the figure could end up dividing by zero.
    if (kept.length === 0 || kept.length === 30)
      throw new Error('The filter should replace some of the cards')
    // If 12 cards stay and 3 of them have new properties, `stayed` grows by 12 and `redrawn` by 3.
    stayed += kept.length
    redrawn += kept.filter((isSame) => !isSame).length
  }

  return [
    ratioFigure('Longest task in scrolling a page and changing a filter', median(longest), LONG_TASK_MS, 1),
    redrawFigure('Unchanged cards drawn again', redrawn, stayed),
  ]
}

export const run: Benchmark = () =>
  withBrowser(({ backend, inNewPage }) =>
    inNewPage((small) =>
      inNewPage(async (large) => {
        await openInventory(small, backend, 100)
        await openInventory(large, backend, 10_000)
        return [await searchFigure(small, large), ...(await listFigures(large))]
      }),
    ),
  )
