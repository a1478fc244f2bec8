import type { Page, Route } from '@playwright/test'
import { chooseRange, openAnalytics, openRanges } from '../e2e/support/analytics'
import { signInNewSeller } from '../e2e/support/seller'
import type { Backend } from '../e2e/support/test'
import type { Benchmark, Figure } from './Benchmark'
import { LONG_TASK_MS, longestTask } from './longestTask'
import { median, ratioFigure, redrawFigure } from './measure'
import { withBrowser } from './withBrowser'

const ROUNDS = 7
const SEARCHES = '**/prod_analytics/*'

/** Lets fades and sheets come to rest. */
const rest = (page: Page) => page.waitForTimeout(700)

async function openPage(page: Page, backend: Backend, itemCount: number) {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_SEND_OFFERS: true } })
  await backend.controls.addGeneratedInventory(seller, itemCount)
  await page.goto('/')
  await openAnalytics(page)
}

/** Gives the press on "Year to Date". By the mouse alone: looking for an element would be a task of its own. */
async function readyYearToDate(page: Page) {
  await chooseRange(page, 'Today')
  await openRanges(page)
  await rest(page)
  const button = await page.getByRole('radio', { name: 'Year to Date' }).boundingBox()
  return () => page.mouse.click((button?.x ?? 0) + 20, (button?.y ?? 0) + 10)
}

/** From the press until a frame has shown every chart. */
async function timeChange(page: Page): Promise<number> {
  const press = await readyYearToDate(page)
  await page.evaluate(`window.took = new Promise((resolve, reject) => {
    let pressedAt
    addEventListener('click', () => { pressedAt = performance.now() }, { capture: true, once: true })
    const has = (selector) => document.querySelector('[data-testid=analytics-screen-container] ' + selector)
    const look = () => has('[role=alert]') ? reject(new Error('A section has failed'))
      : has('[aria-label="Date range: Year to Date"]') && !has('[aria-busy=true]')
        ? setTimeout(() => resolve(performance.now() - pressedAt))
        : requestAnimationFrame(look)
    look()
  }); undefined`)
  await press()
  return page.evaluate<number>('window.took')
}

async function changeFigure(small: Page, large: Page): Promise<Figure> {
  const times = { small: [] as number[], large: [] as number[] }
  // In turn, so that a change in the machine's load meets both alike.
  for (let round = 0; round < ROUNDS; round++) {
    times.small.push(await timeChange(small))
    times.large.push(await timeChange(large))
  }
  return ratioFigure(
    '"Year to Date" until every chart is drawn, 10,000 items to 100',
    median(times.large),
    median(times.small),
    1.5,
  )
}

async function taskFigure(page: Page): Promise<Figure> {
  const longest: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    const press = await readyYearToDate(page)
    longest.push(await longestTask(page, () => press().then(() => page.waitForTimeout(1500))))
  }
  return ratioFigure('Longest task in that change', median(longest), LONG_TASK_MS, 1)
}

// Runs in the page. React keeps an element's latest properties on it, and makes new ones whenever it draws it.
const SECTIONS = `[...document.querySelectorAll('[data-testid=analytics-screen-container] [aria-busy]')].map((card) => ({
  isBusy: card.ariaBusy,
  properties: card[Object.keys(card).find((key) => key.startsWith('__reactProps'))],
}))`

/** Holds the answers back, and lets them through one by one. */
async function sectionsFigure(page: Page): Promise<Figure> {
  const press = await readyYearToDate(page)
  const held: Route[] = []
  await page.route(SEARCHES, (route) => held.push(route))
  await press()
  await rest(page)

  const untouched: boolean[] = []
  for (const route of held) {
    await page.evaluate(`window.before = ${SECTIONS}; undefined`)
    await route.continue()
    await rest(page)
    const others = `${SECTIONS}.flatMap((now, at) => now.isBusy === before[at].isBusy ? Boolean(now.properties) && now.properties === before[at].properties : [])`
    untouched.push(...(await page.evaluate<boolean[]>(others)))
  }
  const redrawn = untouched.filter((isSame) => !isSame).length
  return redrawFigure("Sections drawn again by another's answer", redrawn, untouched.length)
}

export const run: Benchmark = () =>
  withBrowser(({ backend, inNewPage }) =>
    inNewPage((small) =>
      inNewPage(async (large) => {
        await openPage(small, backend, 100)
        await openPage(large, backend, 10_000)
        return [await changeFigure(small, large), await taskFigure(large), await sectionsFigure(large)]
      }),
    ),
  )
