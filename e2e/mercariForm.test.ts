/*
 * Drives an item's Mercari form through the app, and checks what the form shows against what the
 * connected account then holds. Each test signs in a new seller and connects Mercari, in one case
 * only halfway through. Apart from the first, which creates its own item, the tests work on a demo
 * shop's items and connect under that shop's name. Stored documents are altered before the app is
 * opened, while the account object makes Mercari refuse requests and reads back its listings.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { connectByLogin, openConnections } from './support/connect'
import { goBack, itemPath, openForm, openItem, saveButton, saveItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { createJacket } from './support/forms/general'
import { fillMercariForm, shippingLabels } from './support/forms/mercari'
import { DRAFT_ID } from './support/forms/openDraft'
import { closeSheet, listFromForm, press, quickAction, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

const HOME = '12 Alder Street Portland 97214'
const STUDIO = '480 Juniper Avenue Austin 78704'
const DRESS = 'Green Polka Dot Sundress'

test.describe.configure({ timeout: 120_000 })

/**
 * Relies on the open field having pounds in its first text box and ounces in its last. Works from
 * the Mercari form and the general form alike, and closes the field again.
 */
async function weigh(page: Page, pounds: string, ounces: string) {
  await fieldRow(page, 'Package Weight').click()
  await page.getByRole('textbox').first().fill(pounds)
  await page.getByRole('textbox').last().fill(ounces)
  await done(page)
}

/**
 * Ends on the inventory, where openItem and createJacket can start. Without a username,
 * connectByLogin settles which account is used.
 */
async function connectMercari(page: Page, backend: Backend, username?: string) {
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'mercari', username)
  await page.getByRole('tab', { name: 'Inventory' }).click()
  return account
}

test('a new item goes on sale with the address, label and floor price of the form', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend)
  await page.goto('/')
  const account = await connectMercari(page, backend)
  await createJacket(page)
  await openForm(page, 'mercari')
  await fillMercariForm(page)

  await test.step('the address changes only once Mercari has changed it', async () => {
    // Refused once only: the first click on STUDIO must show the error and leave HOME in place,
    // and the same click again must succeed.
    await account.refuse({
      kind: 'validationError',
      request: 'SetDefaultAddress',
      detail: 'Not now',
      times: 1,
    })
    await fieldRow(page, 'Ships From').click()
    await option(page, STUDIO).click()
    await expect(page.getByRole('alert')).toHaveText('Not now')
    await expect(page.getByRole('textbox')).toHaveValue(HOME)
    await option(page, STUDIO).click()
    await expect(page.getByRole('textbox')).toHaveValue(STUDIO)
    await expect(page.getByText('Buyer pays starting at $7.99')).toBeVisible()
    await expect(page.getByText('2. Fits in the trunk of a car')).toBeVisible()
    await expectAccessible(page)
    await done(page)
  })

  await test.step('the advice to let the buyer pay stays away once it is closed', async () => {
    const advice = page.getByText('Switch to buyer-paid shipping')
    await fieldRow(page, 'Who will pay for delivery?').click()
    await option(page, "I'll pay").click()
    await expect(advice).toBeVisible()
    await press(page, 'Dismiss')
    await done(page)
    await fieldRow(page, 'Who will pay for delivery?').click()
    // Waits for the field's options first. Otherwise the check for hidden advice could pass before
    // the field has opened.
    await expect(option(page, "I'll pay")).toBeVisible()
    await expect(advice).toBeHidden()
    await done(page)
  })

  await test.step('a label needs a weight, and goes when the package outgrows it', async () => {
    // Zero pounds and zero ounces count as no weight at all.
    await weigh(page, '0', '0')
    await fieldRow(page, 'Shipping Label').click()
    await expect(fieldRow(page, 'Shipping Label')).toContainText('Package weight missing')
    await weigh(page, '2', '8')
    // The pattern allows nothing but the field's name and the star of a required field, so the
    // label chosen earlier is gone.
    await expect(fieldRow(page, 'Shipping Label')).toHaveText(/^Shipping Label\s*\*$/)
  })

  // Tries both sides of the boundary: Smart Pricing is hidden at 9.99 and offered at 10.
  await fillField(page, 'Listing Price', '9.99')
  await expect(fieldRow(page, 'Smart Pricing')).toBeHidden()
  await fillField(page, 'Listing Price', '10')
  await fieldRow(page, 'Smart Pricing').click()
  await page.getByRole('switch').click()
  await done(page)
  await fillField(page, 'Set a Floor Price', '45')
  // Takes the price back below 10 with a floor of 45 already set. The floor is still checked, so
  // List reports two faults: the lost label, and a floor above the price.
  await fillField(page, 'Listing Price', '9.99')
  await press(page, 'List')
  await expect(sheet(page)).toContainText('Shipping Label is a required field')
  await expect(sheet(page)).toContainText('Floor Price needs to be lower than the Listing Price')
  await closeSheet(page)
  await expect(fieldRow(page, 'Shipping Label')).toContainText('is a required field')
  await expect(fieldRow(page, 'Set a Floor Price')).toContainText('needs to be lower')

  // Above the floor of 45 again, which settles the second error; picking a label below settles the
  // first.
  await fillField(page, 'Listing Price', '59.5')
  await fieldRow(page, 'Shipping Label').click()
  // The site puts the cheapest first; the table begins with USPS.
  await expect(shippingLabels(page).first()).toContainText('UPS SurePost')
  await shippingLabels(page).first().click()
  await done(page)
  await expectAccessible(page)
  await listFromForm(page)

  // The page shows the last state of each field: the 3 lb label covers the 2 lb 8 oz typed above,
  // and 78704 is the post code of STUDIO.
  await expectListingShows(await viewListing(page), {
    Price: '$59.50',
    Size: 'M',
    Brand: 'Northline',
    Condition: 'Good',
    Color: 'Blue',
    Shipping: 'Free, with a Mercari label',
    'Shipping label': 'UPS SurePost / 2 - 8 days / $ 8.49 / 3 lb',
    'Ships from': '78704',
    'Smart pricing': 'Down to $45.00',
  })
  // An array of one also demands a single listing, so the attempt that failed the form's checks
  // put nothing on sale.
  expect(await account.listings()).toMatchObject([{ sent: { localDeliveryPartnerIds: [7] } }])
})

test('stored shipping choices outlast a Mercari that is not connected, and one that is down', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const shop = await backend.controls.addDemoShop(seller)
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    'listings.mercari.marketplaceSpecifics.shipping.carrierId': '2044',
  })
  // Starts and ends on the inventory, so it can run once before Mercari is connected and once
  // while it gives no answer.
  async function expectChoicesKept(aboutAddresses: RegExp) {
    await openItem(page, DRESS)
    await openForm(page, 'mercari')
    await fieldRow(page, 'Ships From').click()
    await expect(page.getByTestId('isolated-field-Ships From')).toContainText(aboutAddresses)
    // Addresses that could not be fetched must not be reported as an account that has none.
    await expect(page.getByText('No default address found')).toBeHidden()
    await expect(page.getByRole('textbox')).toHaveValue(HOME)
    await done(page)
    await fieldRow(page, 'Shipping Label').click()
    // The stored carrier id comes first, ahead of the five labels known by name. The array fixes
    // both their number and their order.
    await expect(shippingLabels(page)).toHaveText([
      /2044/,
      /^USPS/,
      /^FedEx Home/,
      /Economy/,
      /^UPS Ground/,
      /SurePost/,
    ])
    await done(page)
    // Opening the fields must not count as an edit, or a failed fetch could lead to the stored
    // choices being overwritten.
    await expect(saveButton(page)).toBeDisabled()
    // Two steps: from the form to the item's overview, then to the inventory.
    await goBack(page)
    await goBack(page)
  }

  await page.goto('/')
  await expectChoicesKept(/need to have your Mercari connection active/)
  const account = await connectMercari(page, backend, shop)
  await account.refuse({ kind: 'noAnswer' })
  await expectChoicesKept(/network/i)
})

test('a label that the general form’s weight has outgrown does not go out from the overview', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const shop = await backend.controls.addDemoShop(seller)
  await page.goto('/')
  const account = await connectMercari(page, backend, shop)
  // The demo account may hold listings from the start, so the check at the end compares numbers
  // instead of expecting none.
  const before = await account.listings()
  await openItem(page, DRESS)
  await openForm(page, 'general')
  // Changes the weight in the general form alone. The Mercari form is not opened afterwards, so
  // the quick action itself has to notice that the label no longer fits.
  await weigh(page, '4', '0')
  await saveItem(page)
  await goBack(page)

  await quickAction(page, 'mercari', 'List Item')
  await expect(sheet(page)).toContainText('Shipping Label is too small for this package')
  expect(await account.listings()).toHaveLength(before.length)
})

test('a camera without a brand, shipped by the seller, is asked what follows from its answers', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const shop = await backend.controls.addDemoShop(seller)
  // Dotted keys reach single nested fields. This delivery method is what takes the Shipping Label
  // field off the form below.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_camera'), {
    'listings.mercari.marketplaceSpecifics.shipping.deliveryMethod': 'ship_on_your_own',
    'listings.mercari.marketplaceSpecifics.mercariLocalInformation': '',
  })
  await page.goto('/')
  await connectMercari(page, backend, shop)
  await openItem(page, '35mm Rangefinder Film Camera')
  await openForm(page, 'mercari')

  await expect(fieldRow(page, 'Ships From')).toContainText(HOME)
  await expect(fieldRow(page, 'Shipping Label')).toBeHidden()
  await fieldRow(page, 'Brand').click()
  await page.getByRole('switch', { name: 'No Brand/Not Sure' }).click()
  await expect(page.getByRole('textbox')).not.toBeEditable()
  await done(page)
  await expect(fieldRow(page, 'Brand')).toContainText('No Brand/Not Sure')

  await press(page, 'Show Optional Fields')
  // Focusing Aid depends on Focus: it is there for Manual and hidden for Fixed. Going back to
  // Manual must bring it back without "Zone Scale", so a hidden answer does not return unnoticed.
  await chooseOption(page, 'Focus', 'Manual')
  await chooseOption(page, 'Focusing Aid', 'Zone Scale')
  await chooseOption(page, 'Focus', 'Fixed')
  await expect(fieldRow(page, 'Focusing Aid')).toBeHidden()
  await chooseOption(page, 'Focus', 'Manual')
  // The exact text is the field's name alone, which means that no value is chosen.
  await expect(fieldRow(page, 'Focusing Aid')).toHaveText('Focusing Aid')
  await chooseOption(page, 'Focusing Aid', 'Rangefinder')
  await listFromForm(page)

  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    'Focusing Aid': 'Rangefinder',
    Shipping: 'Paid by the buyer, with the seller’s own label',
  })
  // Comes after the checks on the page's details, so the brand is missing from a page that has
  // loaded.
  await expect(listingPage.getByText('Heron Optics')).toBeHidden()
})

test('an account without an address is led to Mercari’s page for one', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  const shop = await backend.controls.addDemoShop(seller)
  await page.goto('/')
  // The suffix selects an account that has no address to offer.
  await connectMercari(page, backend, `${shop}_noaddress`)
  await openItem(page, DRESS)
  await openForm(page, 'mercari')
  await fieldRow(page, 'Ships From').click()

  const notice = page.getByRole('alert')
  await expect(notice).toHaveText('No default address found. Click here to add')
  // Starts waiting before the click, since the new tab could otherwise open unseen.
  const opening = page.context().waitForEvent('page')
  await notice.getByRole('link', { name: 'here' }).click()
  await expect((await opening).getByRole('heading', { name: 'Addresses' })).toBeVisible()
})
