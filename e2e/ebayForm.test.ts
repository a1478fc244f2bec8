/*
 * These tests fill the eBay form for sellers in different countries, with and without business
 * policies, and compare the result with the listing page or the stored document. Two start from a
 * new jacket through newJacketOnEbay and go on to list it. The other two start from demoShop,
 * write account and listing states straight into the documents, and reopen the draft to see how
 * the form takes them. There, a save under a fresh SKU shows what the form would really write
 * back.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { itemPath, openForm, saveItem, storedItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, nextField, option, searchOption } from './support/fields'
import { chooseEbayPolicies, fillEbayForm } from './support/forms/ebay'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

/**
 * The faults below are tied to this path, so they strike the loading of policies and leave other
 * requests alone.
 */
const POLICIES_PATH = '/api/marketplaces/ebay/business-polices/db-cached'

/**
 * Limited to the form, so alerts in the sheet that opens on List are not counted here.
 */
const alerts = (page: Page) => page.getByTestId('ebay-form').getByRole('alert')

/**
 * Flips the switch without looking at its state, so a second call undoes the first. Callers must
 * know which way it stands.
 */
async function toggle(page: Page, label: string) {
  await fieldRow(page, label).click()
  await page.getByRole('switch').click()
  await done(page)
}

async function newJacketOnEbay(
  page: Page,
  backend: Backend,
  country: 'US' | 'UK',
  businessPolicies: boolean,
) {
  // The account is connected before the page is first loaded, and the jacket is made before its
  // eBay form is opened. The jacket takes the same country as the seller and the account.
  const seller = await signInNewSeller(page, backend, { countryCode: country })
  await backend.controls.connectMarketplace(seller, 'ebay', {
    username: seller.uid,
    country,
    businessPolicies,
  })
  await page.goto('/')
  await createJacket(page, country)
  await openForm(page, 'ebay')
}

/**
 * Leaves the page where it is: a test sets its states first and then calls openDraft. The flags
 * are handed over at sign-in.
 */
async function demoShop(page: Page, backend: Backend, flags = {}) {
  const { controls } = backend
  const seller = await signInNewSeller(page, backend, { flags })
  await controls.addDemoShop(seller)
  return {
    seller,
    /** Saves the form as it stands, whether or not opening it changed anything. */
    async expectSaved(specifics: Record<string, unknown>) {
      // The new SKU gives the form an edit to save, and it marks this save: the poll cannot be
      // satisfied by a document from an earlier one. The specifics are compared in the same match,
      // so both must come from one state of the item.
      const sku = crypto.randomUUID()
      await fillField(page, 'SKU', sku)
      await saveItem(page)
      await expect
        .poll(async () => (await storedItem(backend, seller, DRAFT_ID)).listings.ebay)
        .toMatchObject({ overrides: { sku }, marketplaceSpecifics: specifics })
    },
    // Both setters go past the form, straight to the stored documents. The tests open the draft
    // again afterwards to check the form against the new state.
    setAccount: (user: object) =>
      controls.mergeDocument(seller, `users/${seller.uid}/connections/ebay`, { user }),
    setListing: (marketplaceSpecifics: object) =>
      controls.mergeDocument(seller, itemPath(seller, DRAFT_ID), {
        listings: { ebay: { marketplaceSpecifics } },
      }),
  }
}

test('without business policies, a fixed price is listed with the terms that were entered', async ({
  page,
  backend,
}) => {
  await newJacketOnEbay(page, backend, 'US', false)
  await expect(alerts(page)).toHaveCount(0)

  // Nothing is complained of until List is pressed. Counting the alerts in the sheet as well as
  // reading them proves that these three fields, and no others, are missing.
  await press(page, 'List')
  const missing = ['Handling Time', 'Shipping Service', 'PayPal Email']
  await expect(sheet(page).getByRole('alert')).toHaveCount(missing.length)
  for (const label of missing) await expect(sheet(page)).toContainText(`${label} is a required field`)
  await closeSheet(page)
  for (const label of missing) await expect(fieldRow(page, label)).toContainText('is a required field')
  await expectAccessible(page)

  // A calculated cost leaves no amount to enter but makes the weight required, hence the asterisk.
  // It disappears further down, once fillEbayForm has been through the form and the cost is flat.
  await chooseOption(page, 'Shipping Cost Type', 'Calculated: Cost varies based on buyer location')
  await expect(fieldRow(page, 'Shipping Cost')).toHaveText('Shipping CostCalculated by ebay')
  await expect(fieldRow(page, 'Package Weight')).toContainText('*')
  await toggle(page, 'Free Shipping')
  await expect(fieldRow(page, 'Shipping Cost')).toContainText('FREE SHIPPING')
  // While shipping is free, the step onward from Handling Time must land on Shipping Service. Free
  // Shipping is then switched off again, since the listing is to carry a cost of 8.
  await fieldRow(page, 'Handling Time').click()
  await nextField(page, 'Shipping Service')
  await done(page)
  await toggle(page, 'Free Shipping')

  await fillEbayForm(page)
  await expect(fieldRow(page, 'Package Weight')).not.toContainText('*')
  await toggle(page, 'Add Local Pickup')
  // The third decimal is cut, not rounded: 2.509 is listed as 2.50, where rounding would give
  // 2.51.
  await fillField(page, 'Collection Fee', '2.509')
  await toggle(page, 'Accept Returns')
  await chooseOption(page, 'Return Within', '60 Days')
  await chooseOption(page, 'Return Shipping Payer', 'Free for buyer, you pay')
  await chooseOption(page, 'Return Refund Method', 'Money back')
  await press(page, 'Show Optional Fields')
  // Switched on without a number, the UPC is listed as Does Not Apply.
  await toggle(page, 'UPC')
  // The comma is read as a thousands separator, so the listing shows $1234.00. The offer limit of
  // 1100 stays below that price.
  await fillField(page, 'Buy It Now Price', '1,234')
  await toggle(page, 'Allow Best Offer')
  await fillField(page, 'Accept offers of at least', '1100')
  await listFromForm(page)

  await expectListingShows(await viewListing(page), {
    Price: '$1234.00',
    'Allow best offer': 'Yes',
    'Accept offers of at least': '1100',
    Brand: 'Northline',
    Size: 'M',
    Upc: 'Does Not Apply',
    Condition: 'Pre-owned - Good',
    Weight: '1 lb 14 oz',
    'Shipping type': 'Flat',
    'Shipping cost': '8',
    'Shipping handling': '1 Business Day',
    'Shipping location': '97214',
    'Shipping pickup fee': '2.50',
    'Shipping service': 'USPS Priority Mail (1 to 4 business days)',
    'Accept returns': 'Yes',
    'Return within': '60 days',
    'Return payed by': 'Seller',
    'Return refund method': 'Money back',
  })
})

test('with business policies, a UK seller lists an auction that takes offers', async ({ page, backend }) => {
  await newJacketOnEbay(page, backend, 'UK', true)
  // Seller and account are both UK, which shows in the spelling of Colour and in a post code.
  // PayPal Email is gone because the account has business policies.
  await expect(fieldRow(page, 'Colour')).toContainText('Blue')
  await expect(fieldRow(page, 'Shipping Location (Post Code)')).toContainText('E1 6AN')
  await expect(fieldRow(page, 'PayPal Email')).toBeHidden()
  await chooseEbayPolicies(page)

  // Offers are allowed first so that the change to an auction has something to reset. The row must
  // read No before the second toggle, which would otherwise switch offers off.
  await toggle(page, 'Allow Best Offer')
  await chooseOption(page, 'Pricing Format', 'Auction Style')
  await expect(fieldRow(page, 'Allow Best Offer')).toContainText('No')
  await expect(page.getByRole('button', { name: 'Quantity View' })).toBeDisabled()
  await chooseOption(page, 'Duration', '10 Days')
  await fillField(page, 'Starting Price', '19.99')
  await toggle(page, 'Allow Best Offer')
  // The two limits differ from each other and from the starting price, so a mix-up between the
  // fields would show on the listing.
  await fillField(page, 'Accept offers of at least', '50')
  await fillField(page, 'Decline offer lower than', '30')
  await expectAccessible(page)
  await listFromForm(page)

  await expectListingShows(await viewListing(page), {
    Price: '£19.99',
    'Shipping policy id': '6001',
    'Payment policy id': '5001',
    'Returns policy id': '7001',
    'Pricing format': 'Auction',
    Duration: '10 days',
    'Allow best offer': 'Yes',
    'Accept offers of at least': '50',
    'Decline offers lower than': '30',
  })
})

test('stored policies outlast every state of the account but that of being another', async ({
  page,
  backend,
}) => {
  const { seller, setAccount, setListing, expectSaved } = await demoShop(page, backend)
  // One ID is a number and the others are strings, on purpose of the comparison: the match is
  // strict about types, so a save that turned 6002 into '6002' would fail.
  const chosen = { shippingPolicyId: 6002, paymentPolicyId: '5001', returnsPolicyId: '7002' }
  // The fault is set before the draft is opened so that the form's own load meets it. With status
  // 200 it serves as a made-up answer instead of an error.
  async function openWithPolicies(status: number, body: object) {
    await backend.controls.addFault(seller, { path: POLICIES_PATH, effect: 'fail', status, body })
    await openDraft(page, 'ebay')
  }
  // Checks the message, then saves and expects the chosen IDs unchanged. The fault is cleared
  // last, so it covers the save as well and does not leak into the next case.
  async function expectOnlyTold(text: RegExp) {
    await expect(alerts(page).first()).toHaveText(text)
    await expectSaved(chosen)
    await backend.controls.clearFaults(seller)
  }
  // The only profile offered has ID 1, which matches none of the chosen policies.
  const one = [{ profileId: '1', profileName: 'One' }]
  await setListing(chosen)

  await openWithPolicies(200, { payment: one, shipping: one, return: one })
  await expectOnlyTold(/Please reconnect to ebay if you have opted into policies/)
  await expect(fieldRow(page, 'Package Weight')).toContainText('*')

  // The account now counts as opted in, and the answer lacks the return list. That gives a
  // different message from the one before, but the same stored IDs.
  await setAccount({ BusinessPoliciesSellerOptedIn: { optedIn: 'true' } })
  await openWithPolicies(200, { payment: one, shipping: one })
  await expectOnlyTold(/has the business polices active but there are not options/)

  await openWithPolicies(503, {})
  await expect(page.getByTestId('Connection Status')).toContainText('eBay is not connected')
  await expectOnlyTold(/You are not connected/)
  await expect(fieldRow(page, 'Package Weight')).toBeHidden()

  // The loading state is awaited before the alerts are counted, because a count of zero would also
  // pass on a form that has not appeared yet. Once the fault is lifted, the stored 6002 shows by
  // its name.
  await backend.controls.addFault(seller, { path: POLICIES_PATH, effect: 'hang' })
  await openDraft(page, 'ebay')
  await expect(page.getByTestId('Connection Status')).toContainText('Loading...')
  await expect(alerts(page)).toHaveCount(0)
  await backend.controls.clearFaults(seller)
  await expect(fieldRow(page, 'Shipping Policy')).toContainText('Calculated shipping')

  // A payment policy the account does not have brings the opposite outcome: the shipping policy,
  // shown a moment ago, is empty but for its label and required mark. The notice about another
  // account is expected even after new policies are chosen.
  await setListing({ paymentPolicyId: '404' })
  await openDraft(page, 'ebay')
  await expect(fieldRow(page, 'Shipping Policy')).toHaveText('Shipping Policy *')
  await chooseEbayPolicies(page)
  await expect(alerts(page)).toHaveText(/created using another eBay account/)
})

test('each site offers its own services, and an unknown site or format loses nothing', async ({
  page,
  backend,
}) => {
  const { setAccount, setListing, expectSaved } = await demoShop(page, backend, {
    EBAY_UPC_CATEGORY_SPECIFICS_FIELD: false,
  })
  // The keys are written to the account as its Site, and the values are services looked for under
  // that site. The draft is reopened for each one.
  const services = { UK: 'Collection in Person', Italy: 'Ritiro in zona', Spain: 'Recogida local' }
  for (const [Site, service] of Object.entries(services)) {
    await setAccount({ Site })
    await openDraft(page, 'ebay')
    await searchOption(page, 'Shipping Service', service)
    await expect(fieldRow(page, 'Shipping Service')).toContainText(service)
  }

  await setAccount({ Site: 'Germany' })
  // Neither value is among the choices the form knows. The service must still be shown as stored,
  // the format is treated as a fixed price with a Buy It Now Price row, and the save must write
  // both back untouched.
  const unknown = { shippingService: 'DE_DHLPaket', pricingFormat: 'StoresFixedPrice' }
  await setListing(unknown)
  await openDraft(page, 'ebay')
  await fieldRow(page, 'Shipping Service').click()
  await expect(page.getByText('does not know the shipping services of your eBay site')).toBeVisible()
  await expect(option(page, 'Local Pickup')).toBeHidden()
  await done(page)
  await expect(fieldRow(page, 'Shipping Service')).toContainText('DE_DHLPaket')
  await expect(fieldRow(page, 'Buy It Now Price')).toContainText('$38.00')
  await expectSaved(unknown)

  // With the flag off, UPC is reached straight from SKU.
  await fieldRow(page, 'SKU').click()
  await nextField(page, 'UPC')
  await done(page)
  // With local pickup only, the step onward from Shipping Method must go to the location, past the
  // fields for sending a parcel.
  await chooseOption(page, 'Shipping Method', 'Local pickup only: Sell to buyer nears you')
  await fieldRow(page, 'Shipping Method').click()
  await nextField(page, 'Shipping Location (Zip Code)')
})
