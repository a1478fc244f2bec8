import type { BrowserContextOptions, Page } from '@playwright/test'
import { cards } from '../e2e/support/inventory'
import { signInNewSeller } from '../e2e/support/seller'
import type { Benchmark } from './Benchmark'
import { median, ratioFigure } from './measure'
import { type BrowserBench, withBrowser } from './withBrowser'
import { withEmptyPage } from './withEmptyPage'

const ROUNDS = 15

/** Until the element has been painted, and the page is free to take a key. */
async function timeToUsable(page: Page, address: string, testID: string): Promise<number> {
  await page.addInitScript(`window.usableAt = new Promise((resolve) => {
    const look = () => document.querySelector('[data-testid=${testID}]')
      ? setTimeout(() => resolve(performance.now()))
      : requestAnimationFrame(look)
    requestAnimationFrame(look)
  })`)
  await page.goto(address)
  return page.evaluate<number>('window.usableAt')
}

/** What the demo shop's seller has in her browser's storage after a visit. The cache is no part of it. */
function afterAVisit({ backend, inNewPage }: BrowserBench): Promise<BrowserContextOptions> {
  return inNewPage(async (page) => {
    await backend.controls.addDemoShop(await signInNewSeller(page, backend))
    await page.goto('/')
    await cards(page).first().waitFor()
    return { storageState: await page.context().storageState() }
  })
}

export const run: Benchmark = () =>
  withBrowser((bench) =>
    withEmptyPage(async (emptyAddress) => {
      const { backend, inNewPage } = bench
      const app = backend.address('app')
      const signedIn = await afterAVisit(bench)
      const times = { logIn: [] as number[], cards: [] as number[], empty: [] as number[] }
      // In turn, so that a change in the machine's load meets all alike.
      for (let round = 0; round < ROUNDS; round++) {
        times.logIn.push(await inNewPage((page) => timeToUsable(page, app, 'email-input')))
        times.cards.push(await inNewPage((page) => timeToUsable(page, app, 'item-card'), signedIn))
        times.empty.push(await inNewPage((page) => timeToUsable(page, emptyAddress, 'email-input')))
      }
      const empty = median(times.empty)
      return [
        ratioFigure('Usable log-in screen, to an empty page', median(times.logIn), empty, 3),
        ratioFigure('First cards of a signed-in seller, to an empty page', median(times.cards), empty, 5),
      ]
    }),
  )
