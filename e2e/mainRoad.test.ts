// The app's main job from end to end, with nothing but what a seller and a buyer press and type.
import type { Page } from '@playwright/test'
import { mapValues } from 'es-toolkit'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { expectAccessible } from './support/accessibility'
import { openAnalytics } from './support/analytics'
import { connectByLogin, connectionCard, connectThroughWebApp, openConnections } from './support/connect'
import { goBack, openForm, openItem } from './support/editor'
import { fieldRow, fillField } from './support/fields'
import { fillDepopForm } from './support/forms/depop'
import { fillEbayForm } from './support/forms/ebay'
import { fillEtsyForm } from './support/forms/etsy'
import { fillFacebookForm } from './support/forms/facebook'
import { createJacket, JACKET_TITLE } from './support/forms/general'
import { fillGrailedForm } from './support/forms/grailed'
import { fillMercariForm } from './support/forms/mercari'
import { fillPoshmarkForm } from './support/forms/poshmark'
import { fillVestiaireForm } from './support/forms/vestiaire'
import { fillVintedForm } from './support/forms/vinted'
import { cards } from './support/inventory'
import {
  closeSheet,
  expectStatuses,
  listFromForm,
  press,
  quickAction,
  sheet,
  viewListing,
} from './support/listing'
import { actAsBuyer } from './support/listingPage'
import { offersTab, openOffersOn, percentageInput, selectAll, sendButton } from './support/offers'
import { openDetectedSales } from './support/saleDetection'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 300_000 })

/** What a marketplace's form needs beyond the general form's copies, and what its page then shows. */
interface Stop {
  /**
   * Left out where the general form's copies are enough, as for Whatnot; listEverywhere then lists
   * straight away.
   */
  fill?(page: Page): Promise<void>
  /** Where the marketplace takes no title and makes its own. */
  heading?: string
  /**
   * The price as the marketplace's page prints it, where that differs from the road's: Facebook
   * shows "$64", not "$64.00".
   */
  price?: string
  /**
   * How many photos the page must show and load. Unset means two.
   */
  photos?: number
}

const DEPOP_HEADING = 'Sturdy cotton denim'

/**
 * The order of the keys is the order of listing, and the same keys give the statuses expected on
 * the overview.
 */
const US_ROAD = {
  ebay: { fill: fillEbayForm },
  etsy: { fill: fillEtsyForm },
  poshmark: { fill: fillPoshmarkOnceRefused },
  mercari: { fill: fillMercariForm },
  grailed: { fill: fillGrailedForm },
  depop: { fill: fillDepopForm, heading: DEPOP_HEADING },
  facebook: { fill: fillFacebookForm, price: '$64' },
  vestiaire: { fill: fillVestiaireForm, heading: 'Northline Denim Jackets', photos: 3 },
  whatnot: {},
}

const UK_ROAD = {
  ebay: {
    // listEverywhere hands `fill` nothing but the page, so the British options are bound here.
    fill: (page: Page) =>
      fillEbayForm(page, { shippingService: 'Royal Mail 2nd Class (2 to 3 business days)' }),
  },
  etsy: { fill: (page: Page) => fillEtsyForm(page, { country: 'UK' }) },
  whatnot: {},
  depop: { fill: (page: Page) => fillDepopForm(page, { country: 'UK' }), heading: DEPOP_HEADING },
  vinted: { fill: fillVintedForm, photos: 3 },
}

const everywhere = (road: Record<string, Stop>, status: string) => mapValues(road, () => status)

async function register(page: Page, country: string) {
  await page.goto('/')
  await page.getByRole('radio', { name: country }).click()
  await press(page, 'Create an account')
  // A random address lets each run register a new account, whatever earlier runs left behind.
  const entries = {
    'First name': 'Robin',
    'Last name': 'Reed',
    Email: `${crypto.randomUUID()}@example.com`,
    Password: 'secret',
  }
  for (const [name, text] of Object.entries(entries)) await page.getByRole('textbox', { name }).fill(text)
  await press(page, 'Sign Up')
  await press(page, 'Continue')
  await press(page, 'Go to Inventory')
}

async function fillPoshmarkOnceRefused(page: Page) {
  // Listing is tried too early on purpose. The array allows exactly one alert on the sheet, so
  // Original Price must be the sole thing missing, and the field must still carry the error after
  // the sheet is closed.
  await press(page, 'List')
  await expect(sheet(page).getByRole('alert')).toHaveText(['Original Price is a required field'])
  await closeSheet(page)
  await expect(fieldRow(page, 'Original Price')).toContainText('is a required field')
  await expectAccessible(page)
  await fillPoshmarkForm(page)
}

/** From a marketplace's form. Gives the page, still open. */
async function expectOnSale(page: Page, price: string, { heading, photos = 2 }: Stop = {}): Promise<Page> {
  const listing = await viewListing(page)
  await expect(listing.getByRole('heading', { name: heading ?? JACKET_TITLE })).toBeVisible()
  await expect(listing.getByText(price, { exact: true }).first()).toBeVisible()
  // An image that has not loaded, or cannot, has a natural width of 0. With two photos the poll
  // waits for [true, true], so a broken, missing or extra one fails.
  const shown = listing.getByRole('img', { name: /^Photo/ })
  await expect
    .poll(() => shown.evaluateAll((all: HTMLImageElement[]) => all.map((img) => img.naturalWidth > 0)))
    .toEqual(Array(photos).fill(true))
  return listing
}

async function expectGone(...listings: Page[]) {
  for (const listing of listings) {
    // These tabs were opened while the listing was on sale and show its end only after a reload.
    // The reload happens once, so call this when the delisting is already through.
    await listing.reload()
    await expect(listing.getByText('This listing is not for sale.')).toBeVisible()
  }
}

/** From the overview. Gives each listing's page. */
async function listEverywhere<Id extends Marketplace>(page: Page, road: Record<Id, Stop>, price: string) {
  await expectStatuses(page, everywhere(road, 'Not Listed'))
  // Empty at first despite its type; the loop adds one page for each key of the road. The tabs
  // stay open, so that later steps can buy from them or see them end.
  const listings = {} as Record<Id, Page>
  for (const [marketplaceID, stop] of Object.entries(road) as [Id, Stop][]) {
    await test.step(`list on ${marketplaceID}`, async () => {
      await openForm(page, marketplaceID)
      await stop.fill?.(page)
      await listFromForm(page)
      listings[marketplaceID] = await expectOnSale(page, stop.price ?? price, stop)
      await goBack(page)
    })
  }
  await expectStatuses(page, everywhere(road, 'Listed'))
  await expectAccessible(page)
  return listings
}

/** From the overview: a new price reaches a marketplace by a relisting. Gives the new listing's page. */
async function reprice(page: Page, marketplaceID: Marketplace, before: Page, price: string): Promise<Page> {
  // The price changes in the general form, not the marketplace's own, so later listings and offers
  // start from 55 as well.
  await openForm(page, 'general')
  await fillField(page, 'Listing Price', '55')
  await goBack(page)
  await quickAction(page, marketplaceID, 'Delist & Relist Item')
  // The sheet goes when the relisting is over. Checking the old page sooner could reload it while
  // it is still on sale.
  await expect(sheet(page)).toBeHidden()
  await expectGone(before)
  await openForm(page, marketplaceID)
  const relisted = await expectOnSale(page, price)
  await goBack(page)
  return relisted
}

/** From the list of connections, which it leaves. */
async function detectSalesOnEbay(page: Page) {
  const detection = connectionCard(page, 'ebay').getByRole('switch')
  await detection.click()
  // Waits until the switch can be used again before reading it, so that the setting has been dealt
  // with before the screen is left.
  await expect(detection).toBeEnabled()
  await expect(detection).toBeChecked()
  await goBack(page)
}

/** From the detected sales. */
async function addFees(page: Page, fees: string) {
  await press(page, 'Add Sale Details')
  await fillField(page, 'Marketplace Fees', fees)
  await press(page, 'Save Sale Details')
  // Appears once no detected sale is left to complete, so this helper expects exactly one.
  await expect(page.getByText('You are up to date!')).toBeVisible()
  await goBack(page)
}

async function expectFigures(page: Page, revenue: string, profit: string) {
  await openAnalytics(page)
  // The section's texts are compared run together, as in "TOTAL REVENUE$44.00TOTAL PROFIT$25.50".
  await expect(page.getByTestId('revenueAndProfit-section')).toContainText(
    `TOTAL REVENUE${revenue}TOTAL PROFIT${profit}`,
  )
}

test('a US seller lists an item everywhere, and a buyer who takes her offer ends it everywhere', async ({
  page,
  backend,
}) => {
  await register(page, 'United States')
  await openConnections(page)
  await connectThroughWebApp(page, backend, 'ebay')
  await connectThroughWebApp(page, backend, 'etsy')
  for (const site of ['poshmark', 'mercari', 'grailed', 'depop', 'facebook', 'vestiaire'] as const)
    await connectByLogin(page, backend, site)
  await connectThroughWebApp(page, backend, 'whatnot', { isBeta: true })
  await detectSalesOnEbay(page)

  await createJacket(page)
  // eBay is kept apart because the sale happens there; the pages in `others` must all have ended
  // by the close of the test.
  const { ebay, ...others } = await listEverywhere(page, US_ROAD, '$64.00')
  // The new page replaces the old one, which has already ended. With the old one kept, the last
  // check would say nothing about the relisted item.
  others.poshmark = await reprice(page, 'poshmark', others.poshmark, '$55.00')
  await goBack(page)

  await test.step('a buyer likes it, gets an offer and takes it', async () => {
    await actAsBuyer(ebay, 'sam', 'Like')
    // The buyer acted in eBay's tab; the seller goes on in the app's.
    await page.bringToFront()
    await offersTab(page).click()
    await openOffersOn(page, 'ebay')
    // 20 percent off the new price of $55.00 gives the $44.00 expected below. Reckoned from the
    // $64.00 at which eBay listed it, the offer would be $51.20.
    await percentageInput(page).fill('20')
    await selectAll(page)
    await sendButton(page).click()
    await expect(page.getByText('All Offers Were Sent')).toBeVisible()
    await press(page, 'Close')
    await goBack(page)

    await ebay.reload()
    await expect(ebay.getByText('Offered to sam for $44.00')).toBeVisible()
    await actAsBuyer(ebay, 'sam', 'Buy')
  })

  await test.step('the sale is detected, and the item leaves all the others', async () => {
    await openDetectedSales(page)
    // The back end has seen to Etsy and Whatnot. The others need the seller's sessions.
    await press(page, 'Delist All')
    // Eight marketplaces remain beside eBay; without Etsy and Whatnot that leaves six.
    await expect(page.getByTestId('delistAll-popUp')).toContainText('6/6 Delisted')
    await press(page, 'Close')
    await expectGone(...Object.values(others))
    await addFees(page, '6.50')
    await openItem(page, JACKET_TITLE)
    // The last key wins, so eBay reads "Sold" and the rest "Delisted".
    await expectStatuses(page, { ...everywhere(US_ROAD, 'Delisted'), ebay: 'Sold' })
    await goBack(page)
  })

  // 44.00 less the 6.50 of fees and another 12.00 makes 25.50. The same 12.00 comes off in the UK
  // test: 55.00 - 6.50 - 12.00 = 36.50.
  await expectFigures(page, '$44.00', '$25.50')
})

test('a UK seller lists, delists, copies and sells, in pounds and kilograms', async ({ page, backend }) => {
  await register(page, 'United Kingdom')
  await openConnections(page)
  for (const site of ['ebay', 'etsy', 'whatnot'] as const) await connectThroughWebApp(page, backend, site)
  for (const site of ['depop', 'vinted'] as const) await connectByLogin(page, backend, site)
  await detectSalesOnEbay(page)

  await createJacket(page, 'UK')
  await openForm(page, 'general')
  // British wording and units have to show in the general form before anything is copied from it
  // to the marketplaces.
  await expect(fieldRow(page, 'Primary Colour')).toContainText('Blue')
  await expect(fieldRow(page, 'Post Code')).toContainText(/E1 ?6AN/)
  await expect(fieldRow(page, 'Package Weight')).toContainText(/1 kg.*200 gr/)
  await goBack(page)

  const listings = await listEverywhere(page, UK_ROAD, '£64.00')
  // Also sets the general price to 55, which is why eBay's relisting further down is expected at
  // £55.00.
  listings.etsy = await reprice(page, 'etsy', listings.etsy, '£55.00')

  // Run on the general row, the action ends the item on the whole road at once.
  await quickAction(page, 'general', 'Delist Item')
  await expectStatuses(page, everywhere(UK_ROAD, 'Delisted'))
  await expect(sheet(page)).toBeHidden()
  // Etsy's entry is the page of its relisting, so the listing that was really up last is the one
  // checked.
  await expectGone(...Object.values(listings))

  await openForm(page, 'ebay')
  await listFromForm(page, 'Relist')
  const ebay = await expectOnSale(page, '£55.00')
  await goBack(page)

  await quickAction(page, 'general', 'Copy Item')
  await press(page, 'Confirm')
  await press(page, 'Back to Inventory')
  // The copy keeps the title, so from here on the title no longer points to one item.
  await expect(cards(page, JACKET_TITLE).filter({ visible: true })).toHaveCount(2)

  // Bought without an offer, so the revenue is the full £55.00.
  await actAsBuyer(ebay, 'sam', 'Buy')
  await openDetectedSales(page)
  await addFees(page, '6.50')
  await expectFigures(page, '£55.00', '£36.50')
})
