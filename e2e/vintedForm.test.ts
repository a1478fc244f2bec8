/*
 * Lists a jacket on Vinted as a British seller, checks the result and takes it down again. On the
 * way the form meets a look-up that the site refuses and a shipping price that is missing, and has
 * to recover from both. The values are compared with the listing's own page, so a field lost
 * between form and site is noticed.
 */
import { expectAccessible } from './support/accessibility'
import { connectByLogin, openConnections } from './support/connect'
import { openForm } from './support/editor'
import { chooseOption, done, fieldRow, fillField } from './support/fields'
import { createJacket } from './support/forms/general'
import { fillVintedForm } from './support/forms/vinted'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

test('a British seller lists a new item with all that the form was told, and delists it', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend, { countryCode: 'UK' })
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'vinted')
  await createJacket(page, 'UK')
  await openForm(page, 'vinted')
  await expect(fieldRow(page, 'Brand')).toContainText('Northline')

  await test.step('the package sizes follow the price, and a failed look-up says why', async () => {
    // The refusal has to be in place before the price is filled in, because the price sets off the
    // look-up. Calling `refuse` with nothing lifts it, and "Retry" then succeeds without a new
    // price.
    await account.refuse({ kind: 'rateLimit', request: 'package_sizes' })
    await fillField(page, 'Price', '58.50')
    await expect(page.getByRole('alert')).toContainText('The request rate limit has been exceeded')
    await account.refuse()
    await press(page, 'Retry')
    await expect(page.getByRole('alert')).toBeHidden()
    await fillVintedForm(page, { packageSize: 'Custom' })
  })

  // The "Custom" package size chosen above needs a shipping price from the seller, so this press
  // must be refused. The 3.20 entered next appears on the page as postage.
  await press(page, 'List')
  await expect(sheet(page)).toContainText('Enter a domestic shipping price')
  await closeSheet(page)
  await fillField(page, 'Domestic Shipping', '3.20')

  await fieldRow(page, 'Brand').click()
  // Typed in lower case, while the listing must carry the brand as "Pennine & Peak". It also
  // replaces the "Northline" that the form took from the item.
  await page.getByRole('textbox').fill('pennine & peak')
  await page.getByRole('radio', { name: /pennine & peak/ }).click()
  await done(page)
  await chooseOption(page, 'Secondary Colour', 'Grey')
  await press(page, 'Show Optional Fields')
  await fillField(page, 'Shoulder Wight', '18.5')
  await fillField(page, 'Length', '27')
  await chooseOption(page, 'Material', 'Denim')
  await expectAccessible(page)
  await listFromForm(page)

  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    Price: '£58.50',
    Size: 'M',
    Brand: 'Pennine & Peak',
    Condition: 'Good',
    Colour: 'Blue, Grey',
    Material: 'Denim',
    'Shoulder width': '18.5',
    Length: '27',
    'Package size': 'Custom',
    Postage: '£3.20',
  })
  await expect(listingPage.getByRole('img')).toHaveCount(3)

  await press(page, 'Delist')
  await press(page, 'Yes, delist')
  await expect(page.getByRole('button', { name: 'Relist', exact: true })).toBeEnabled()
  // The 404 shows that the listing is gone from the site, not just marked so in the app.
  expect((await listingPage.reload())?.status()).toBe(404)
})
