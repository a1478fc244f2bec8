// Walks the demo seller from the inventory and her figures to a live listing, and keeps the README's pictures of it.
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { DEMO_SELLER, DEMO_SHOP } from '../backend/demo/demoSeller'
import { withBrowser } from '../bench/withBrowser'
import { chooseRange, openAnalytics } from '../e2e/support/analytics'
import { connectByLogin, openConnections } from '../e2e/support/connect'
import { goBack, openForm, openItem } from '../e2e/support/editor'
import { listFromForm, viewListing } from '../e2e/support/listing'
import { rememberSeller } from '../e2e/support/seller'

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
  await sharp(await page.screenshot())
    .webp({ quality: 90 })
    .toFile(`docs/${name}.webp`)
}

withBrowser(({ backend, inNewPage }) =>
  inNewPage(
    async (page) => {
      await rememberSeller(page, backend, DEMO_SELLER)
      await page.goto('/')
      await page.getByTestId('item-card').first().waitFor()
      await keep(page, 'inventory')

      await openAnalytics(page)
      await chooseRange(page, 'Year to Date')
      await page.getByText('TOTAL REVENUE').waitFor()
      await keep(page, 'analytics')
      await page.getByTestId('revenueAndProfitByMkt-section').evaluate((section) => section.scrollIntoView())
      await keep(page, 'marketplaces')
      await goBack(page)

      await openConnections(page)
      await connectByLogin(page, backend, 'poshmark', DEMO_SHOP)
      await connectByLogin(page, backend, 'mercari', DEMO_SHOP)
      await page.getByRole('tab', { name: 'Inventory' }).click()

      await openItem(page, await page.getByText(/Sundress$/).innerText())
      await openForm(page, 'general')
      await keep(page, 'describe')
      await goBack(page)

      await openForm(page, 'ebay')
      await listFromForm(page)
      await goBack(page)
      await openForm(page, 'poshmark')
      await keep(page, 'adjust')
      await listFromForm(page)
      await keep(await viewListing(page), 'listing')
      await goBack(page)
      await keep(page, 'overview')
    },
    { deviceScaleFactor: 2 },
  ),
)
