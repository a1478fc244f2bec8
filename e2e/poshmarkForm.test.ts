/*
 * Fills in the Poshmark form and follows its values to the listing. The first test works with a
 * connected account, whose `refuse` makes a look-up fail and whose `listings` tell what was sent;
 * it is one long path, and the values set on the way are checked at the end. The second has no
 * active connection and writes to the stored draft directly, to see that earlier choices survive.
 */
import { expectAccessible } from './support/accessibility'
import { connectByLogin, openConnections } from './support/connect'
import { itemPath, openForm, saveButton } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { fillPoshmarkForm } from './support/forms/poshmark'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

test('a new item goes on sale in a boutique with all that the form was told', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'poshmark', `boutique_${seller.uid.toLowerCase()}`)
  await createJacket(page)
  await openForm(page, 'poshmark')

  // Listing too early names the missing field in the sheet and marks its row in the form.
  await press(page, 'List')
  await expect(sheet(page)).toContainText('Original Price is a required field')
  await closeSheet(page)
  await expect(fieldRow(page, 'Original Price')).toContainText('is a required field')
  await fillPoshmarkForm(page, { originalPrice: '120.50' })
  await chooseOption(page, 'New with Tags', 'Yes & Add To Boutique')

  await test.step('a secondary colour needs another primary one', async () => {
    // The same colour can't stand in both rows: making Gray the primary one takes it out of the
    // secondary row. Clearing the primary colour then empties the secondary and locks it, so both
    // are chosen anew for the listing.
    await chooseOption(page, 'Secondary Color', 'Gray')
    await chooseOption(page, 'Primary Color', 'Gray')
    await expect(fieldRow(page, 'Secondary Color')).not.toContainText('Gray')
    await chooseOption(page, 'Secondary Color', 'Blue')
    await fieldRow(page, 'Primary Color').click()
    await press(page, 'Clear')
    await done(page)
    await expect(fieldRow(page, 'Secondary Color')).toHaveText('Secondary Color')
    await expect(page.getByRole('button', { name: 'Secondary Color View' })).toBeDisabled()
    await chooseOption(page, 'Primary Color', 'Blue')
    await chooseOption(page, 'Secondary Color', 'White')
  })

  await test.step('the discounts follow the price, and a failed look-up says so', async () => {
    // Refuses just the request for discounts; `refuse` without arguments lifts that again, so 'Try
    // Again' works.
    await account.refuse({ kind: 'rateLimit', request: 'seller_shipping_discounts' })
    await fillField(page, 'Listing Price', '9')
    await fieldRow(page, 'Discount Shipping').click()
    await expect(page.getByRole('alert')).toContainText('Poshmark')
    await account.refuse()
    await press(page, 'Try Again')
    // At a price of 9 free shipping is out of reach and $4.99 is not; at 58 free shipping can be
    // chosen.
    await expect(page.getByRole('radio', { name: /^FREE Shipping/ })).toBeDisabled()
    await option(page, '$4.99 Shipping').click()
    await expectAccessible(page)
    await done(page)
    await fillField(page, 'Listing Price', '58')
    await chooseOption(page, 'Discount Shipping', 'FREE Shipping')
  })

  await chooseOption(page, 'Size Type', 'Custom')
  await fillField(page, 'Size', 'Tall M')
  await fillField(page, 'SKU', 'JKT-7')
  await fillField(page, 'Cost Price', '14')
  await fillField(page, 'Other Info', 'Estate sale')
  await expectAccessible(page)
  await listFromForm(page)

  const listingPage = await viewListing(page)
  // The original price of 120.50 arrives as $120.00, its cents dropped, and the colours are the
  // pair chosen last.
  await expectListingShows(listingPage, {
    Price: '$58.00',
    'Original price': '$120.00',
    Size: 'Tall M',
    Brand: 'Northline',
    Condition: 'New with tags, boutique',
    Color: 'Blue, White',
    Shipping: 'FREE Shipping',
  })
  // The SKU and the other info must stay off the listing page, though they are sent in
  // `seller_private_info`.
  await expect(listingPage.getByText(/JKT-7|Estate sale/)).toHaveCount(0)
  // One draft served all the look-ups.
  expect(await account.listings()).toMatchObject([
    { status: 'draft' },
    { sent: { seller_private_info: { sku: 'JKT-7', cost_price: '14', other_info: 'Estate sale' } } },
  ])
})

test('without a connection the boutique condition and the discount stay as stored', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  // Written before the draft is opened, so that the form loads both values as earlier choices.
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    'listings.poshmark.overrides.condition': 'ret',
    'listings.poshmark.marketplaceSpecifics.discountShipping': { id: 'chosen-earlier' },
  })
  await openDraft(page, 'poshmark')

  await fieldRow(page, 'New with Tags').click()
  await expect(page.getByRole('radio', { name: 'Yes & Add To Boutique' })).toBeChecked()
  await done(page)
  await fieldRow(page, 'Discount Shipping').click()
  await expect(page.getByText('You need to have your Poshmark connection active')).toBeVisible()
  await done(page)
  // The discount can't be looked up without a connection, so a general text stands in for its id.
  await expect(fieldRow(page, 'Discount Shipping')).toContainText('Saved discount')
  // Opening and closing both fields must leave nothing to save.
  await expect(saveButton(page)).toBeDisabled()
})
