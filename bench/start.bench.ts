import type { Page } from '@playwright/test'
import type { Benchmark } from './Benchmark'
import { median, ratioFigure } from './measure'
import { withBrowser } from './withBrowser'
import { withEmptyPage } from './withEmptyPage'

const ROUNDS = 15

// Runs in the page. Usable: the e-mail field has been painted, and the page is free to take a key.
const WATCH_FOR_FIELD = `window.usableAt = new Promise((resolve) => {
  const look = () => document.querySelector('[data-testid=email-input]')
    ? setTimeout(() => resolve(performance.now()))
    : requestAnimationFrame(look)
  requestAnimationFrame(look)
})`

async function timeToUsable(page: Page, address: string): Promise<number> {
  await page.addInitScript(WATCH_FOR_FIELD)
  await page.goto(address)
  return page.evaluate<number>('window.usableAt')
}

export const run: Benchmark = () =>
  withBrowser(({ backend, inNewPage }) =>
    withEmptyPage(async (emptyAddress) => {
      const app: number[] = []
      const empty: number[] = []
      // In turn, so that a change in the machine's load meets both alike.
      for (let round = 0; round < ROUNDS; round++) {
        app.push(await inNewPage((page) => timeToUsable(page, backend.address('app'))))
        empty.push(await inNewPage((page) => timeToUsable(page, emptyAddress)))
      }
      return [ratioFigure('Usable log-in screen, to an empty page', median(app), median(empty), 2)]
    }),
  )
