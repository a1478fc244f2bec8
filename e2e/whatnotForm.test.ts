/*
 * Tests the Whatnot form with two kinds of sale: an auction by a British seller who connects from
 * a new item, and a fixed price on an item whose stored pricing names no format. Both go from the
 * form to the listing's page, where price and details are compared. The first test connects
 * through the consent window, the second directly through `backend.controls`.
 */
import { expectAccessible } from './support/accessibility'
import { answerWebApp, webAppWindow } from './support/connect'
import { itemPath, openForm, saveButton } from './support/editor'
import { chooseOption, fieldRow } from './support/fields'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { fillWhatnotAuction } from './support/forms/whatnot'
import { listFromForm, press, pressTwice, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

test('a British seller connects Whatnot from a new item, auctions it and takes it down', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  await page.goto('/')
  await createJacket(page, 'UK')
  // The press is handed over as a function, so the helper can start waiting for the window before
  // the press opens it.
  const consent = await webAppWindow(page, () => page.getByTestId('connect-whatnot').click())
  // The seller's uid gives each new seller a username of their own.
  await consent.getByLabel('username').fill(`live_${seller.uid}`)
  await answerWebApp(consent, 'Allow')
  await openForm(page, 'whatnot')

  await expect(page.getByText('please confirm the category on your items')).toBeVisible()
  await expect(fieldRow(page, 'Package Weight')).toContainText(/1 kg.*200 gr/)
  await expect(fieldRow(page, 'Price')).toContainText('£64.00')
  await chooseOption(page, 'Hazmat in this Listing', 'Contains Lithium Batteries')

  await test.step('a fixed price in between takes the end time away', async () => {
    await fillWhatnotAuction(page, '5')
    await chooseOption(page, 'Sales Format', 'Buy It Now')
    await chooseOption(page, 'Sales Format', 'Anytime Auction')
    // No digit in the row means no date or time is left. The starting price of £5.00 does survive
    // the change of format and back.
    await expect(fieldRow(page, 'End Time')).not.toContainText(/\d/)
    await expect(fieldRow(page, 'Starting Price')).toContainText('£5.00')
  })
  // The end time was cleared above, so the auction has to be filled in again before it can be
  // listed.
  await fillWhatnotAuction(page, '12.50')
  await expectAccessible(page)
  await listFromForm(page)

  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    Price: '£12.50',
    'Sales format': 'Anytime Auction',
    Hazmat: 'Contains Lithium Batteries',
    Condition: 'Pre-owned - Good',
    Category: "Men's Fashion > Jackets & Coats > Denim Jackets",
    Weight: '1 kg 200 g',
  })
  await expect(listingPage.getByRole('img')).toHaveCount(2)

  await press(page, 'Delist')
  // Pressing the confirmation twice must still end in one clean delisting, with "Relist" on offer.
  await pressTwice(page, 'Yes, delist')
  await expect(page.getByRole('button', { name: 'Relist', exact: true })).toBeEnabled()
  expect((await listingPage.reload())?.status()).toBe(404)
})

test('a listing without a format opens unchanged, and sells at its fixed price', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const username = await backend.controls.addDemoShop(seller)
  await backend.controls.connectMarketplace(seller, 'whatnot', { username, country: 'US' })
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    'listings.whatnot.marketplaceSpecifics.pricing': {
      details: { buyItNow: { price: '41' }, auction: { endTime: 0, startingPrice: '1' } },
    },
  })
  await openDraft(page, 'whatnot')

  await expect(fieldRow(page, 'Price')).toContainText('$41.00')
  // Opening the form must not count as an edit, even though it had to settle on a format.
  await expect(saveButton(page)).toBeDisabled()
  await listFromForm(page)
  await expectListingShows(await viewListing(page), { Price: '$41.00', Size: '6' })
})
