/*
 * Follows items on Vestiaire from the form to a draft, a live page and back, comparing what the
 * app shows and stores with what the site holds. `account` is the site's side: it tells the
 * listings with their status and can be made to refuse requests. `stored` and `draftId` read the
 * app's saved side. Some requests are held back on purpose, to see what the form does before an
 * answer comes. Within a test the steps share one item, so each starts from the state the one
 * before it left.
 */
import type { Page } from '@playwright/test'
import { MARKETPLACE_RELAY_URL } from '#/core/settings/marketplaceRelay'
import { expectAccessible } from './support/accessibility'
import { pickCategory } from './support/categories'
import { connectByLogin, logInAtSite, openConnections } from './support/connect'
import { goBack, openForm, saveButton, storedItem } from './support/editor'
import { done, fieldRow, fillField, searchOption } from './support/fields'
import { createJacket } from './support/forms/general'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { confirmDraft, fillVestiaireForm, photosTick } from './support/forms/vestiaire'
import { closeSheet, listFromForm, press, sheet, viewListing } from './support/listing'
import { expectListingShows } from './support/listingPage'
import { offersTab, openOffersOn, percentageInput, selectAll, sendButton } from './support/offers'
import { choosePhotos, demoPhoto, openPhotos, photosAtRest } from './support/photos'
import { signInNewSeller } from './support/seller'
import type { SiteAccountClient } from './support/siteAccount'
import { type Backend, expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * Asks the site anew at each call and gives an empty list when nothing has that status. Comparing
 * the whole list with one id therefore also proves that there is no second draft.
 */
const idsAt = async (account: SiteAccountClient, wanted: 'draft' | 'live' | 'inReview') =>
  (await account.listings()).filter(({ status }) => status === wanted).map(({ id }) => id)

/**
 * The messages are all looked for in the one sheet that a single press opens. Closing it at the
 * end leaves the form free for the caller's next step.
 */
async function expectListRefused(page: Page, ...messages: string[]) {
  await press(page, 'List')
  for (const message of messages) await expect(sheet(page)).toContainText(message)
  await closeSheet(page)
}

/**
 * Opens the category and brand of a confirmed draft for a change. A pick made after this counts
 * only once "Continue" succeeds; "Cancel", saving or leaving the form drops it.
 */
async function editSubject(page: Page) {
  await press(page, 'Edit')
  await press(page, 'I Understand')
}

/** Holds back the requests to the site that hold a text, until the given function is called. */
async function holdRequests(page: Page, text: string) {
  const { promise, resolve } = Promise.withResolvers<void>()
  await page.route(`**${new URL(MARKETPLACE_RELAY_URL).pathname}`, async (route) => {
    // Requests without the text go on at once. After the release the promise stays resolved, so
    // later requests with the text are not held either, though the route remains in place.
    if (route.request().postData()?.includes(text)) await promise
    await route.continue()
  })
  return resolve
}

/** The demo dress on its form, with Vestiaire connected. */
async function openDress(page: Page, backend: Backend) {
  const seller = await signInNewSeller(page, backend)
  // The demo shop has to come first, since the login below takes what it returns.
  const shop = await backend.controls.addDemoShop(seller)
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'vestiaire', shop)
  await openDraft(page, 'vestiaire')
  // Both readers are functions, so every call reads the item as it is saved at that moment, not as
  // it was when the form opened.
  const stored = () => storedItem(backend, seller, DRAFT_ID)
  const draftId = async () => (await stored()).listings.vestiaire.marketplaceSpecifics.draftId
  return { account, stored, draftId }
}

test('a new item goes through a draft to its page, is delisted, and listed again', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend)
  await page.goto('/')
  await openConnections(page)
  const account = await connectByLogin(page, backend, 'vestiaire')
  await createJacket(page)
  await openForm(page, 'vestiaire')
  await expect(button(page, 'Description View')).toBeDisabled()
  await expectAccessible(page)
  await expectListRefused(page, 'Minimum images does not meet', 'Accept photos requirements is required')

  await fillVestiaireForm(page)
  await test.step('other photos need another tick', async () => {
    await openPhotos(page)
    await expect(page.getByText('in this order: Front, Detail, Brand label.')).toBeVisible()
    await expect(photosTick(page)).toBeChecked()
    await choosePhotos(page, demoPhoto('bag'))
    await photosAtRest(page)
    // The tick was given for the photos as they were, so adding one must take it away. Without the
    // new click the listing would be refused as it was above.
    await expect(photosTick(page)).not.toBeChecked()
    await photosTick(page).click()
    await done(page)
  })

  await test.step('what Vestiaire would refuse stops the listing', async () => {
    await fillField(page, 'Description', 'Sturdy 👖')
    await fillField(page, 'Price', '9')
    await expect(fieldRow(page, 'Price')).toContainText('The minimum price is $18.00')
    await expectListRefused(page, 'The minimum price is $18.00', 'Emojis and some symbols are restricted')
    // The characters &, + and # have meanings of their own in a form-encoded body, and é takes
    // more than one byte. The listing page must later show the text exactly as typed.
    await fillField(page, 'Description', '100% cotton & brass + #1 café find')

    // The "&" ends the value, so the request for 5 is held while one that begins "pvp=58" passes.
    // The answer to 5, which is below the minimum, thus arrives after 58.50 was entered and must
    // not bring its error back.
    const release = await holdRequests(page, 'pvp=5&')
    await fieldRow(page, 'Price').click()
    await page.getByRole('textbox').fill('5')
    await page.waitForRequest((request) => Boolean(request.postData()?.includes('pvp=5&')))
    await page.getByRole('textbox').fill('58.50')
    await done(page)
    await expect(button(page, 'Price View')).toBeEnabled()
    release()
  })

  await press(page, 'Select Photo View')
  await page.getByLabel('Photo 4').click()
  await press(page, 'Confirm')
  await expectAccessible(page)
  await listFromForm(page)
  await expect(page.getByRole('link', { name: 'View Listing' })).toBeEnabled()
  const listingPage = await viewListing(page)
  await expectListingShows(listingPage, {
    Price: '$58.00',
    Size: 'M (Letter)',
    Brand: 'Northline',
    'Proof of origin': 'Provided',
  })
  await expect(listingPage.getByText('100% cotton & brass + #1 café find')).toBeVisible()
  await expect(listingPage.getByRole('img')).toHaveCount(4)

  await press(page, 'Delist')
  await press(page, 'Yes, delist')
  await expect(button(page, 'Relist')).toBeEnabled()
  // The listing's page was kept open, so the reload asks the site itself whether the listing is
  // gone.
  expect((await listingPage.reload())?.status()).toBe(404)
  // Delisting leaves a draft at the site. "Relist" uses it up, which is why no draft may remain in
  // the step below.
  expect(await idsAt(account, 'draft')).toHaveLength(1)

  await test.step('a listing in review has no page to open yet', async () => {
    await account.refuse({ kind: 'review' })
    await press(page, 'Relist')
    await expect(page.getByTestId('listing-review-info')).toBeVisible()
    await expect(sheet(page)).toBeHidden()
    expect(await idsAt(account, 'draft')).toEqual([])
    await expect(page.getByRole('link', { name: 'View Listing' })).toBeDisabled()
    await press(page, 'More actions')
    await expect(sheet(page).getByRole('button', { name: /View Listing/ })).toBeDisabled()
    await closeSheet(page)

    const [inReview = ''] = await idsAt(account, 'inReview')
    await account.setStatus(inReview, 'live')
    // The status changed at the site alone, so the form is opened anew to pick it up.
    await goBack(page)
    await openForm(page, 'vestiaire')
    await expect(page.getByRole('link', { name: 'View Listing' })).toBeEnabled()
    await expect(page.getByTestId('listing-review-info')).toBeHidden()
  })
})

test('the item has one draft, whatever the seller presses and whatever fails', async ({ page, backend }) => {
  const { account, stored, draftId } = await openDress(page, backend)

  await test.step('"Continue" is pressed twice, and the form is left before the answer', async () => {
    const release = await holdRequests(page, 'addPreduct')
    await expect(button(page, 'Continue')).toBeEnabled()
    // Both clicks run in one script. Playwright's own second click would wait for an enabled
    // button, and so would never reach the site as a double press.
    await button(page, 'Continue').evaluate((element: HTMLElement) => [element.click(), element.click()])
    await goBack(page)
    await openForm(page, 'vestiaire')
    // The request is still held here, so the reopened form must know of the draft in the making
    // and not offer to create another.
    await expect(button(page, 'Continue')).toBeDisabled()
    await expect(page.getByRole('progressbar')).toBeInViewport()
    release()
    await expect(button(page, 'Edit')).toBeVisible()
    expect(await idsAt(account, 'draft')).toEqual([await draftId()])
  })
  // Taken once the draft exists. The next two steps compare with it to show that failures and a
  // reconnect leave the item as it was.
  const before = await stored()

  await test.step('a read that fails, and a change that is not confirmed, write nothing', async () => {
    await account.refuse({ kind: 'rateLimit', request: 'getPreduct', times: 1 })
    await openDraft(page, 'vestiaire')
    await expect(page.getByTestId('item-category-brand-error')).toContainText('Vestiaire')
    await confirmDraft(page)
    await openPhotos(page)
    await expect(photosTick(page)).toBeChecked()
    await done(page)

    await editSubject(page)
    await pickCategory(page, 'Women > Bags > Totes')
    await expectListRefused(page, 'Please complete the form above')
    // Only the next attempt to create a draft fails. The site's own words must reach the seller,
    // and "Cancel" must bring the old category back.
    await account.refuse({ kind: 'validationError', request: 'addPreduct', detail: 'Not today', times: 1 })
    await press(page, 'Continue')
    await expect(page.getByTestId('item-category-brand-error')).toHaveText('Not today')
    await press(page, 'Cancel')
    await expect(fieldRow(page, 'Category')).toContainText('Mid-length Dresses')

    await editSubject(page)
    await pickCategory(page, 'Women > Bags > Totes')
    // Saving with an unconfirmed pick puts the old category back but leaves the fields open: the
    // pick that follows needs no "Edit".
    await saveButton(page).click()
    await expect(fieldRow(page, 'Category')).toContainText('Mid-length Dresses')
    await pickCategory(page, 'Women > Bags > Totes')
    await goBack(page)
    await openForm(page, 'vestiaire')
    // A disabled save button shows that the abandoned pick did not linger as an unsaved edit.
    await expect(saveButton(page)).toBeDisabled()
    expect(await stored()).toEqual(before)
    expect(await idsAt(account, 'draft')).toEqual([await draftId()])
  })

  await test.step('a reconnect finds the same draft', async () => {
    await account.refuse({ kind: 'expiredSession' })
    await expectListRefused(page, 'connection has expired')
    await expect(page.getByTestId('item-not-connected-warning')).toBeVisible()
    await expect(button(page, 'Continue')).toBeDisabled()
    // More than one such button may be on the page, and a Playwright click refuses a locator that
    // matches several.
    await button(page, 'Reconnect').first().click()
    await logInAtSite(page, account.username)
    await expect(button(page, 'Edit')).toBeVisible()
    expect(await draftId()).toBe(before.listings.vestiaire.marketplaceSpecifics.draftId)
  })

  await test.step('another category and an unknown brand take a new draft with its own fields', async () => {
    await editSubject(page)
    await pickCategory(page, 'Women > Bags > Totes')
    await fieldRow(page, 'Brand').click()
    await press(page, 'Clear')
    await done(page)
    await press(page, 'Continue')
    await expect(fieldRow(page, 'Brand')).toContainText('Brand is a required field')
    await searchOption(page, 'Brand', 'Acme')
    await expect(page.getByTestId('item-brand-warning')).toBeVisible()
    await confirmDraft(page)
    // The stored id must be the site's only draft, so the former one may not remain beside it.
    expect(await idsAt(account, 'draft')).toEqual([await draftId()])
    expect((await stored()).listings.vestiaire.overrides.brand).toBe('Acme')

    await press(page, 'Show Optional Fields')
    await expect(fieldRow(page, 'Size')).toBeHidden()
    // 2500 is brought down to 1000, and 12.50 loses its last zero. The keys are typed one by one,
    // so the field also passes through "12." and must not lose the point there.
    for (const [typed, kept] of Object.entries({ 2500: '1000', '12.50': '12.5' })) {
      await fieldRow(page, 'Height (in)').click()
      await page.getByRole('textbox').clear()
      await page.getByRole('textbox').pressSequentially(typed)
      await done(page)
      await expect(fieldRow(page, 'Height (in)')).toHaveText(`Height (in)${kept}`)
    }
  })
})

test('the demo dress needs only a draft, and its likers get an offer', async ({ page, backend }) => {
  const { account } = await openDress(page, backend)
  await confirmDraft(page)
  await listFromForm(page)
  const listingPage = await viewListing(page)
  const [live = ''] = await idsAt(account, 'live')
  for (const buyer of ['ann', 'bo']) await account.like(live, buyer)

  await page.goto('/')
  await offersTab(page).click()
  await openOffersOn(page, 'vestiaire')
  await expect(page.getByTestId('offer-card')).toContainText('Sundress')
  await selectAll(page)
  await percentageInput(page).fill('15')
  await sendButton(page).click()
  // An open page does not show offers made later, so the reload belongs inside the block that
  // `toPass` repeats. Exactly two lines must match, one for each like.
  await expect(async () => {
    await listingPage.reload()
    expect(await listingPage.getByText(/^Offered to (ann|bo) for \$33\.00$/).count()).toBe(2)
  }).toPass()
})
