// Walks the README's tour as the demo seller, and keeps the README's pictures of it.
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { DEMO_SELLER, DEMO_SHOP } from '../backend/demo/demoSeller'
import { withBrowser } from '../bench/withBrowser'
import { chooseRange, openAnalytics } from '../e2e/support/analytics'
import { connectByLogin, connectThroughWebApp, openConnections } from '../e2e/support/connect'
import { goBack, openForm, openItem } from '../e2e/support/editor'
import { fillField } from '../e2e/support/fields'
import { confirmDraft } from '../e2e/support/forms/vestiaire'
import { cards } from '../e2e/support/inventory'
import { listFromForm, press, viewListing } from '../e2e/support/listing'
import { actAsBuyer } from '../e2e/support/listingPage'
import { offersTab, openOffersOn, percentageInput, sendButton } from '../e2e/support/offers'
import { openDetectedSales } from '../e2e/support/saleDetection'
import { rememberSeller } from '../e2e/support/seller'
import type { Backend } from '../e2e/support/test'

const DRESS = 'Green Polka Dot Sundress'
/**
 * These six connect by a log-in of their own. With eBay, Etsy and Whatnot they make the nine
 * marketplaces that listEverywhere goes through.
 */
const WITH_SESSION = ['poshmark', 'mercari', 'grailed', 'depop', 'facebook', 'vestiaire'] as const

/**
 * Writes one picture of the page as WebP. The path is relative, so the script has to run from the
 * folder that holds docs.
 */
async function keep(page: Page, name: string) {
  await page.bringToFront()
  // Pictures out of sight are not loaded.
  await page.waitForFunction(() =>
    [...document.images].every(
      (image) => image.complete || !image.checkVisibility() || image.y > innerHeight || image.x > innerWidth,
    ),
  )
  // Lets fades and sheets come to rest.
  await page.waitForTimeout(1000)
  // With the scale factor of 2 set at the end of the script, the picture has twice as many pixels
  // each way as the viewport.
  await sharp(await page.screenshot())
    .webp({ quality: 90 })
    .toFile(`docs/${name}.webp`)
}

/**
 * Ends on the Inventory tab, where the next step opens the dress.
 */
async function connect(page: Page, backend: Backend) {
  await openConnections(page)
  for (const site of WITH_SESSION) await connectByLogin(page, backend, site, DEMO_SHOP)
  await connectThroughWebApp(page, backend, 'whatnot', { isBeta: true })
  await goBack(page)
  await page.getByRole('tab', { name: 'Inventory' }).click()
}

/** Gives the listing's page on eBay. */
async function listEverywhere(page: Page): Promise<Page> {
  await openItem(page, DRESS)
  await openForm(page, 'general')
  await keep(page, 'describe')
  await goBack(page)

  // Each turn opens a form from the item and goes back to the item, so the next one starts from
  // the same screen. Vestiaire needs its draft confirmed before it can be listed.
  for (const marketplaceID of ['ebay', 'etsy', 'whatnot', ...WITH_SESSION] as const) {
    await openForm(page, marketplaceID)
    if (marketplaceID === 'vestiaire') await confirmDraft(page)
    await listFromForm(page)
    await goBack(page)
  }
  await keep(page, 'overview')

  // The eBay form is opened once more to get at the listing's page. Two steps back then leave the
  // form and the item.
  await openForm(page, 'ebay')
  const listing = await viewListing(page)
  await goBack(page)
  await goBack(page)
  return listing
}

async function sendOffer(page: Page) {
  // The buyer has just acted on the listing's page, so the app's page has to come forward again.
  await page.bringToFront()
  await offersTab(page).click()
  await openOffersOn(page, 'ebay')
  await percentageInput(page).fill('20')
  await page.getByTestId('offer-card').filter({ hasText: DRESS }).click()
  // Taken before the sending, while the percentage and the chosen card are still on the screen.
  await keep(page, 'offers')
  await sendButton(page).click()
  await page.getByText('All Offers Were Sent').waitFor()
  await press(page, 'Close')
  await goBack(page)
}

async function completeSale(page: Page) {
  await openDetectedSales(page)
  // The filter matters because other sales can be detected too: the heading still counts 2 once
  // this one is saved.
  const sale = page.getByTestId('detected-sale').filter({ hasText: DRESS })
  await sale.waitFor()
  // Scrolls the heading to 12 pixels below the top edge, so that the picture begins with it.
  await page.getByRole('heading', { name: /^Sales Detected/ }).evaluate((heading) => {
    heading.style.scrollMarginTop = '12px'
    heading.scrollIntoView()
  })
  await keep(page, 'sales')
  await sale.getByRole('button', { name: 'Delist All' }).click()
  await page.getByText('6/6 Delisted').waitFor()
  await press(page, 'Close')
  await sale.getByRole('button', { name: 'Add Sale Details' }).click()
  await fillField(page, 'Marketplace Fees', '4')
  await press(page, 'Save Sale Details')
  // Waits for the new count before leaving, which shows that the sale was saved.
  await page.getByRole('heading', { name: 'Sales Detected: 2' }).waitFor()
  await goBack(page)
}

// Every step starts on the screen where the one before it ended, so the order is fixed. It also
// tells one story: sam likes the dress, the seller sends an offer, sam buys, and there is a sale
// to detect.
withBrowser(({ backend, inNewPage }) =>
  inNewPage(
    async (page) => {
      await rememberSeller(page, backend, DEMO_SELLER)
      await page.goto('/')
      await cards(page).first().waitFor()
      await keep(page, 'inventory')

      await connect(page, backend)
      const listing = await listEverywhere(page)
      await actAsBuyer(listing, 'sam', 'Like')
      await sendOffer(page)
      await actAsBuyer(listing, 'sam', 'Buy')
      await completeSale(page)

      await openAnalytics(page)
      await chooseRange(page, 'Year to Date')
      await page.getByText('TOTAL REVENUE').waitFor()
      await keep(page, 'analytics')
    },
    { deviceScaleFactor: 2 },
  ),
)
