/*
 * Drives the Etsy listing form through a browser in two situations. The first test fills the form
 * for a connected UK seller, meets its warnings and limits on the way, publishes, and compares the
 * public listing with what was typed. The second removes the connection from a prepared shop and
 * checks what a save leaves in the stored item. Each test signs in its own seller, and the backend
 * controls have to set up the connection or the draft before the form is opened.
 */
import { expectAccessible } from './support/accessibility'
import { itemPath, openForm, saveItem, storedItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { fillEtsyForm } from './support/forms/etsy'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test('a UK seller lists a new item that buyers can personalise', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  await backend.controls.connectMarketplace(seller, 'etsy', { username: seller.uid, country: 'UK' })
  await page.goto('/')
  await createJacket(page, 'UK')
  await openForm(page, 'etsy')

  await fieldRow(page, 'Secondary Colour').click()
  await option(page, 'Bronze').click()
  await expect(option(page, 'Blue')).toBeHidden()
  await done(page)
  const warning = page.getByText('on non-vintage classification')
  // The warning depends on the production period: it shows until a vintage period is chosen.
  await expect(warning).toBeVisible()
  await chooseOption(page, 'When Was It Made?', '2000 - 2005 (Vintage)')
  await expect(warning).toBeHidden()

  await fillEtsyForm(page, { country: 'UK' })
  await fieldRow(page, 'Price').click()
  await expect(page.getByText('Etsy charges £0.16 to publish a listing')).toBeVisible()
  // The separator, the leading zero and the third decimal must all go: 01,234.567 is published as
  // £1234.56. Rounding would have given £1234.57.
  await page.getByRole('textbox').fill('01,234.567')
  await done(page)

  await page.getByRole('switch', { name: 'Personalization' }).click()
  await fillField(page, 'Instructions for Buyers', 'Initials for the cuff')
  await fillField(page, 'Character Limit', '2000')
  await press(page, 'List')
  // An array makes the check count the alerts too, so a second complaint in the sheet would fail
  // here.
  await expect(sheet(page).getByRole('alert')).toHaveText(['The limit must be between 1 and 1024'])
  await closeSheet(page)
  // The message must also stand on the row itself once the sheet is gone, so that the seller finds
  // the field to correct.
  await expect(fieldRow(page, 'Character Limit')).toContainText('The limit must be')
  await expectAccessible(page)
  // A fraction is rounded to a whole number, so 12.6 is listed as 13, well inside the range of 1
  // to 1024.
  await fillField(page, 'Character Limit', '12.6')
  await listFromForm(page)

  await expectListingShows(await viewListing(page), {
    Price: '£1234.56',
    'Secondary color': 'Bronze',
    'What is it': 'A finished product',
    'When made': '2000 - 2005 (Vintage)',
    'Listing type': 'physical',
    Weight: '1 kg 200 g',
    Size: 'M',
    'Shipping profile': 'Standard',
    Returns: 'Within 30 days',
    'Renewal option': 'automatic',
    'Listing state': 'active',
    'Is personalizable': 'Yes',
    'Personalization instructions': 'Initials for the cuff',
    'Personalization is optional': 'No',
    'Personalization char count max': '13',
  })
})

test('without a connection the stored choices stay, and an old period gets its present name', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  // This has to follow the demo shop, whose draft holds the Etsy choices. Deleting the connection
  // afterwards leaves choices with no shop to look them up in.
  await backend.controls.deleteDocument(seller, `users/${seller.uid}/connections/etsy`)
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    'listings.etsy.marketplaceSpecifics.whenMade': '2020_2022',
  })
  await openDraft(page, 'etsy')

  await expect(page.getByText('does not have any flat-rate shipping profiles')).toBeVisible()
  await expect(page.getByRole('link', { name: 'How to create a shipping profile' })).toBeVisible()
  // Both editors are opened and closed without choosing anything. Having no profiles or policies
  // to offer must not wipe the stored IDs.
  await fieldRow(page, 'Shipping Profile').click()
  await done(page)
  await fieldRow(page, 'Policies').click()
  await expect(page.getByText('Etsy now requires return policies')).toBeVisible()
  await done(page)
  // An unrelated change gives the form something to save, and the whole set of Etsy choices is
  // then compared.
  await fillField(page, 'SKU', 'ETSY-1')
  await saveItem(page)

  // The write may reach the backend after the screen has moved on, hence the polling. Profile 55
  // and policy 9 are unchanged, while 2020_2022 has become 2020_2025.
  await expect
    .poll(async () => (await storedItem(backend, seller, DRAFT_ID)).listings.etsy.marketplaceSpecifics)
    .toMatchObject({ shippingTemplateID: '55', returnPolicyID: 9, whenMade: '2020_2025' })
})
