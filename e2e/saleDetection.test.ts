/*
 * Plays a seller whose items sell on eBay, and follows the app from noticing a sale to storing its
 * details and delisting the item elsewhere. Every test begins with stockShop, which signs in a new
 * seller and fills a demo shop. Purchases are made outside the app's page, at the eBay site, so
 * the page has to be loaded or refreshed to show them. What the screen says is then compared with
 * the stored item or the marketplace site. Faults, held requests and the page's clock are put in
 * place before the step they are meant to affect.
 */
import type { Page } from '@playwright/test'
import { minute } from '#/core/dates/timeUnits'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { expectAccessible } from './support/accessibility'
import { connectByLogin, connectionCard, openConnections } from './support/connect'
import type { TestSeller } from './support/controls'
import { goBack, itemPath, itemTitle, storedItem } from './support/editor'
import { fillField } from './support/fields'
import { expectAfterRetries, pullToRefresh } from './support/inventory'
import { actAsBuyer } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { siteAccount } from './support/siteAccount'
import { type Backend, expect, test } from './support/test'

/**
 * Rows and listings are found by these titles, so they must match the demo items' titles to the
 * letter.
 */
const JACKET = 'Denim Trucker Jacket, Medium Wash'
const BAG = 'Cognac Leather Top-Handle Bag'
const CAMERA = 'Compact Rangefinder with 40mm Lens'

/**
 * An exact name keeps 'Delist All' apart from longer names that contain it. Playwright ignores
 * exact when the name is a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Without hasText the filter lets every detected sale through, so one helper serves both for
 * counting rows and for finding an item's row.
 */
const rows = (page: Page, hasText?: string) => page.getByTestId('detected-sale').filter({ hasText })
/**
 * Leaves out copies that are in the document but not visible, so the checks for shown and hidden
 * speak of what the seller sees.
 */
const warning = (page: Page) => page.getByTestId('warning-extension-not-active').filter({ visible: true })
const detectionSwitch = (page: Page, marketplaceID: string) =>
  connectionCard(page, marketplaceID).getByRole('switch')
const heading = (page: Page) => page.getByRole('heading', { name: /^Sales Detected/ })

/**
 * The empty default lets callers leave the options out. The username returned is the shop's name
 * at the marketplace sites, needed to connect there and to buy from it.
 */
async function stockShop(page: Page, backend: Backend, { withDetectedSales = true } = {}) {
  const seller = await signInNewSeller(page, backend)
  const username = await backend.controls.addDemoShop(seller)
  if (withDetectedSales) await backend.controls.addDetectedSales(seller)
  return { seller, username }
}

/**
 * Reads the listing's ID from the stored item at the time of the call, because tests change the
 * stored listing between purchases. The app's page takes no part in this, so it learns of the sale
 * by loading or refreshing.
 */
async function buyOnEbay(backend: Backend, seller: TestSeller, username: string, itemID: string) {
  const { listedID } = (await storedItem(backend, seller, itemID)).listings.ebay
  await siteAccount(backend.address('sites'), 'ebay', username).buy(String(listedID))
}

/**
 * Needs the Inventory screen to be open, since the button is reached through its Sold tab. The tab
 * is matched by its beginning because a count follows the name.
 */
async function openFromInventory(page: Page) {
  await page.getByRole('tab', { name: /^Sold/ }).click()
  await page.getByTestId('saleDetection-btn').click()
}

test('a purchase on eBay is detected, and its details complete the sale', async ({ page, backend }) => {
  const { seller, username } = await stockShop(page, backend, { withDetectedSales: false })
  // Set before the first load, so that the settings fail from the start. It names no method and no
  // number of times, so it stays until clearFaults below.
  await backend.controls.addFault(seller, { path: '/api/user/settings', effect: 'fail', status: 400 })
  await page.goto('/')
  await openConnections(page)
  await connectByLogin(page, backend, 'poshmark', username)
  await expect(connectionCard(page, 'poshmark')).toContainText('Tralix Chrome Extension')

  await test.step("the log-in's pages take no press of the browser's Back", async () => {
    // Goes back from inside the page, as the browser's button would. If the log-in had left
    // entries in the history, this step would land on one of them and the next press would not
    // lead to the connections.
    await page.evaluate(() => history.back())
    await button(page, 'Marketplace Connections').click()
  })

  await test.step('a setting that could not be loaded is not shown as off', async () => {
    await expect(connectionCard(page, 'ebay')).toContainText('could not be loaded')
    // A switch shown as off would look the same as a setting that is really off, so none may be
    // shown until the value is known.
    await expect(detectionSwitch(page, 'ebay')).toBeHidden()
    await backend.controls.clearFaults(seller)
    await connectionCard(page, 'ebay').getByRole('button', { name: 'Try Again' }).click()
  })

  await test.step('a switch that is refused goes back and says so', async () => {
    // One refusal is enough: with times at 1 the same press, repeated after this step, gets
    // through.
    const refusal = { effect: 'fail', status: 400, message: 'Not now.', times: 1 } as const
    await backend.controls.addFault(seller, { path: '/api/user/settings', method: 'PUT', ...refusal })
    await detectionSwitch(page, 'ebay').click()
    await expect(connectionCard(page, 'ebay').getByRole('alert')).toHaveText('Not now.')
    await expect(detectionSwitch(page, 'ebay')).not.toBeChecked()
  })
  await detectionSwitch(page, 'ebay').click()
  // Waits until the switch takes presses again before its position is read, so the check does not
  // rest on a change still under way.
  await expect(detectionSwitch(page, 'ebay')).toBeEnabled()
  await expect(detectionSwitch(page, 'ebay')).toBeChecked()
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await expect(page.getByRole('tab', { name: 'Sold (2)' })).toBeVisible()

  // The purchase takes place in a second page of the same browser, so the app stays open and has
  // to be refreshed to hear of it.
  const site = await page.context().newPage()
  await site.goto((await storedItem(backend, seller, 'demo_jacket')).listings.ebay.listingURL ?? '')
  await actAsBuyer(site, 'sam', 'Buy')
  await site.close()
  // Read before the details are saved. The comparison further down then shows that completing the
  // sale keeps the moment of purchase instead of setting a new one.
  const boughtAt = (await storedItem(backend, seller, 'demo_jacket')).listings.ebay.sales?.[0]?.date_sold

  await pullToRefresh(page)
  await expect(page.getByTestId('sold-dot-notification')).toBeVisible()
  await openFromInventory(page)
  await expect(heading(page)).toHaveText('Sales Detected: 1')
  await expect(page.getByTestId('saleDetection-activeOn')).toHaveText('Active On:eBay')
  // One picture for each marketplace where the jacket is still on sale: Poshmark and Mercari, the
  // two that come up again when it is delisted.
  await expect(rows(page).getByTestId('still-listed').getByRole('img')).toHaveCount(2)
  await expectAccessible(page)

  await button(page, 'Show errors').click()
  // The parts have to come in this order: first where the item is still listed, then which details
  // the sale lacks.
  await expect(page.getByTestId('alert-messages-container')).toContainText(
    /still listed on:.*Poshmark.*Missing Sale Details.*Marketplace Fees/,
  )
  await button(page, 'Close').click()

  await rows(page).getByText(JACKET).click()
  await expect(itemTitle(page)).toHaveText(JACKET)
  await goBack(page)

  await button(page, 'Add Sale Details').click()
  await expect(button(page, 'Save Sale Details')).toBeVisible()
  // Leaving the form unsaved must not use up the sale: the same button has to be there for a
  // second visit.
  await goBack(page)
  await button(page, 'Add Sale Details').click()
  await fillField(page, 'Marketplace Fees', '8.5')
  await button(page, 'Save Sale Details').click()
  await expect(page.getByText(/^Mercari.*not connected/)).toBeVisible()
  // Polled, because the delisting at Poshmark may still be going on when the message about Mercari
  // appears. An array in toMatchObject must agree in length, so this also proves that completing
  // the detected sale did not add a second one.
  await expect
    .poll(() => storedItem(backend, seller, 'demo_jacket'))
    .toMatchObject({
      generalDetails: { quantity: '0' },
      listings: {
        ebay: {
          status: { sold: true },
          sales: [{ source: 'saleEvent', price_sold: 64, marketplace_fees: 8.5, date_sold: boughtAt }],
        },
        poshmark: { status: { delisted: true } },
      },
    })
  await expect(page.getByText('You are up to date!')).toBeVisible()
  // A fresh load drops what the page remembered, so the empty list must now come from the back
  // end.
  await page.goto('/sales')
  await expect(page.getByText('You are up to date!')).toBeVisible()
})

test('"Delist All" goes on behind its closed popup, retries, and works again after another sale', async ({
  page,
  backend,
}) => {
  const { seller, username } = await stockShop(page, backend)
  const { controls } = backend
  const popup = page.getByTestId('delistAll-popUp')
  const jacket = rows(page, JACKET)
  await buyOnEbay(backend, seller, username, 'demo_jacket')
  await page.goto('/')
  await openConnections(page)
  const poshmark = await connectByLogin(page, backend, 'poshmark', username)
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await openFromInventory(page)
  // Waits for another sale's row, so the list is known to be loaded before requests to the relay
  // are held back.
  await expect(rows(page, CAMERA).getByRole('button', { name: 'Add Sale Details' })).toBeVisible()

  // Requests to the relay wait until this promise is resolved. That keeps the delisting at
  // Poshmark unfinished long enough to close the popup and open it again; afterwards requests pass
  // at once.
  const relay = Promise.withResolvers<void>()
  await page.route('**/relay**', (route) => relay.promise.then(() => route.continue()))
  await poshmark.refuse({ kind: 'rateLimit' })
  await jacket.getByRole('button', { name: 'Delist All' }).click()
  // Mercari is done at once because it is not connected, while Poshmark waits at the relay: one of
  // two completed, though nothing is delisted yet.
  await expect(popup).toContainText('1/2 Marketplaces Completed')
  await expect(popup).toContainText('Mercari: Marketplace is not connected')
  await button(page, 'Close').click()
  // With the popup closed the run goes on, and the row's button both tells of it and leads back to
  // the same run.
  await jacket.getByRole('button', { name: 'Delisting...' }).click()
  relay.resolve()
  await expect(popup).toContainText('SOME ERRORS FOUND')
  await expectAccessible(page)

  // Called without a reason, this ends the refusal, so the retry can succeed at Poshmark. Removing
  // Mercari's listing ID gives the other half a different error, which shows that the retry works
  // from the stored item as it is now: one of two delisted, one without an ID.
  await poshmark.refuse()
  await controls.updateDocument(seller, itemPath(seller, 'demo_jacket'), {
    'listings.mercari.listedID': null,
  })
  await button(page, 'Retry Marketplaces with Errors').click()
  await expect(popup).toContainText('1/2 Delisted')
  await expect(popup).toContainText(errorMessagesDict.delist.noItemId)
  await button(page, 'Close').click()

  // Kept from before the delisting, because these values are used below to put the bag back on
  // sale.
  const { listings } = await storedItem(backend, seller, 'detected_bag')
  // Delists the bag through its row and checks three places: the popup, the row, which must offer
  // neither delisting nor errors any more, and Poshmark itself. The first button is taken because
  // the bag may have a row for each of its sales.
  const delistBag = async () => {
    await rows(page, BAG).getByRole('button', { name: 'Delist All' }).first().click()
    await expect(popup).toContainText('1/1 Delisted')
    await button(page, 'Close').click()
    await expect(rows(page, BAG).getByRole('button', { name: /^(Delist|Show errors)/ })).toHaveCount(0)
    const pages = await poshmark.listings()
    expect(pages.find(({ title }) => title === BAG)?.status).toBe('delisted')
  }
  await delistBag()

  // The bag has to be on sale again at both sites and in the stored item, with one unit in stock.
  // If any of these were left out, the second purchase or the delisting after it would have
  // nothing to work on.
  await poshmark.setStatus(String(listings.poshmark.listedID), 'live')
  await siteAccount(backend.address('sites'), 'ebay', username).setStatus(
    String(listings.ebay.listedID),
    'live',
  )
  await controls.updateDocument(seller, itemPath(seller, 'detected_bag'), {
    'generalDetails.quantity': '1',
    'listings.poshmark': listings.poshmark,
    'listings.ebay.status': { listed: true },
  })
  await buyOnEbay(backend, seller, username, 'detected_bag')
  await delistBag()

  await test.step('a run that cannot start closes its popup and says why', async () => {
    // The row is still on the screen while its item is gone, so the run fails before it reaches a
    // marketplace.
    await controls.deleteDocument(seller, itemPath(seller, 'demo_jacket'))
    await jacket.getByRole('button', { name: 'Delist All' }).click()
    await expect(page.getByText(errorMessagesDict.errors.itemNotFound)).toBeVisible()
    await expect(popup).toBeHidden()
  })
})

test('25 sales are paged, sorted and cleared, and a sale after that shows', async ({ page, backend }) => {
  const { seller, username } = await stockShop(page, backend)
  const ebay = siteAccount(backend.address('sites'), 'ebay', username)
  const { listedID } = (await storedItem(backend, seller, 'demo_sneaker')).listings.ebay
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_sneaker'), {
    'generalDetails.quantity': '30',
  })
  // A purchase ends the listing, so each round puts it back on sale at the site and in the stored
  // item before buying. These 23 sales and the two that stockShop adds make 25, and the stock
  // falls from 30 to 7.
  for (let sale = 0; sale < 23; sale++) {
    await ebay.setStatus(String(listedID), 'live')
    await backend.controls.updateDocument(seller, itemPath(seller, 'demo_sneaker'), {
      'listings.ebay.status': { listed: true },
      'listings.ebay.listedID': listedID,
    })
    await ebay.buy(String(listedID))
  }

  // Installed before the app loads, so that its timers run on a clock the test can move.
  await page.clock.install()
  await backend.controls.addFault(seller, {
    path: '/api/rest/v1/sale_detection/fetch_page',
    effect: 'fail',
    status: 400,
    message: 'Not now.',
  })
  await page.goto('/sales')
  await expectAfterRetries(page, 'Not now.', page.getByRole('alert').last())
  // A failed load must not pass for an empty list.
  await expect(page.getByText('You are up to date!')).toBeHidden()
  await backend.controls.clearFaults(seller)
  await button(page, 'Try Again').click()

  const pager = page.getByRole('navigation', { name: 'Pages' })
  await expect(heading(page)).toHaveText('Sales Detected: 25')
  await expect(rows(page, 'Multi Quantity')).toHaveCount(10)
  // 25 sales at ten to a page make three pages, the last with five rows.
  for (const shown of ['2 / 3', '3 / 3']) {
    await button(page, 'Next').click()
    await expect(pager).toContainText(shown)
  }
  await expect(rows(page)).toHaveCount(5)
  await expect(rows(page).last()).toContainText(CAMERA)

  await button(page, 'Sort by').click()
  await page.getByRole('radio', { name: 'Oldest' }).click()
  await button(page, 'Close').click()
  // Shows the new order and that the pager stays on page 3: the five newest sales are there now,
  // all of sneakers. The first page would show ten rows, at least eight of them sneakers.
  await expect(rows(page, 'Sneakers')).toHaveCount(5)

  await test.step('the details of one sale of several take no stock and leave the others', async () => {
    await button(page, 'Add Sale Details').first().click()
    await button(page, 'Save Sale Details').click()
    await expect(heading(page)).toHaveText('Sales Detected: 24')
    await expect(rows(page)).toHaveCount(4)
    const { generalDetails, listings } = await storedItem(backend, seller, 'demo_sneaker')
    // The stock was taken when the units were bought, so saving details leaves it at 30 - 23 = 7.
    // The count of 23 shows that the sale was completed in place, neither removed nor doubled.
    expect([generalDetails.quantity, listings.ebay.sales?.length]).toEqual(['7', 23])
  })

  await button(page, 'Clear All Sales Detected: 24').click()
  await expect(page.getByText('You are up to date!')).toBeVisible()
  await expect(page.getByTestId('saved-container')).toBeHidden()
  // Clearing must cover the sales of that moment and no later ones, so a new purchase has to
  // appear in the list and bring back the dot.
  await buyOnEbay(backend, seller, username, 'demo_jacket')
  await pullToRefresh(page)
  await expect(rows(page)).toContainText([JACKET])
  await goBack(page)
  await expect(page.getByTestId('sold-dot-notification')).toBeVisible()
})

test("the warning follows the computer's reports, and the next seller sees nothing of this one", async ({
  page,
  backend,
}) => {
  const { seller } = await stockShop(page, backend)
  await page.clock.install()
  await page.goto('/sales')
  await expect(warning(page)).toBeVisible()

  // This page of the outside services stands for the seller's computer. The app's page is not
  // reloaded meanwhile, so the warning has to follow the reports by itself.
  const computer = await page.context().newPage()
  await computer.goto(backend.address('services'))
  await computer.getByRole('link', { name: `The computer of ${seller.email}` }).click()
  await button(computer, 'Switch on').click()
  await expect(warning(page)).toBeHidden()
  await button(computer, 'Switch off').click()
  await expect(warning(page)).toBeVisible()
  await computer.close()

  const presence = { deviceId: 'laptop', lastPresenceEventDate: new Date().toISOString() }
  await backend.controls.setDocument(seller, `users/${seller.uid}/devices/laptop`, presence)
  await expect(warning(page)).toBeHidden()
  // No new report comes in; the last one just grows old. The warning must therefore return through
  // the passing of time alone, within 21 minutes.
  await page.clock.fastForward(21 * minute)
  await expect(warning(page)).toBeVisible()

  const next = await backend.controls.createSeller()
  // The next seller gets a shop but no detected sales, and logs in without a reload. A dot, a
  // button or a switched-on setting seen below could then only be left over from the seller
  // before.
  await backend.controls.addDemoShop(next)
  await goBack(page)
  await page.getByRole('tab', { name: 'Settings' }).click()
  await button(page, 'Log Out').click()
  await page.getByLabel('Email').fill(next.email)
  await page.getByLabel('Password', { exact: true }).fill(next.password)
  await button(page, 'Log In').click()
  await page.getByRole('tab', { name: 'Sold (2)', exact: true }).click()
  await expect(page.getByTestId('item-card')).toHaveCount(2)
  await expect(page.getByTestId(/^(sold-dot-notification|saleDetection-btn)$/)).toHaveCount(0)
  await openConnections(page)
  await expect(detectionSwitch(page, 'ebay')).not.toBeChecked()
})
