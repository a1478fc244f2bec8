/*
 * Measures the upload of 25 photos through the editor against the shortest time that a slowed
 * server allows. Each run has its own page and seller, and a watcher in the page times it from the
 * choice of the files to the last finished tile.
 */
import type { Page } from '@playwright/test'
import { openNewItem } from '../e2e/support/editor'
import { demoPhoto, openPhotos } from '../e2e/support/photos'
import { signInNewSeller } from '../e2e/support/seller'
import type { Backend } from '../e2e/support/test'
import type { Benchmark } from './Benchmark'
import { medianOf, ratioFigure } from './measure'
import { withBrowser } from './withBrowser'

const PHOTOS = 25
/**
 * Stands for the number of uploads the app runs at once; the reference time is wrong if the two
 * differ.
 */
const AT_A_TIME = 3
const SERVER_MS = 300

// Runs in the page: from the choice of the files until every one has a tile and none shows progress.
const WATCH_UPLOADS = `void (window.uploadTime = new Promise((resolve) => {
  document.addEventListener('change', () => {
    const start = performance.now()
    const count = (selector) => document.querySelectorAll('[data-testid=photo-tile] ' + selector).length
    const look = () => count('[aria-label^=Photo]') === ${PHOTOS} && count('[role=progressbar], [role=alert]') === 0
      ? resolve(performance.now() - start)
      : setTimeout(look, 10)
    look()
  }, { capture: true, once: true })
}))`

async function timeToUpload(page: Page, backend: Backend): Promise<number> {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addFault(seller, { path: '/api/media/upload', effect: 'slow', ms: SERVER_MS })
  await page.goto('/')
  await openNewItem(page)
  await openPhotos(page)
  await page.getByTestId('upload-button').click()
  // Left without `await` until after the click: the wait must begin before the chooser opens, but
  // awaiting it here would block the click that opens it.
  const opening = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Choose From Library' }).click()
  // Has to be in place before the files are set, since that fires the one `change` event it
  // listens for.
  await page.evaluate(WATCH_UPLOADS)
  await (await opening).setFiles(Array(PHOTOS).fill(demoPhoto('jacket')))
  return page.evaluate<number>('window.uploadTime')
}

export const run: Benchmark = () =>
  withBrowser(async ({ backend, inNewPage }) => {
    const measured = await medianOf(5, () => inNewPage((page) => timeToUpload(page, backend)))
    // 25 photos at three a time take nine rounds, the last with one photo, so 9 × 300 = 2700 ms.
    // With the aim of 1.2 the app has to stay under 3240 ms.
    const fastest = Math.ceil(PHOTOS / AT_A_TIME) * SERVER_MS
    return [ratioFigure('Uploading 25 photos, to nine rounds of the server', measured, fastest, 1.2)]
  })
