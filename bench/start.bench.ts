import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import type { Page } from '@playwright/test'
import { LOCAL_HOST } from '#/core/settings/localAddress'
import { webExportServer } from '../backend/webExportServer'
import { WEB_EXPORT } from '../e2e/support/chromium'
import type { Benchmark } from './Benchmark'
import { median, ratioFigure } from './measure'
import { exportForWeb, withBrowser } from './withBrowser'

const ROUNDS = 15
const EMPTY_PAGE = 'bench/emptyPage'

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
  withBrowser(async ({ backend, inNewPage }) => {
    exportForWeb(EMPTY_PAGE)
    const server = serve({
      fetch: webExportServer(`${EMPTY_PAGE}/${WEB_EXPORT}`).fetch,
      hostname: LOCAL_HOST,
      port: 0,
    })
    await once(server, 'listening')
    const emptyAddress = `http://${LOCAL_HOST}:${(server.address() as AddressInfo).port}`

    const app: number[] = []
    const empty: number[] = []
    try {
      // In turn, so that a change in the machine's load meets both alike.
      for (let round = 0; round < ROUNDS; round++) {
        app.push(await inNewPage((page) => timeToUsable(page, backend.address('app'))))
        empty.push(await inNewPage((page) => timeToUsable(page, emptyAddress)))
      }
    } finally {
      server.close()
    }
    return [ratioFigure('Usable log-in screen, to an empty page', median(app), median(empty), 2)]
  })
