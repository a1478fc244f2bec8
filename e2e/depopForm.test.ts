/*
 * Three browser tests take the Depop form from a new account to a live listing and back, including
 * what the form refuses. They prepare the seller's documents and the Depop account behind the
 * page, act through the form, then judge the result on the public listing page or in the form's
 * rows. Sign-in comes first, then any stored draft, then the connection, since the later steps use
 * the seller and the account. The last test breaks the place search and Depop after a working
 * load, to see what the form does with stored values.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { connectByLogin, connectionCard, openConnections } from './support/connect'
import { goBack, itemPath, openForm, saveButton } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { fillDepopForm, pickPlace } from './support/forms/depop'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { chooseEntry, closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

const SPECIFICS = 'listings.depop.marketplaceSpecifics'

/**
 * Needs a signed-in seller. The account it returns is kept by the callers, who read its username
 * or tell it to refuse requests.
 */
async function connect(page: Page, backend: Backend) {
  await page.goto('/')
  await openConnections(page)
  return connectByLogin(page, backend, 'depop')
}

/** Presses "List", which the popup and these rows refuse. */
async function expectRefused(page: Page, messages: Record<string, string>) {
  // Keys are row labels and values are parts of the expected messages. The messages must show
  // twice: in the sheet that answers the press, and, once that is closed, in the row of the field
  // at fault.
  await press(page, 'List')
  for (const message of Object.values(messages)) await expect(sheet(page)).toContainText(message)
  await closeSheet(page)
  for (const [label, message] of Object.entries(messages)) {
    await expect(fieldRow(page, label)).toContainText(message)
  }
}

test('a new item is listed with own shipping, found again by its address, and delisted', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend)
  const account = await connect(page, backend)
  await expect(connectionCard(page, 'depop')).toContainText(account.username)
  await createJacket(page)
  await openForm(page, 'depop')
  await expect(fieldRow(page, 'Domestic Shipping')).toContainText('Other')

  // Three values to be refused: a hashtag inside the description, a country with no town, and 101,
  // one dollar over the limit of 100.
  await fillField(page, 'Description', 'Sturdy #denim')
  await pickPlace(page, 'United States', 'United States')
  await fillField(page, 'Shipping Price', '101')
  await expectRefused(page, {
    Description: 'Please use the tags in the field below',
    Location: 'Missing or invalid location',
    'Shipping Price': 'Depop policies do not allow Shipping Prices greater than $100.00',
  })

  // The tag is typed with a space and ended by a comma, and must reach the listing as #workwear
  // behind the description. fillDepopForm then replaces the refused place and price, as the
  // listing shows Austin and $5.50.
  await fillField(page, 'Description', 'Sturdy denim')
  await fillField(page, 'Tags', 'work wear,')
  await chooseOption(page, 'Age', '90s')
  await fillDepopForm(page)
  await expectAccessible(page)
  await listFromForm(page)

  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    Price: '$64.00',
    Size: 'M',
    Brand: 'Northline',
    Colour: 'Blue',
    Age: '90s',
    Location: 'Austin, Texas 78701, United States',
    Shipping: '$5.50',
  })
  await expect(listingPage.getByText('Sturdy denim #workwear')).toBeVisible()

  // Dropping the mark makes the form forget the listing while its page stays open, so the address
  // can be taken from there. Given that address, the form must work out a listing ID made of
  // digits alone.
  await press(page, 'More actions')
  await chooseEntry(page, 'Mark as not Listed')
  await press(page, 'Yes, proceed')
  await expect(page.getByTestId('list-btn')).toBeEnabled()
  await press(page, 'More actions')
  await chooseEntry(page, 'Mark as Listed')
  await page.getByRole('textbox').fill(listingPage.url())
  await press(page, 'Mark as Listed')
  await expect(page.getByTestId('Listing ID-value')).toHaveText(/^\d+$/)

  await press(page, 'Delist')
  await press(page, 'Yes, delist')
  await expect(page.getByTestId('depop-form').getByTestId('depop-badge')).toHaveText('Delisted')
  // The tab still holds the listing's address, so a reload asks for it again. A reload without a
  // response gives undefined, which fails the check too.
  expect((await listingPage.reload())?.status()).toBe(404)
})

test('a UK seller lists in pounds with her own carrier, whose sizes follow the price', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  // The draft must exist before its shipping method is changed. It starts with a USPS method and
  // parcel size, which the UK choices below have to displace.
  await backend.controls.addDemoInventory(seller)
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    [`${SPECIFICS}.shippingMethods`]: [{ shippingProviderId: 'USPS', parcelSizeId: 'usps-s' }],
  })
  const account = await connect(page, backend)
  await openDraft(page, 'depop')
  // A press is lost when the category's fields come and move the row.
  await expect(fieldRow(page, 'Size')).toContainText('6')

  await pickPlace(page, 'lond', 'London, England, United Kingdom')
  await chooseOption(page, 'Domestic Shipping', 'Depop Shipping (via Evri)')
  await expect(fieldRow(page, 'Shipping Price')).toBeHidden()
  // The stored usps-s does not count as a parcel size for Evri, so Parcel Size is asked for anew
  // along with the address.
  await expectRefused(page, {
    'Your Address': 'Address is a required field',
    'Parcel Size': 'Parcel Size is a required field',
  })
  await chooseOption(page, 'Your Address', `${account.username}, 7 Brick Lane, London, E1 6AN, GB`)
  await chooseOption(page, 'Parcel Size', 'Medium')

  // Without the g flag, match gives at most one hit per request, and a request with no body or no
  // itemCost adds nothing. The listener is set before the price is touched, so that no early
  // look-up escapes it.
  const lookups: string[] = []
  page.on('request', (request) => lookups.push(...(request.postData()?.match(/itemCost=\d+/) ?? [])))
  await fieldRow(page, 'Price').click()
  // Selecting the text makes the typing replace the old price. The keys arrive one by one, so the
  // field passes through 1 and 12 before 125; a look-up for either would stay in the list and fail
  // the comparison.
  await page.getByRole('textbox').selectText()
  await page.keyboard.type('125')
  await done(page)
  await expect.poll(() => lookups).toEqual(['itemCost=125'])

  await listFromForm(page)
  await expectListingShows(await viewListing(page), { Price: '£125.00', Shipping: 'Evri, Medium, £3.99' })
})

test('a place search and a Depop that are down erase no stored choice', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  // The stored choice refers to USPS by ID and to the parcel as usps-s; the readable name Small is
  // seen only while Depop answers.
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    [`${SPECIFICS}.shippingMethod`]: 'USPS',
    [`${SPECIFICS}.shippingMethods`]: [
      { shippingProviderId: 'USPS', payer: 'buyer', shipFromAddressId: '4101', parcelSizeId: 'usps-s' },
    ],
  })
  const account = await connect(page, backend)
  await openDraft(page, 'depop')
  await expect(fieldRow(page, 'Parcel Size')).toContainText('Small')
  // Both failures start after one good load. Going back and opening the form again makes it meet
  // them with the stored choices in place.
  await account.refuse({ kind: 'rateLimit' })
  await page.route('**/geocoding/**', (route) => route.abort())
  await goBack(page)
  await openForm(page, 'depop')

  await fieldRow(page, 'Location').click()
  await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible()
  await expect(option(page, 'Portland, Oregon, United States')).toBeVisible()
  await done(page)
  // With Depop refusing, USPS keeps its name but the parcel size falls back to a general label.
  // Each must still be the checked option beside a message that mentions Depop.
  for (const [label, stored] of [
    ['Domestic Shipping', 'USPS'],
    ['Parcel Size', 'Saved parcel size'],
  ] as const) {
    await expect(fieldRow(page, label)).toContainText(stored)
    await fieldRow(page, label).click()
    await expect(page.getByText(/Depop/).filter({ visible: true }).first()).toBeVisible()
    await expect(page.getByRole('radio', { name: stored })).toBeChecked()
    await done(page)
  }
  // Opening and closing the choices during the failure must leave nothing to save.
  await expect(saveButton(page)).toBeDisabled()
})
