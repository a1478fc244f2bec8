/*
 * Tests the Grailed form in both of its shipping layouts. The first test works through addresses
 * that change which shipping fields apply, publishes, and compares the listing with the entries.
 * The second turns a flag off to get the older layout, lets the look-ups of addresses and labels
 * fail, and checks that the stored choices survive until real ones can be made. It ends with an
 * offer to a follower of the published item. The account from connectByLogin also controls which
 * requests are refused.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { connectByLogin, openConnections } from './support/connect'
import { itemPath, openForm, saveButton } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option, searchOption } from './support/fields'
import { createJacket } from './support/forms/general'
import { GRAILED_ADDRESSES as ADDRESSES, fillGrailedForm } from './support/forms/grailed'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { offersAt, openOffersOn, percentageInput, sendButton } from './support/offers'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

/**
 * Start of the dotted path to the Grailed fields inside an item document.
 */
const SPECIFICS = 'listings.grailed.marketplaceSpecifics'

/**
 * Flips the switch whatever its position, so the caller has to know the state before. A second
 * call undoes the first.
 */
async function toggle(page: Page, label: string) {
  await fieldRow(page, label).click()
  await page.getByRole('switch').click()
  await done(page)
}

/**
 * Tries to list, expects the sheet to give this reason, and closes it again so the test can go on
 * in the form.
 */
async function expectHeldBack(page: Page, message: string) {
  await press(page, 'List')
  await expect(sheet(page)).toContainText(message)
  await closeSheet(page)
}

test('a new item goes on sale with all that the form was told, and is taken down', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend)
  await page.goto('/')
  await openConnections(page)
  await connectByLogin(page, backend, 'grailed')
  await createJacket(page)
  await openForm(page, 'grailed')
  await expectHeldBack(page, 'Shipping From is a required field')

  // Adds to the brand that the jacket already has: the listing names Northline and Alder & Finch
  // as designers.
  await searchOption(page, 'Brand', 'Alder & Finch')
  // The closing comma matters, as it turns the last word into a tag.
  await fillField(page, 'Tags', 'denim,trucker,')
  // The listing gives inches: 50 / 2.54 = 19.685.
  await fillField(page, 'Chest', '50')
  // The cents are cut, not rounded, so 149.99 is listed as $149.00.
  await fillField(page, 'Price', '149.99')
  // The minimum appears only with smart pricing on, so the switch has to come before the amount.
  await expect(fieldRow(page, 'Minimum Price')).toBeHidden()
  await toggle(page, 'Enable Smart Price')
  await fillField(page, 'Minimum Price', '100')

  await test.step('free shipping does not outlast an address that qualifies', async () => {
    await fillGrailedForm(page)
    // Turned on while the current address still allows it. Choosing the studio address must then
    // remove the row and also the choice, which the check for "Free shipping" on the published
    // page confirms.
    await toggle(page, 'Offer Free Shipping')
    await chooseOption(page, 'Shipping From', ADDRESSES.studio)
    await expect(fieldRow(page, 'Offer Free Shipping')).toBeHidden()
    await expect(page.getByText('Grailed will provide a printable')).toBeVisible()
    await expect(fieldRow(page, 'United States')).toBeHidden()
  })

  await test.step('an address without labels must ship somewhere', async () => {
    await chooseOption(page, 'Shipping From', ADDRESSES.abroad)
    // Switches off the one destination that was on, which leaves the item with nowhere to ship.
    await toggle(page, 'United States')
    await expectHeldBack(page, 'At least one shipping option is required')
    // Filling the form anew gives it a valid shipping choice and clears the message. The address
    // abroad is then chosen again for the Canadian rate.
    await fillGrailedForm(page)
    await expect(page.getByText('At least one shipping option')).toBeHidden()
    await chooseOption(page, 'Shipping From', ADDRESSES.abroad)
    await fieldRow(page, 'Canada').click()
    // The rate stays locked until its switch is on. This is done step by step, without toggle,
    // because the editor must remain open for the amount.
    await expect(page.getByRole('textbox')).not.toBeEditable()
    await page.getByRole('switch').click()
    // Rates are rounded to whole dollars, unlike the price: 12.6 becomes $13.00.
    await page.getByRole('textbox').fill('12.6')
    await expectAccessible(page)
    await done(page)
    await expect(fieldRow(page, 'Canada')).toContainText('Yes / $13.00')
  })

  await expectAccessible(page)
  await listFromForm(page)
  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    Price: '$149.00',
    Size: 'M',
    Designers: 'Northline, Alder & Finch',
    Condition: 'Used',
    Color: 'Blue',
    Category: 'Menswear > Outerwear > Denim Jackets',
    Tags: 'denim, trucker',
    'Smart pricing': 'Down to $100.00',
    Chest: '19.685 in',
    'Ships from': 'Victoria, BC',
    'Ships to': 'Canada $13.00',
  })
  await expect(listingPage.getByText('Free shipping')).toHaveCount(0)

  await press(page, 'Delist')
  await press(page, 'Yes, delist')
  await expect(page.getByRole('button', { name: 'Relist', exact: true })).toBeEnabled()
  // The page must be gone for buyers too. reload can return null, hence the optional access, and
  // null would fail the comparison.
  expect((await listingPage.reload())?.status()).toBe(404)
})

test('in the older layout the stored choices outlast every failed look-up, and a label is bought', async ({
  page,
  backend,
}) => {
  // The flag selects the older shipping layout, with a method and a package size in place of a row
  // per country.
  const seller = await signInNewSeller(page, backend, { flags: { GRAILED_SHIPPING_V2_MOBILE: false } })
  await backend.controls.addDemoInventory(seller)
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    [`${SPECIFICS}.measurements`]: { bust: '20,5' },
    [`${SPECIFICS}.shippingForm`]: {
      address: 7,
      method: 'grailed_label',
      label: 'small',
      freeShipping: true,
    },
  })
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'grailed')
  // Both look-ups are refused before the draft opens, so the form starts without addresses and
  // without label sizes.
  await account.refuse(
    { kind: 'rateLimit', request: 'postal_addresses' },
    { kind: 'rateLimit', request: 'label_types' },
  )
  await openDraft(page, 'grailed')

  const tryAgain = page.getByRole('button', { name: 'Try Again' })
  await expect(page.getByText('Grailed is getting too many requests')).toHaveCount(2)
  // The stored ID cannot be turned into an address yet, so the row shows a general text instead of
  // looking empty.
  await expect(fieldRow(page, 'Shipping From')).toContainText('Saved address')
  // Saving is held back while the look-ups are missing, which keeps incomplete data from replacing
  // the stored choices.
  await expect(saveButton(page)).toBeDisabled()

  // Replaces the earlier refusals. Label sizes can be fetched again, and the address request now
  // gets an empty list.
  await account.refuse({ kind: 'noAddresses' })
  // The last of the two buttons belongs to the package size. When it has succeeded one button is
  // left, so the next press needs no last().
  await tryAgain.last().click()
  await expect(fieldRow(page, 'Package size')).toContainText('Small (up to 1 lb) $8')
  await tryAgain.click()
  await expect(fieldRow(page, 'Shipping From')).toContainText('Please add')
  await expectHeldBack(page, 'Please add a shipping address on your Grailed account')

  // Without arguments nothing is refused any more. Reopening the draft fetches the real addresses,
  // and the stored one is not among them.
  await account.refuse()
  await openDraft(page, 'grailed')
  await expect(fieldRow(page, 'Shipping From')).toContainText('another grailed account')
  await expectHeldBack(page, 'This shipping option is from another grailed account')
  await fillGrailedForm(page)

  await chooseOption(page, 'Shipping Method', 'My Own')
  await expect(fieldRow(page, 'Package size')).toBeHidden()
  // The rate is entered under the seller's own method and must survive the change to a label: the
  // listing shows both $7.50 and the label.
  await fillField(page, 'My Own Shipping: USA', '7.50')
  await chooseOption(page, 'Shipping Method', 'Grailed Label')
  await fieldRow(page, 'Package size').click()
  await option(page, 'Medium (up to 5 lb) $14').click()
  await done(page)
  await toggle(page, 'Add Signature Confirmation +$3')
  await listFromForm(page)

  await expectListingShows(await viewListing(page), {
    Size: '6',
    Bust: '8.0709 in',
    'Ships to': 'United States $7.50',
    'Shipping label': 'Medium, signature on delivery',
    'Free shipping': 'Yes',
  })

  await test.step('its followers get an offer', async () => {
    const [listing] = await account.listings()
    // An offer needs someone to receive it, and this like provides the one follower.
    await account.like(listing?.id ?? '', 'ana')
    await page.goto('/offers')
    await openOffersOn(page, 'grailed')
    await page.getByTestId('offer-card').click()
    await percentageInput(page).fill('25')
    await sendButton(page).click()
    await expect(page.getByText('1/1 Items Completed')).toBeVisible()
    // 25 percent off the price of $38 is $28.50, and exactly one offer went out for the item.
    expect(await offersAt(account)).toEqual({ 'Green Polka Dot Sundress': ['$28.50'] })
  })
})
