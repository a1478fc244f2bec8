/*
 * Records, corrects and deletes sales through the app's own form, and checks what that does to
 * stock, profit and the item's other listings. A test opens a demo shop, brings an item into the
 * state it needs by editing the stored document, and then works the form as a seller would.
 * Results are read on the screen, in the stored item and at the marketplace sites. The sites may
 * lag behind the form, so they are polled or read after the status on the screen has changed. The
 * two groups with a time zone check that a sale keeps its calendar day on either side of
 * Greenwich.
 */
import type { Page, Route } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { expectTold, liveTitles, openDemoItem, openShop } from './support/demoShop'
import { goBack, itemPath, openForm, saveButton, storedItem } from './support/editor'
import { fieldRow, fillField, searchOption } from './support/fields'
import {
  chooseEntry,
  closeSheet,
  expectStatuses,
  press,
  pressTwice,
  quickAction,
  sheet,
} from './support/listing'
import { expect, test } from './support/test'

/**
 * Matches the beginning of the test ID, so one locator finds the form whatever follows in its ID.
 */
const saleForm = (page: Page) => page.getByTestId(/^markAsSold-form/)
/**
 * Covered screens can stay in the document, so their copies of the same box are left out.
 */
const shown = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true })
const table = (page: Page) => page.getByTestId(/^row-.*-newListing$/)

async function openSaleForm(page: Page, marketplaceID: string) {
  await quickAction(page, marketplaceID, 'Mark as Sold')
  await expect(saleForm(page)).toBeVisible()
}

/**
 * For sales expected to succeed: the closing of the form is the sign of success. Tests that expect
 * a failure press the button themselves, because the form then stays open.
 */
async function submit(page: Page, button = 'Mark as Sold') {
  await press(page, button)
  await expect(saleForm(page)).toBeHidden()
}

/** From a form with the box of sale details. */
async function editSale(page: Page) {
  // With several sales this opens the first one shown. The box has to be closed beforehand, since
  // the press is what opens it.
  await press(page, 'Sale Details Box')
  await page.getByTestId('edit-saleDetails').first().click()
}

/**
 * Starts from an open sale and does not wait for the result, because one caller expects the
 * deletion to fail.
 */
async function deleteSale(page: Page) {
  await press(page, 'Delete')
  await press(page, 'Confirm')
}

test.describe('east of Greenwich', () => {
  test.use({ timezoneId: 'Europe/Berlin' })

  test('an item that sells on eBay is gone from Etsy and Poshmark', async ({ page, backend }) => {
    const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['poshmark'] })
    await open('dress')
    // One site at a time: the status must change and the sheet must be gone before the next quick
    // action can be reached.
    for (const site of ['ebay', 'etsy', 'poshmark']) {
      await quickAction(page, site, 'List Item')
      await expectStatuses(page, { [site]: 'Listed' })
      await expect(sheet(page)).toBeHidden()
    }
    // Fixed dates make the calendar predictable. Months count from zero, so 6 is July: listed on
    // the 8th, which leaves the 7th too early for a sale and the 10th allowed.
    await backend.controls.updateDocument(seller, itemPath(seller, 'demo_dress'), {
      'listings.ebay.dateListed': Date.UTC(2024, 6, 8, 12),
      'listings.ebay.dateSold': Date.UTC(2024, 6, 20, 12),
    })

    // The app has just started without a network, and has not heard yet that she is logged in at Poshmark.
    const online = Promise.withResolvers<void>()
    // Holds a request until the test says so and then fails it as a lost connection. After two
    // such requests the route steps aside and later ones reach the relay.
    const loseRequest = (route: Route) => online.promise.then(() => route.abort('internetdisconnected'))
    await page.route('**/relay', loseRequest, { times: 2 })
    await page.goto('/')
    await open('dress')
    await openForm(page, 'ebay')
    await press(page, 'More actions')
    await chooseEntry(page, 'Mark as Sold')
    await expect(fieldRow(page, 'Price Sold')).toContainText('$38.00')
    await fillField(page, 'Price Sold', '35.50')
    await fillField(page, 'Shipping Expenses', '4.25')
    await fieldRow(page, 'Date Sold').click()
    await expect(page.getByRole('button', { name: 'Sunday 7 July 2024' })).toBeDisabled()
    await press(page, 'Wednesday 10 July 2024')
    // A second press on a button that is about to disappear must do no harm.
    await pressTwice(page, 'Done')
    await expectAccessible(page)
    // As long as the answer about the log-in is outstanding, the form must not claim that Poshmark
    // is disconnected.
    await expect(page.getByTestId('markAsSold-disconnected-warning')).toBeHidden()
    await submit(page)
    // Released after the form has closed, so the sale cannot have waited for the relay. Poshmark
    // must still be delisted once the connection is back.
    online.resolve()

    // 35.50 - 4.25 leaves 31.25, and another 9.00 comes off for costs that were not typed here.
    await expect(shown(page, 'total-profit')).toHaveText('$22.25')
    await expect(shown(page, 'item-sale-missingDetails-warning')).toBeVisible()
    for (const site of ['etsy', 'poshmark'] as const) {
      await expect.poll(() => liveTitles(at(site), 'Sundress')).toEqual([])
    }

    await press(page, 'Sale Details Box')
    // Midnight of 10 July in Berlin is still 9 July in UTC, so a day taken from the wrong zone
    // would show up here.
    await expect(shown(page, 'Date Sold-value')).toHaveText('7/10/2024')
    await expect(shown(page, 'sale-missingDetails-warning')).toHaveText(
      'Missing Sale Details:• Marketplace Fees',
    )
    await expectAccessible(page)
    await page.getByTestId('edit-saleDetails').click()
    await expect(page.getByRole('heading', { name: 'Sale Details 7/10/2024' })).toBeVisible()
    // A zero that was typed counts as an answer, so the warning about missing fees has to go. With
    // the new cost the profit is 35.50 - 4.25 - 0 - 34.45 = -3.20.
    await fillField(page, 'Marketplace Fees', '0')
    await fillField(page, 'Cost of Goods', '34.45')
    await submit(page, 'Save Sale Details')
    await expect(shown(page, 'total-profit')).toHaveText('-$3.20')
    await expect(shown(page, 'sale-missingDetails-warning')).toBeHidden()

    await goBack(page)
    await goBack(page)
    await expectStatuses(page, { ebay: 'Sold', etsy: 'Delisted', poshmark: 'Delisted' })
    await press(page, 'More actions for Tralix')
    await expect(sheet(page).getByRole('button', { name: 'Mark as Sold' })).toBeDisabled()
    await closeSheet(page)
    await openForm(page, 'general')
    await expect(fieldRow(page, 'Quantity')).toContainText('0')
    // The sale has changed the stock behind this form. The new quantity must count as the stored
    // one, not as an edit waiting to be saved.
    await expect(saveButton(page)).toBeDisabled()
    await goBack(page)
    await goBack(page)
    await expect(page.getByRole('tab', { name: 'Sold (1)' })).toBeVisible()
  })
})

test('with several units, what the table says is what happens', async ({ page, backend }) => {
  const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['mercari'] })
  const stored = () => storedItem(backend, seller, 'demo_sneaker')
  // Remembered so that the new listing can be told from the one that was sold.
  const soldListing = (await stored()).listings.mercari.listedID
  await open('sneaker')
  await openForm(page, 'general')
  await fillField(page, 'Quantity', '4')
  await press(page, 'More actions')
  await chooseEntry(page, 'Mark as Sold')
  await expect(page.getByText('Current Quantity: 4')).toBeVisible()
  await press(page, 'Mark as Sold')
  await expect(fieldRow(page, 'Marketplace')).toContainText('Marketplace is a required field')

  await searchOption(page, 'Marketplace', 'eBay')
  // An integer-like key comes first in a JavaScript object whatever the order of writing, so '0'
  // is typed before the empty text.
  for (const [typed, message] of Object.entries({ '': 'is a required field', 0: 'must be at least 1' })) {
    await fillField(page, 'Quantity Sold', typed)
    await press(page, 'Mark as Sold')
    await expect(fieldRow(page, 'Quantity Sold')).toContainText(`Quantity ${message}`)
  }
  // More than the stock cannot be sold: 9 is brought down to the 4 units there are, and the table
  // then shows nothing left on either site.
  await fillField(page, 'Quantity Sold', '9')
  await expect(fieldRow(page, 'Quantity Sold')).toContainText('4')
  await expect(table(page)).toContainText(['eBaySold0', 'MercariDelisted0'])

  await searchOption(page, 'Marketplace', 'Mercari')
  const relistBox = page.getByRole('switch', { name: 'Relist Item on Mercari' })
  // The switch starts on, so the first press turns relisting off and the second turns it on again.
  // One unit is being sold now, which leaves 4 - 1 = 3 for eBay, while a new listing at Mercari
  // offers a single unit.
  await relistBox.click()
  await expect(table(page)).toContainText(['eBayListed3', 'MercariSold0'])
  await relistBox.click()
  await expect(table(page)).toContainText(['eBayListed3', 'MercariListed1'])
  await expect(page.getByRole('link')).toHaveText(['• Edit quantity in eBay'])
  await expectAccessible(page)
  await submit(page)
  await expect(fieldRow(page, 'Quantity')).toContainText('3')
  // Between the sale and the relisting there may be no ID at all. Counting that gap as the old ID
  // keeps the poll going until a new listing exists.
  await expect
    .poll(async () => (await stored()).listings.mercari.listedID ?? soldListing)
    .not.toBe(soldListing)
  expect((await stored()).listings.ebay.overrides.quantity).toBe('3')
  await expect(saveButton(page)).toBeDisabled()

  // eBay's listing runs out before the stock does.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_sneaker'), {
    'listings.ebay.overrides.quantity': '1',
  })
  await goBack(page)
  await openSaleForm(page, 'general')
  await searchOption(page, 'Marketplace', 'In-Person')
  // A sale in person belongs to no listing, so its unit comes off eBay's quantity: 1 - 1 = 0 ends
  // that listing, although the stock only falls from 3 to 2 and Mercari stays on sale.
  await expect(table(page)).toContainText(['eBayDelisted0', 'MercariListed1'])
  await submit(page)
  await expectStatuses(page, { ebay: 'Delisted', mercari: 'Listed' })
  expect(await liveTitles(at('ebay'), 'Sneakers')).toEqual([])

  await openForm(page, 'general')
  await editSale(page)
  // Fails one request, so the first deletion is refused and the second, from the same form, goes
  // through. Of the two sales one is left.
  await backend.controls.addFault(seller, {
    path: '/api/rest/v1/item/*/sale/*',
    effect: 'fail',
    status: 400,
    times: 1,
  })
  await deleteSale(page)
  await expect(page.getByTestId('markAsSold-failure')).toBeVisible()
  await deleteSale(page)
  await expect(shown(page, 'edit-saleDetails')).toHaveCount(1)
})

test('a sale that fails keeps its entries, and one whose answer is lost is recorded once', async ({
  page,
  backend,
}) => {
  const { seller, open } = await openShop(page, backend, { loggedInAt: ['mercari'] })
  const stored = () => storedItem(backend, seller, 'demo_sneaker')
  await open('sneaker')
  await openSaleForm(page, 'ebay')
  await fillField(page, 'Price Sold', '50')
  // Refuses writes until the faults are cleared, so the first attempt stores nothing and the form
  // must keep the price that was typed.
  await backend.controls.addFault(seller, { effect: 'refuseWrites' })
  await press(page, 'Mark as Sold')
  await expect(page.getByTestId('markAsSold-failure')).toBeVisible()
  await expect(fieldRow(page, 'Price Sold')).toContainText('$50.00')
  await backend.controls.clearFaults(seller)

  await fillField(page, 'Quantity Sold', '3')
  // Stored, but answered with an error after which the client does not try again by itself.
  await page.route(
    /:commit/,
    async (route) => {
      // The request is really carried out here; what the app gets to see is the altered answer. It
      // must find out that the sale is stored instead of reporting a failure.
      const response = await route.fetch()
      await route.fulfill({ response, status: 400, json: { error: { status: 'INVALID_ARGUMENT' } } })
    },
    { times: 1 },
  )
  // The double click adds a second chance of recording the sale twice. The array of one below
  // rules out both: one sale of 3 units, and no stock left.
  await page.getByRole('button', { name: 'Mark as Sold' }).dblclick()
  await expectStatuses(page, { ebay: 'Sold', mercari: 'Delisted' })
  await expect(saleForm(page)).toBeHidden()
  await expect(page.getByTestId('save-failure')).toBeHidden()
  expect(await stored()).toMatchObject({
    generalDetails: { quantity: '0' },
    listings: { ebay: { sales: [{ price_sold: 50, quantity: 3 }] } },
  })
})

test('two tabs sell the last two units, and what stays on sale is named', async ({
  page,
  context,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend)
  // Two units in stock and two on eBay. Poshmark counts as sold but still has a listing ID, so
  // there too something remains to be taken down.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_sneaker'), {
    'generalDetails.quantity': '2',
    'listings.ebay.overrides.quantity': '2',
    'listings.poshmark.status': { sold: true },
    'listings.poshmark.listedID': 'p1',
  })
  await open('sneaker')
  await openSaleForm(page, 'general')
  await searchOption(page, 'Marketplace', 'In-Person')
  await fillField(page, 'Price Sold', '40')
  // With two units in stock, selling one leaves the other listings standing, so a missing
  // connection does not matter yet.
  await expect(page.getByTestId('markAsSold-disconnected-warning')).toBeHidden()

  const other = await context.newPage()
  await other.goto('/')
  await openDemoItem(other, 'sneaker')
  await openSaleForm(other, 'ebay')
  await submit(other)
  // Opens a second form while one unit is left. It stays open until the first tab has sold that
  // unit.
  await openSaleForm(other, 'ebay')

  await page.bringToFront()
  // The open form follows the stored item: the stock is now 1, while the price already typed is
  // kept. Selling the last unit means delisting elsewhere, so the warning about Mercari appears
  // now.
  await expect(page.getByText('Current Quantity: 1')).toBeVisible()
  await expect(fieldRow(page, 'Price Sold')).toContainText('$40.00')
  await expect(page.getByTestId('markAsSold-disconnected-warning')).toContainText(
    'Your Mercari account is not connected',
  )
  await submit(page)
  await expectTold(page, 'Mercari: Marketplace is not connected', 'Poshmark: Marketplace is not connected')
  await expect(page.getByRole('alert')).toContainText('still listed on Mercari and Poshmark but')
  await expectStatuses(page, { ebay: 'Delisted', mercari: 'Listed' })
  expect(await liveTitles(at('ebay'), 'Sneakers')).toEqual([])

  await press(other, 'Mark as Sold')
  await expect(other.getByTestId('markAsSold-failure')).toContainText('Another sale of this item has come in')
  const item = await storedItem(backend, seller, 'demo_sneaker')
  // Both units are gone, and eBay holds the one sale made there. The refused attempt has left
  // nothing behind, neither a sale nor a negative stock.
  expect([item.generalDetails.quantity, item.listings.ebay.sales]).toEqual(['0', [expect.anything()]])
})

test('a relisting that cannot start is announced, and can be made later', async ({ page, backend }) => {
  const { open } = await openShop(page, backend)
  await open('sneaker')
  await openSaleForm(page, 'mercari')
  // Relisting is on from the start, but this seller is not logged in at Mercari. The sale still
  // goes through, and the listing ends as delisted.
  await submit(page)
  await expectTold(page, 'You need to be connected to Mercari in order to relist this item')
  await expectStatuses(page, { mercari: 'Delisted' })
})

test.describe('west of Greenwich', () => {
  test.use({ timezoneId: 'America/Los_Angeles' })

  test('an old single sale is corrected and deleted like any other', async ({ page, backend }) => {
    const { seller, at, open } = await openShop(page, backend)
    // The sale is stored in the older shape: a single record on the item, without a date of its
    // own, so the day comes from the listing. 03:00 UTC on 11 July is 20:00 on 10 July in Los
    // Angeles, which is the day to be shown.
    await backend.controls.updateDocument(seller, itemPath(seller, 'demo_camera'), {
      saleRecord: {
        marketplace: 'ebay',
        price_sold: 180,
        product_cost: 60,
        other_fees: 5,
        marketplace_fees: null,
      },
      'generalDetails.quantity': '0',
      'listings.ebay.status': { sold: true },
      'listings.ebay.dateSold': Date.UTC(2024, 6, 11, 3),
    })
    await open('camera')
    await openForm(page, 'ebay')
    // Fees that are null take nothing off: 180 - 60 - 5 = 115. With 15 entered for them below, 100
    // is left.
    await expect(shown(page, 'total-profit')).toHaveText('$115.00')
    await editSale(page)
    await fillField(page, 'Marketplace Fees', '15')
    await submit(page, 'Save Sale Details')
    await expect(shown(page, 'total-profit')).toHaveText('$100.00')
    await expect(shown(page, 'Date Sold-value')).toHaveText('7/10/2024')

    // The box is still open from the edit before, so editSale, which presses the box first, would
    // not do here.
    await page.getByTestId('edit-saleDetails').click()
    await deleteSale(page)
    await expect(page.getByTestId('ebay-form')).toBeVisible()
    await expect(page.getByTestId('ebay-saleDetails')).toBeHidden()
    // Deleting the sale made at eBay must leave the camera's listing at Etsy alone.
    expect(await liveTitles(at('etsy'), 'Camera')).toHaveLength(1)
  })
})
