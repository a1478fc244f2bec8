/*
 * Measures how long an item sold in person takes to disappear from the marketplaces it is listed
 * on, against delisting it from the slowest one alone. `openShop` connects a seller, delays the
 * marketplace requests, and returns a function that lists a new item, takes it down and gives the
 * time to the last answer. `run` tries each site once to find the slowest, then takes medians for
 * that site and for the whole set. The returned function shares a counter and the time of the last
 * answer between its calls, so they have to run one at a time.
 */
import { setTimeout as wait } from 'node:timers/promises'
import type { Page } from '@playwright/test'
import { maxBy } from 'es-toolkit'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import {
  API_MARKETPLACES,
  isMobileMarketplace,
  type MobileMarketplace,
} from '#/model/marketplaces/marketplaces'
import { SUPPORTED_MARKETPLACES_BY_COUNTRY } from '#/model/marketplaces/marketplacesByCountry'
import { connectByLogin, openConnections } from '../e2e/support/connect'
import { liveTitles, openDemoItem } from '../e2e/support/demoShop'
import { goBack, openItem } from '../e2e/support/editor'
import { searchOption } from '../e2e/support/fields'
import { connectShopify } from '../e2e/support/forms/shopify'
import { searchBox } from '../e2e/support/inventory'
import { expectStatuses, press, quickAction, sheet } from '../e2e/support/listing'
import { signInNewSeller } from '../e2e/support/seller'
import { siteAccount } from '../e2e/support/siteAccount'
import { type Backend, expect } from '../e2e/support/test'
import type { Benchmark } from './Benchmark'
import { medianOf, ratioFigure } from './measure'
import { withBrowser } from './withBrowser'

/** Vinted stands in the table of the US, but the phone offers it only in the UK. */
const SITES = SUPPORTED_MARKETPLACES_BY_COUNTRY.US.filter(isMobileMarketplace).filter((id) => id !== 'vinted')
/**
 * Added to each matching request, and also the measure of silence: three times this, 900 ms,
 * without an answer counts as the end.
 */
const REQUEST_MS = 300
const ROUNDS = 5

/** The app's own requests to a marketplace, and those that the web API makes for it. */
const TO_A_MARKETPLACE = /\/(relay|delist)$/

/** A seller who is connected everywhere. Her offers and detected sales are off: they would ask in between. */
async function openShop(page: Page, backend: Backend) {
  const flags = { MOB_SEND_OFFERS: false, SALE_DETECTION_MOBILE: false }
  const seller = await signInNewSeller(page, backend, { flags })
  const username = await backend.controls.addDemoShop(seller)
  await backend.controls.connectMarketplace(seller, 'whatnot', { username, country: 'US' })
  await page.goto('/')
  await openConnections(page)
  for (const site of SITES) {
    // Shopify is passed over here because it is connected further down, from an opened item.
    if (site !== 'shopify' && !API_MARKETPLACES.some((id) => id === site))
      await connectByLogin(page, backend, site, username)
  }
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await openDemoItem(page, 'dress')
  await connectShopify(page, backend, username)
  await goBack(page)

  // Set by the listener below and read by the returned function. It isn't reset between items,
  // which is why the wait also demands an answer later than the press.
  let lastAnswerAt = 0
  await page.route(TO_A_MARKETPLACE, async (route) => {
    // Requests made side by side wait together, while those made in turn add up: two in a row take
    // at least 600 ms. This is what makes needless queueing show in the ratio.
    await wait(REQUEST_MS)
    await route.continue()
  })
  page.on('requestfinished', (request) => {
    if (TO_A_MARKETPLACE.test(request.url())) lastAnswerAt = Date.now()
  })

  let itemCount = 0
  /** From the last press of `takeDown` until the last marketplace has answered, for a new item on these sites. */
  return async function timeUntilGone(listedOn: MobileMarketplace[], takeDown: () => Promise<void>) {
    // The closing `x` keeps one title from being part of another: `no1x` isn't found in `no10x`,
    // though `no1` would be.
    const title = `Sundress no${++itemCount}x`
    await backend.controls.addListedItem(seller, { itemID: `listed_${itemCount}`, title, listedOn })
    await searchBox(page).fill(title)
    await expect(page.getByTestId('item-card')).toHaveText([new RegExp(title)])
    await openItem(page, title)
    // Each release overwrites the time, so the last press in `takeDown` counts, however many steps
    // come before it. `Date.now()` is used on both sides because `performance.now()` counts from a
    // different start in the page and in Node.
    await page.evaluate(`addEventListener('pointerup', () => { window.pressedAt = Date.now() }, true)`)
    await takeDown()
    const pressedAt = await page.evaluate<number>('window.pressedAt')
    // Looking at the page in the meantime would take time from it.
    await expect
      .poll(() => lastAnswerAt > pressedAt && Date.now() - lastAnswerAt > 3 * REQUEST_MS, { timeout: 60_000 })
      .toBe(true)

    // Checked outside the measured time: the app has to show the item as delisted, and the sites
    // themselves must no longer have it live. A fast run that took nothing down would otherwise
    // pass.
    await expectStatuses(page, Object.fromEntries(listedOn.map((site) => [site, 'Delisted'])))
    for (const site of listedOn) {
      expect(await liveTitles(siteAccount(backend.address('sites'), site, username), title)).toEqual([])
    }
    await expect(sheet(page)).toBeHidden()
    await goBack(page)
    // Leaves out the silence waited for above. With the press at 0 ms and the last answer at 700
    // ms, the wait ends after 1600 ms but the result is 700.
    return lastAnswerAt - pressedAt
  }
}

/**
 * Records the sale as in person, which is none of the listed sites, so the item has to go from the
 * whole set. The final press is the one the time is counted from.
 */
async function recordSale(page: Page) {
  await quickAction(page, 'general', 'Mark as Sold')
  await searchOption(page, 'Marketplace', 'In-Person')
  await press(page, 'Mark as Sold')
}

export const run: Benchmark = () =>
  withBrowser(({ backend, inNewPage }) =>
    inNewPage(async (page) => {
      const timeUntilGone = await openShop(page, backend)
      const timeAlone = (site: MobileMarketplace) =>
        timeUntilGone([site], () => quickAction(page, 'general', 'Delist Item'))

      const firstTries = []
      for (const site of SITES) firstTries.push({ site, time: await timeAlone(site) })
      // One try for each site is enough to choose by; the chosen site is then measured afresh. The
      // fallback matters only for an empty list.
      const slowest = maxBy(firstTries, ({ time }) => time)?.site ?? 'ebay'
      const alone = await medianOf(ROUNDS, () => timeAlone(slowest))
      const everywhere = await medianOf(ROUNDS, () => timeUntilGone(SITES, () => recordSale(page)))

      const name = `From the last unit's sale until it is gone from ${SITES.length} marketplaces, to ${marketplaceNames(slowest)} alone`
      return [ratioFigure(name, everywhere, alone, 1.3)]
    }),
  )
