/*
 * Guards how much script the exported web app loads and when. Parts of the app are recognised by a
 * text found in their code, and the export on disk is searched for these texts and measured. One
 * test looks at the scripts named by the start page, the next records what a browser fetches on
 * the way to the first cards and afterwards, and the last asks the server how it packs and caches.
 * All of them need a finished export in WEB_EXPORT.
 */
import { globSync, readFileSync } from 'node:fs'
import path from 'node:path'
import type { Page } from '@playwright/test'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { WEB_EXPORT } from './support/chromium'
import { connectByLogin, expectConnection, openConnections } from './support/connect'
import { openForm, openItem } from './support/editor'
import { cards } from './support/inventory'
import { press } from './support/listing'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

/** What the log-in screen must not wait for, each known by a text that only it holds. */
const LATER_PARTS = {
  'the documents client': 'firestore.googleapis.com',
  'the functions client': 'cloudfunctions.net',
  'the signed-in screens': 'Create New Item',
  'the item actions': 'Mark as Sold',
  'the animation library': '__reanimated',
}

/** What the first cards must not wait for. */
const IDLE_PARTS = {
  'the photo grid': '__reanimated',
  'the calendar': 'weekVerticalMargin',
  'the charts': 'TOTAL REVENUE',
  'the editor': 'Start with a template',
  "Poshmark's adapter": '/status/published',
}

/**
 * Upper limit for the scripts of the start page together, counted in bytes before compression.
 */
const MOST_BYTES = 1_708_300
/** Beside the documents client, which the log-in screen fetches too, for its check of the version. */
const MOST_SIGNED_IN_BYTES = 1_000_000

const read = (file: string) => readFileSync(path.join(WEB_EXPORT, file), 'utf8')
const allScripts = () => globSync('**/*.js', { cwd: WEB_EXPORT })
/**
 * A script belongs to the first download when the start page mentions its file name.
 */
const isFirst = (file: string) => read('index.html').includes(path.basename(file))
/**
 * Returns the names of the parts whose text occurs in the given code, in the order of the record.
 * That order lets the results be compared directly with Object.keys.
 */
const partsIn = (scripts: string, parts: Record<string, string> = LATER_PARTS) =>
  Object.entries(parts).flatMap(([part, text]) => (scripts.includes(text) ? [part] : []))

test('the first download holds nothing that only a signed-in seller needs', () => {
  const files = allScripts()
  const first = files.filter(isFirst).map(read).join('')
  const later = files
    .filter((file) => !isFirst(file))
    .map(read)
    .join('')

  // Proves that the log-in screen really is in the text being searched. If no first script were
  // found, the next check would pass on an empty string.
  expect(first.includes('Forgot your password?')).toBe(true)
  expect(partsIn(first)).toEqual([])
  // Every marker must still occur somewhere. A reworded marker would otherwise go unnoticed and
  // make the check above meaningless.
  expect(partsIn(later)).toEqual(Object.keys(LATER_PARTS))
  expect(Buffer.byteLength(first)).toBeLessThan(MOST_BYTES)
})

/**
 * Recognises scripts of the kit pages by an assignment to one of these export names, which
 * survives minifying. The app does not fetch them ahead, so they are left out of what must arrive.
 */
const isOfTheKit = (file: string) => /\.(KitPage|FieldsPage|Shelf)=/.test(read(file))

const SCRIPTS = '**/_expo/**/*.js'

/** The scripts that have arrived so far, as paths in the export. */
function watchScripts(page: Page) {
  const arrived = new Set<string>()
  // This event comes after the whole body has loaded, so an aborted request does not count.
  // Dropping the leading slash gives /_expo/a.js the same form as the paths that globSync returns.
  page.on('requestfinished', (request) => {
    if (request.resourceType() === 'script') arrived.add(new URL(request.url()).pathname.slice(1))
  })
  return arrived
}

test('the first cards need little, and the rest comes by itself, also after a failure', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { flags: { MOB_SEND_OFFERS: true } })
  await backend.controls.addDemoShop(seller)
  await page.goto('/')
  // The start checks her session there, and must do without the adapter until the cards are drawn.
  await openConnections(page)
  await connectByLogin(page, backend, 'poshmark')
  // Leaving the app ends its own loading, so the record starts empty and covers the next visit
  // alone.
  await page.goto('about:blank')
  const arrived = watchScripts(page)

  await test.step('from the first search on, no script arrives', async () => {
    let isCut = false
    // The handler reads isCut at each request. Scripts pass until the first search goes out and
    // are refused from then on.
    await page.route(SCRIPTS, (route) => (isCut ? route.abort('internetdisconnected') : route.continue()))
    page.on('request', (request) => {
      // Once set, the flag stays set, whatever is requested later.
      isCut ||= request.url().includes('/_search')
    })
    await page.goto('/')
    await expect(cards(page).first()).toBeVisible()

    // What arrived beyond the start page, without the documents client, whose size would hide
    // changes in the rest.
    const signedIn = [...arrived]
      .filter((file) => !isFirst(file))
      .map(read)
      .filter((script) => !script.includes(LATER_PARTS['the documents client']))
      .join('')
    expect(partsIn(signedIn, IDLE_PARTS)).toEqual([])
    // Again shows that each marker exists in the export, so the empty result above means
    // something.
    expect(partsIn(allScripts().map(read).join(''), IDLE_PARTS)).toEqual(Object.keys(IDLE_PARTS))
    expect(Buffer.byteLength(signedIn)).toBeLessThan(MOST_SIGNED_IN_BYTES)
  })

  await test.step('a tab that cannot be fetched says so, and opens at the next try', async () => {
    // Scripts are still refused at this point, so the code of the tab cannot arrive and the error
    // has to appear.
    await page.getByRole('tab', { name: 'Settings' }).click()
    await expect(page.getByRole('alert')).toContainText(errorMessagesDict.networkError)
    await page.unroute(SCRIPTS)
    await press(page, 'Try Again')
    await expect(page.getByTestId('settings-menu')).toBeVisible()
  })

  await test.step('everything else arrives unasked', async () => {
    // Worked out anew at each poll, because the set keeps growing while the remaining scripts come
    // in.
    const missing = () => allScripts().filter((file) => !arrived.has(file) && !isOfTheKit(file))
    await expect.poll(missing, { timeout: 30_000 }).toEqual([])
  })

  await test.step('no screen needs another download', async () => {
    // With scripts refused again, each screen opened below must work from what has already been
    // loaded.
    await page.route(SCRIPTS, (route) => route.abort('internetdisconnected'))
    await openConnections(page)
    await expectConnection(page, 'poshmark', 'Active')
    await page.getByRole('tab', { name: 'Inventory' }).click()
    await openItem(page, 'Denim Trucker Jacket, Medium Wash')
    await openForm(page, 'poshmark')
  })
})

test('scripts come packed and are kept for good, the page is asked for each time', async ({ request }) => {
  const [script] = allScripts()
  const packed = await request.get(`/${script}`)
  expect(packed.headers()).toMatchObject({
    'content-encoding': 'gzip',
    'cache-control': expect.stringContaining('immutable'),
  })
  // The page names the current scripts, so a browser must check it for changes before using a kept
  // copy. Any path of the app, such as /offers, is answered with it.
  expect((await request.get('/offers')).headers()['cache-control']).toBe('no-cache')
  // The page in its place would be kept as that script.
  expect((await request.get('/_expo/static/js/web/gone.js')).status()).toBe(404)
})
