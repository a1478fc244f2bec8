// The app's main job from end to end, with nothing but what a seller presses and types.
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { connectByLogin, connectThroughWebApp, openConnections } from './support/connect'
import { goBack, openForm } from './support/editor'
import { fieldRow, fillField } from './support/fields'
import { fillEbayForm } from './support/forms/ebay'
import { fillEtsyForm } from './support/forms/etsy'
import { createJacket, JACKET_TITLE } from './support/forms/general'
import { fillPoshmarkForm } from './support/forms/poshmark'
import {
  closeSheet,
  expectStatuses,
  listFromForm,
  press,
  quickAction,
  sheet,
  viewListing,
} from './support/listing'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 180_000 })

async function register(page: Page, country: string) {
  await page.goto('/')
  await page.getByRole('radio', { name: country }).click()
  await press(page, 'Create an account')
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

/** From a marketplace's form. Gives the page, still open. */
async function expectOnSale(page: Page, price: string): Promise<Page> {
  const listing = await viewListing(page)
  await expect(listing.getByRole('heading', { name: JACKET_TITLE })).toBeVisible()
  await expect(listing.getByText(price, { exact: true }).first()).toBeVisible()
  const photos = listing.getByRole('img', { name: /^Photo/ })
  await expect
    .poll(() => photos.evaluateAll((all: HTMLImageElement[]) => all.map((img) => img.naturalWidth > 0)))
    .toEqual([true, true])
  return listing
}

async function expectGone(listing: Page) {
  await listing.reload()
  await expect(listing.getByText('This listing is not for sale.')).toBeVisible()
}

/** From the overview of an item that is listed on eBay and one other marketplace, whose pages are given. */
async function repriceDelistAndCopy(
  page: Page,
  other: 'poshmark' | 'etsy',
  pages: { ebay: Page; other: Page },
  newPrice: string,
) {
  await expectStatuses(page, { ebay: 'Listed', [other]: 'Listed' })
  await expectAccessible(page)

  await openForm(page, 'general')
  await fillField(page, 'Listing Price', '55')
  await goBack(page)
  await quickAction(page, other, 'Delist & Relist Item')
  await expect(sheet(page)).toBeHidden()
  await expectGone(pages.other)
  await openForm(page, other)
  const relisted = await expectOnSale(page, newPrice)
  await goBack(page)

  await quickAction(page, 'general', 'Delist Item')
  await expectStatuses(page, { ebay: 'Delisted', [other]: 'Delisted' })
  await expect(sheet(page)).toBeHidden()
  await expectGone(pages.ebay)
  await expectGone(relisted)

  await quickAction(page, 'general', 'Copy Item')
  await press(page, 'Confirm')
  await press(page, 'Back to Inventory')
  await expect(page.getByText(JACKET_TITLE).filter({ visible: true })).toHaveCount(2)
}

test('a US seller describes an item once and sells it on eBay and Poshmark', async ({ page, backend }) => {
  await register(page, 'United States')
  await openConnections(page)
  await connectThroughWebApp(page, backend, 'ebay')
  await connectByLogin(page, backend, 'poshmark')
  await createJacket(page)
  await expectStatuses(page, { ebay: 'Not Listed', poshmark: 'Not Listed' })

  await openForm(page, 'ebay')
  await fillEbayForm(page)
  await listFromForm(page)
  const ebay = await expectOnSale(page, '$64.00')
  await goBack(page)

  await openForm(page, 'poshmark')
  await press(page, 'List')
  await expect(sheet(page).getByRole('alert')).toHaveText(['Original Price is a required field'])
  await closeSheet(page)
  await expect(fieldRow(page, 'Original Price')).toContainText('is a required field')
  await expectAccessible(page)
  await fillPoshmarkForm(page)
  await listFromForm(page)
  const other = await expectOnSale(page, '$64.00')
  await goBack(page)

  await repriceDelistAndCopy(page, 'poshmark', { ebay, other }, '$55.00')
})

test('a UK seller does the same on eBay and Etsy, in pounds and kilograms', async ({ page, backend }) => {
  await register(page, 'United Kingdom')
  await openConnections(page)
  await connectThroughWebApp(page, backend, 'ebay')
  await connectThroughWebApp(page, backend, 'etsy')
  await createJacket(page, 'UK')

  await openForm(page, 'general')
  await expect(fieldRow(page, 'Primary Colour')).toContainText('Blue')
  await expect(fieldRow(page, 'Post Code')).toContainText(/E1 ?6AN/)
  await expect(fieldRow(page, 'Package Weight')).toContainText(/1 kg.*200 gr/)
  await goBack(page)

  await openForm(page, 'ebay')
  await fillEbayForm(page, { shippingService: 'Royal Mail 2nd Class (2 to 3 business days)' })
  await listFromForm(page)
  const ebay = await expectOnSale(page, '£64.00')
  await goBack(page)

  await openForm(page, 'etsy')
  await fillEtsyForm(page, { country: 'UK' })
  await listFromForm(page)
  const other = await expectOnSale(page, '£64.00')
  await goBack(page)

  await repriceDelistAndCopy(page, 'etsy', { ebay, other }, '£55.00')
})
