/*
 * Runs the Facebook form against a marketplace account that is connected by logging in. The first
 * test takes a new item from a refused attempt to a pickup listing, then delists it and marks it
 * as listed again by its address. The second writes shipping settings straight into a stored draft
 * and shows that the label setting decides which delivery methods are on offer. In both, the
 * account must be connected before the form is opened, and the published page is the final
 * evidence.
 */
import { expectAccessible } from './support/accessibility'
import { connectByLogin, connectionCard, openConnections } from './support/connect'
import { itemPath, openForm } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { fillFacebookForm } from './support/forms/facebook'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { chooseEntry, closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

// Each test here gets two minutes, since it logs in to a marketplace and publishes within a single
// run.
test.describe.configure({ timeout: 120_000 })

test('a new item goes on sale for local pickup, and is taken down', async ({ page, backend }) => {
  await signInNewSeller(page, backend)
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'facebook')
  await expect(connectionCard(page, 'facebook')).toContainText(account.username)
  await createJacket(page)
  await openForm(page, 'facebook')

  // Listing with the form still incomplete must be stopped, with the missing fields named in the
  // sheet and on their rows.
  await press(page, 'List')
  await expect(sheet(page)).toContainText('Delivery Method is a required field')
  await closeSheet(page)
  await expect(fieldRow(page, 'Location')).toContainText('is a required field')
  await fieldRow(page, 'Delivery Method').click()
  // With no shipping set up for this item, a single delivery method is on offer.
  await expect(page.getByRole('radio')).toHaveCount(1)
  await done(page)

  // The ampersand, plus and percent signs have a meaning of their own in encoded form data, and
  // the emoji lies outside the basic Unicode plane. An encoding mistake on the way would change
  // the heading that is checked below.
  const title = 'Denim & cotton + 100% 🧥'
  await fillFacebookForm(page, { title })
  // The listing shows whole dollars, rounded: 57.60 becomes $58.
  await fillField(page, 'Listing Price', '57.60')
  await fieldRow(page, 'Hide from friends').click()
  await page.getByRole('switch').click()
  await done(page)
  await expectAccessible(page)
  await listFromForm(page)

  const listingPage = await viewListing(page)
  await expect(listingPage.getByRole('heading', { name: title })).toBeVisible()
  await expect(listingPage.getByText('Sturdy cotton denim')).toBeVisible()
  await expect(listingPage.getByRole('img')).toHaveCount(2)
  await expectListingShows(listingPage, {
    Price: '$58',
    Condition: 'Used - Good',
    Brand: 'Northline',
    Location: 'Austin, Texas, United States',
    Delivery: 'Local pickup',
    'Visible to': 'Everyone except friends',
  })

  await press(page, 'Delist')
  await press(page, 'Yes, delist')
  // Relist becomes available once the delisting is through. Reloading the public page before that
  // could still find the listing.
  await expect(page.getByRole('button', { name: 'Relist', exact: true })).toBeEnabled()
  await listingPage.reload()
  await expect(listingPage.getByText('Listing not found')).toBeVisible()

  await test.step('an address of the mobile site marks it as listed', async () => {
    await press(page, 'More actions')
    await chooseEntry(page, 'Mark as Listed')
    // The ID is taken from the path of the address, so /marketplace/item/4711/ gives 4711 despite
    // the closing slash and the mobile host.
    await page.getByRole('textbox').fill(`${backend.site('facebook-mobile')}/marketplace/item/4711/`)
    await press(page, 'Mark as Listed')
    await expect(page.getByTestId('Listing ID-value')).toHaveText('4711')
  })
})

test('shipping is on offer with a label of the seller’s settings, but not with a free one', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  // Writes the three shipping fields directly into the draft, past the form. Only the label option
  // varies between calls, so a difference in behaviour comes from that option.
  const ship = (shippingOption: string) =>
    backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
      'listings.facebook.marketplaceSpecifics.deliveryMethod': 'shipping_only',
      'listings.facebook.marketplaceSpecifics.shippingOption': shippingOption,
      'listings.facebook.marketplaceSpecifics.shippingRate': '6.50',
    })
  await ship('free_prepaid_label')
  await page.goto('/')
  await openConnections(page)
  await connectByLogin(page, backend, 'facebook')

  await openDraft(page, 'facebook')
  // The stored choice is still displayed although the editor below no longer offers it, so the
  // seller can see what has to change.
  await expect(fieldRow(page, 'Delivery Method')).toContainText('Shipping only')
  await press(page, 'List')
  // The message can appear in more than one place, and a strict locator would fail on several
  // matches.
  await expect(page.getByText('The selected shipping option is not supported').first()).toBeVisible()
  await closeSheet(page)
  await fieldRow(page, 'Delivery Method').click()
  await expect(option(page, 'Local pickup only')).toBeVisible()
  await expect(option(page, 'Shipping only')).toHaveCount(0)

  await ship('own_label')
  // The draft is opened again so that the form works with the label option just written.
  await openDraft(page, 'facebook')
  await chooseOption(page, 'Delivery Method', 'Shipping & local pickup')
  await listFromForm(page)
  // Unlike the price in the test above, the rate keeps its cents: 6.50 is shown as $6.50.
  await expectListingShows(await viewListing(page), {
    Delivery: 'Local pickup, Shipping',
    Shipping: '$6.50, the seller’s own label',
  })
})
