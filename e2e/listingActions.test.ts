/*
 * Exercises listing, delisting, relisting and copying of demo items, mostly by checking three
 * places against each other: the app's page, the stored item and the listings at the imitated
 * marketplaces. `openShop` supplies the seller, `open` for an item and `at` for a marketplace.
 * Failures come from two sides: `addFault` disturbs the app's backend, while `refuse` makes a
 * marketplace say no. A fault without `times` lasts until `clearFaults`, so tests use it to hold
 * an action open, change something meanwhile and then let it go on. The later tests deal with
 * attempts whose outcome is unknown or that belong to another tab.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { pickCategory } from './support/categories'
import { logInAtSite } from './support/connect'
import { expectTold, liveTitles, openDemoItem, openShop } from './support/demoShop'
import { goBack, itemPath, openForm, saveButton, saveItem, storedItem } from './support/editor'
import { chooseOption, fieldRow, fillField } from './support/fields'
import {
  chooseEntry,
  expectStatuses,
  listFromForm,
  press,
  pressTwice,
  quickAction,
  sheet,
} from './support/listing'
import { expect, test } from './support/test'

test('a demo draft is listed on all four marketplaces without typing', async ({ page, backend }) => {
  const { at, open } = await openShop(page, backend, { loggedInAt: ['poshmark', 'mercari'] })
  await open('dress')

  for (const site of ['ebay', 'etsy', 'poshmark', 'mercari'] as const) {
    await quickAction(page, site, 'List Item')
    await expectStatuses(page, { [site]: 'Listed' })
    // The sheet has to be gone before the next marketplace's action is pressed.
    await expect(sheet(page)).toBeHidden()
    // The status is the app's own view; this asks the marketplace, and also catches an item put up
    // twice.
    expect(await liveTitles(at(site), 'Sundress')).toHaveLength(1)
  }
})

test('whatever keeps an item from being listed is said, and the edits stay', async ({ page, backend }) => {
  const { seller, at, open } = await openShop(page, backend)
  await open('dress')
  await openForm(page, 'ebay')
  await fillField(page, 'Title', 'Sundress, new')

  // Without `times` the refusal holds for every write until it is cleared, so a repeated try would
  // fail as well.
  await backend.controls.addFault(seller, { effect: 'refuseWrites' })
  await press(page, 'List')
  await expectTold(page, 'insufficient permissions')
  // Saving is still possible, which shows that the edited title is neither lost nor taken for
  // stored.
  await expect(saveButton(page)).toBeEnabled()
  await backend.controls.clearFaults(seller)

  await at('ebay').refuse({ kind: 'validationError', detail: 'The title is misleading.', times: 1 })
  await press(page, 'List')
  await expectTold(page, 'eBay: The title is misleading.')
  await expect(page.getByText('eBay: The title is misleading.')).toBeInViewport()
  await expectAccessible(page)

  // The time-out comes from the app's own backend, yet the seller is told which marketplace gave
  // no answer.
  await backend.controls.addFault(seller, { path: '/api/item/*/list', effect: 'fail', status: 504, times: 1 })
  await press(page, 'List')
  await expectTold(page, 'eBay did not answer')

  await fillField(page, 'PayPal Email', '')
  await press(page, 'List')
  await expectTold(page, 'PayPal Email is a required field')
  await fillField(page, 'PayPal Email', 'robin@example.com')

  await listFromForm(page)
  await expect(page.getByText('The title is misleading.')).toBeHidden()
  // One listing with the edited title: none of the four failed attempts left another behind.
  expect(await liveTitles(at('ebay'), 'Sundress')).toEqual(['Sundress, new'])
})

test('nothing is listed with a size or category that a failed look-up left behind', async ({
  page,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['mercari'] })
  await open('dress')
  await openForm(page, 'general')
  // A size chosen on the general form has to be translated for each marketplace, and this look-up
  // now fails for as long as the fault stands.
  await backend.controls.addFault(seller, { path: '/api/rest/v1/size/mapper', effect: 'fail', status: 500 })
  await chooseOption(page, 'Size', 'XL')
  await goBack(page)
  await quickAction(page, 'ebay', 'List Item')
  // The eBay form still has the old size, so listing must stop here instead of offering the wrong
  // one.
  await expectTold(page, 'change of size has not reached the eBay form')
  await backend.controls.clearFaults(seller)

  // Starts the app anew with the look-up working. No save was pressed, yet the new size must have
  // been kept and must now reach both forms.
  await page.goto('/')
  await open('dress')
  for (const site of ['mercari', 'ebay'] as const) {
    await openForm(page, site)
    await expect(fieldRow(page, 'Size')).toContainText('XL')
    await goBack(page)
  }

  await backend.controls.addFault(seller, { path: '/api/category/mapper', effect: 'fail', status: 500 })
  await openForm(page, 'general')
  await pickCategory(page, 'Men > Shoes > Boots')
  // The category is saved while its look-up fails, so the gap has to be remembered across the
  // fresh start that follows.
  await saveItem(page)
  await page.goto('/')
  await open('dress')
  await quickAction(page, 'ebay', 'List Item')
  await expectTold(page, 'change of category has not reached the eBay form')
  expect(await liveTitles(at('ebay'), 'Sundress')).toEqual([])

  await backend.controls.clearFaults(seller)
  await page.goto('/')
  await open('dress')
  await openForm(page, 'ebay')
  // Once the look-up works, opening the form makes up for the translation that was missed.
  await expect(fieldRow(page, 'Category')).toContainText('Boots')
})

test('a listing that sells while its menu is open is not put up again', async ({ page, backend }) => {
  const { seller, open } = await openShop(page, backend)
  await open('jacket')
  // Its second tap must not close the menu.
  await page.getByRole('button', { name: 'More actions for eBay' }).dblclick()
  // Written straight to the store, so the page learns of the sale as it would of any change made
  // elsewhere.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_jacket'), {
    'listings.ebay.status': { sold: true },
  })
  // Waiting for "Sold" makes sure that the entry chosen next belongs to a menu that is out of
  // date.
  await expectStatuses(page, { ebay: 'Sold' })
  await chooseEntry(page, 'Delist & Relist Item')

  await expectTold(page, 'This listing has changed in the meantime')
  await expectStatuses(page, { ebay: 'Sold' })
})

test('a copy has the edits that were not yet saved', async ({ page, backend }) => {
  const { at, open } = await openShop(page, backend, { loggedInAt: ['mercari'] })
  await open('dress')
  await openForm(page, 'general')
  await fillField(page, 'Title', 'Sundress, new')
  await chooseOption(page, 'Size', 'XL')
  await goBack(page)
  await quickAction(page, 'general', 'Copy Item')
  await press(page, 'Confirm')
  await press(page, 'Back to Inventory')
  await page.getByRole('searchbox').fill('Sundress')
  // The original and its copy both show the edited title, although no save was pressed.
  await expect(page.getByText('Sundress, new')).toHaveCount(2)

  await page.getByText('Sundress, new').first().click()
  await quickAction(page, 'mercari', 'List Item')
  await expectStatuses(page, { mercari: 'Listed' })
  // The size was chosen on the general form, so finding it here shows that it also reached the
  // Mercari form.
  expect(await at('mercari').listings()).toContainEqual(
    expect.objectContaining({ title: 'Sundress, new', size: 'XL' }),
  )
})

test('the inventory follows an action that ends after the seller has left', async ({ page, backend }) => {
  const { seller, open } = await openShop(page, backend)
  // The request is held until the faults are cleared, which gives the test time to leave the item.
  await backend.controls.addFault(seller, { path: '/api/item/*/list', effect: 'hang' })
  await open('dress')
  await quickAction(page, 'ebay', 'List Item')
  await press(page, 'Inventory')
  await expect(page.getByRole('tab', { name: 'Active (0)' })).toBeVisible()

  await backend.controls.clearFaults(seller)
  // The page was not reloaded: the count has to follow the action that ended in the background.
  await expect(page.getByRole('tab', { name: 'Active (1)' })).toBeVisible()
})

test('a missing or expired session leads to the log-in and back to the form', async ({ page, backend }) => {
  const { seller, at, open } = await openShop(page, backend)
  const poshmark = at('poshmark')
  // Goes from the refused "List" through the log-in and back to the form. It does not list the
  // item, so the caller has to press "List" again. It serves both cases, a session that never
  // existed and one that has expired.
  async function connectWhenAsked() {
    await press(page, 'List')
    await expect(sheet(page)).toContainText('You need to be connected to Poshmark in order to list this item')
    await press(page, 'Connect Poshmark')
    await logInAtSite(page, poshmark.username)
    await expect(page.getByTestId('Connection Status')).toContainText('Active')
  }
  await open('dress')
  await openForm(page, 'poshmark')
  await fillField(page, 'Title', 'Sundress, new')
  await connectWhenAsked()
  // The stored title is still the old one, so logging in did not save the edit; it has to be
  // carried through the trip to the site and back.
  expect((await storedItem(backend, seller, 'demo_dress')).listings.poshmark.overrides.title).toContain(
    'Polka',
  )

  await poshmark.refuse({ kind: 'expiredSession' })
  await press(page, 'List')
  await expectTold(page, 'Your Poshmark connection has expired.')
  await expect(page.getByTestId('Connection Status')).toContainText('Expired')

  await connectWhenAsked()
  await expect(page.getByText('You are connected again')).toBeVisible()
  await listFromForm(page)
  // The title typed before the first log-in is the one that gets listed, after two log-ins.
  expect(await liveTitles(poshmark, 'Sundress')).toEqual(['Sundress, new'])
})

test('an invalid listing is not taken down to be relisted, but can be delisted', async ({
  page,
  backend,
}) => {
  const { at, open } = await openShop(page, backend, { loggedInAt: ['poshmark'] })
  await open('jacket')
  await openForm(page, 'poshmark')
  await fillField(page, 'Original Price', '')
  await goBack(page)

  // The form has to be checked before anything is taken down. Otherwise the item would be off sale
  // and could not be put up again.
  await quickAction(page, 'poshmark', 'Delist & Relist Item')
  await expectTold(page, 'Original Price is a required field')
  expect(await liveTitles(at('poshmark'), 'Jacket')).toHaveLength(1)

  // Taking an item down needs no valid form, so the empty price must not stand in the way.
  await quickAction(page, 'poshmark', 'Delist Item')
  await press(page, 'Yes, delist')
  await expectStatuses(page, { poshmark: 'Delisted' })
  expect(await liveTitles(at('poshmark'), 'Jacket')).toEqual([])

  await openForm(page, 'poshmark')
  await fillField(page, 'Original Price', '90')
  await goBack(page)
  // Just the delisting half is refused. Relisting must then not go ahead, as the item would be on
  // sale twice.
  await at('ebay').refuse({ kind: 'rateLimit', request: '/delist', times: 1 })
  await quickAction(page, 'ebay', 'Delist & Relist Item')
  await expectTold(page, 'too many requests')
  await expectStatuses(page, { ebay: 'Listed' })

  // The fields of the form that was seen last must not be asked of another marketplace.
  await openForm(page, 'ebay')
  // Waits until the form is really shown, so that it counts as the one seen last.
  await expect(fieldRow(page, 'Condition')).toBeVisible()
  await goBack(page)
  await quickAction(page, 'poshmark', 'Relist Item')
  await expectStatuses(page, { poshmark: 'Listed' })
})

test('an item that sells while it is taken down is not put up again', async ({ page, backend }) => {
  const { seller, at, open } = await openShop(page, backend)
  await backend.controls.addFault(seller, { path: '/api/item/*/delist', effect: 'hang' })
  await open('jacket')
  await quickAction(page, 'ebay', 'Delist & Relist Item')
  // The sale may come only after the delisting has started; earlier, the action could be refused
  // before it began.
  await expect.poll(() => backend.controls.requests(seller, '/api/item/demo_jacket/delist')).toHaveLength(1)
  // A sale on Poshmark that uses up the stock, while eBay is still being asked to take the item
  // down.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_jacket'), {
    'generalDetails.quantity': '0',
    'listings.poshmark.status': { sold: true },
  })
  await expectStatuses(page, { poshmark: 'Sold' })

  await backend.controls.clearFaults(seller)
  // Between taking down and putting up, the action has to look at the item again and not rely on
  // what it knew at the start.
  await expectTold(page, 'is sold or out of stock')
  expect(await liveTitles(at('ebay'), 'Jacket')).toEqual([])
})

test('delisting everywhere names each listing that may still be on sale', async ({ page, backend }) => {
  const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['mercari'] })
  // Etsy is marked as listed without a listing ID, and Tradesy is a marketplace the app does not
  // support, so each fails for a reason of its own.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_sweater'), {
    'listings.etsy.status': { listed: true },
    'listings.tradesy.status': { listed: true },
  })
  await open('sweater')
  await expect(page.getByTestId('listed-on-not-supported-marketplaces-section')).toContainText('Tradesy')
  await expectAccessible(page)

  await quickAction(page, 'general', 'Delist Item')
  await expectTold(
    page,
    "Etsy: We don't have your listing ID",
    'Poshmark: Marketplace is not connected',
    'Depop: Marketplace is not connected',
    'Tradesy: Marketplace is not supported',
  )
  // The failures do not stop the rest: Mercari, the one site logged in to, is delisted, while
  // Poshmark stays as it was.
  await expectStatuses(page, { mercari: 'Delisted', poshmark: 'Listed' })
  expect(await liveTitles(at('mercari'), 'Sweater')).toEqual([])
})

test('a slow action cannot be started twice, and its failure finds the seller elsewhere', async ({
  page,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend)
  await backend.controls.addFault(seller, { path: '/api/item/*/list', effect: 'hang' })
  // The refusal takes effect once the held request is let go, when the seller is already back in
  // the inventory.
  await at('ebay').refuse({ kind: 'refusedPhoto' })
  await open('dress')
  await quickAction(page, 'ebay', 'List Item')
  await expect(sheet(page)).toContainText('You can close and continue listing')
  await expectAccessible(page)
  await press(page, 'Inventory')

  await open('dress')
  await openForm(page, 'ebay')
  // The item was closed and opened again, so the running action must be known outside the page
  // that started it.
  await expect(page.getByTestId('list-btn')).toBeDisabled()
  await goBack(page)
  await goBack(page)

  await backend.controls.clearFaults(seller)
  // The seller is no longer on the item, so the message has to name it.
  await expect(sheet(page)).toContainText('Green Polka Dot Sundress')
  await expectTold(page, 'eBay did not accept one of the photos.')
})

test('without item actions, a listing is corrected by hand from its form', async ({ page, backend }) => {
  // With the flag off, the menus per marketplace are missing, and the form's own "More actions"
  // takes their place.
  const { seller, open } = await openShop(page, backend, { flags: { MOB_ITEM_ACTIONS: false } })
  await backend.controls.addFault(seller, { path: '/api/granted_marketplaces', effect: 'fail', status: 500 })
  await open('jacket')
  await press(page, 'Marketplaces')
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(page.getByRole('button', { name: /^More actions/ })).toHaveCount(0)
  await backend.controls.clearFaults(seller)
  // The failed look-up can be repeated on the spot, without loading the page again.
  await press(page, 'Try Again')
  await expect(page.getByRole('alert')).toBeHidden()

  async function markAsNotListed() {
    await press(page, 'More actions')
    await chooseEntry(page, 'Mark as not Listed')
    await press(page, 'Yes, proceed')
  }
  await openForm(page, 'ebay')
  await expect(fieldRow(page, 'Title')).toContainText('Denim Trucker')
  // Correcting the status is itself a write, so its refusal has to be told and the listing left as
  // it was for the second try.
  await backend.controls.addFault(seller, { effect: 'refuseWrites' })
  await markAsNotListed()
  await expectTold(page, 'insufficient permissions')
  await backend.controls.clearFaults(seller)
  await fillField(page, 'Title', 'Trucker, worn')
  await markAsNotListed()
  await expect(page.getByTestId('list-btn')).toBeEnabled()
  // The title was not saved separately; marking the listing has to store the pending edit along
  // with the new status.
  expect((await storedItem(backend, seller, 'demo_jacket')).listings.ebay.overrides.title).toBe(
    'Trucker, worn',
  )

  await press(page, 'More actions')
  await chooseEntry(page, 'Mark as Listed')
  await page.getByRole('textbox').fill(`${backend.site('ebay')}/itm/123456789012`)
  await press(page, 'Mark as Listed')
  // The ID is taken from the pasted address: the digits after "/itm/".
  await expect(page.getByTestId('Listing ID-value')).toHaveText('123456789012')
  await expect(page.getByTestId('delist-btn')).toBeEnabled()
})

/** Keeps the request that publishes on Poshmark from leaving, until `release` is called. */
async function holdPublishing(page: Page) {
  // `reached` tells the test that the request has arrived, and `released` makes the request wait
  // for the test.
  const [reached, released] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  await page.route('**/relay', async (route) => {
    // Other requests use the same path, so the body decides which one is held. A request without a
    // body passes straight on.
    if (route.request().postDataBuffer()?.includes('/status/published')) {
      reached.resolve()
      await released.promise
    }
    await route.continue()
  })
  return { reached: reached.promise, release: released.resolve }
}

test('two tabs list once, and a third that opens the item leaves the attempt alone', async ({
  page,
  context,
  backend,
}) => {
  const { at, open } = await openShop(page, backend, { loggedInAt: ['poshmark'] })
  // A tab of the same context shares the sign-in, so it opens the same seller's item.
  async function openTab() {
    const tab = await context.newPage()
    await tab.goto('/')
    await openDemoItem(tab, 'dress')
    return tab
  }
  await open('dress')
  const second = await openTab()
  const pressed = Promise.withResolvers<void>()
  const mayClaim = Promise.withResolvers<void>()
  // Holds the second tab's writes to the store. It has pressed first, but its claim on the item
  // arrives only after the first tab's.
  await second.route('**/documents:commit*', async (route) => {
    pressed.resolve()
    await mayClaim.promise
    await route.continue()
  })
  await quickAction(second, 'poshmark', 'List Item')
  await pressed.promise

  await page.bringToFront()
  const publishing = await holdPublishing(page)
  await quickAction(page, 'poshmark', 'List Item')
  // By now the first tab has made its claim and is stopped just before publishing, so the second
  // tab's claim meets an attempt that is still running.
  await publishing.reached
  await second.bringToFront()
  mayClaim.resolve()
  await expectTold(second, 'This item is already being listed on Poshmark')

  const third = await openTab()
  await openForm(third, 'poshmark')
  // The third tab did not start the attempt, but must show it as running. Treating it as abandoned
  // would bring up the "did not answer" message that is ruled out below.
  await expect(third.getByText('This item is being listed...')).toBeVisible()
  publishing.release()
  await expect(third.getByTestId('delist-btn')).toBeEnabled()
  await expect(third.getByText('did not answer')).toBeHidden()
  expect(await liveTitles(at('poshmark'), 'Sundress')).toHaveLength(1)
})

test('the seller settles what another device left, and what a failing site left open', async ({
  page,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['poshmark'] })
  // Imitates a device that claimed the listing and then went away: no tab of this test knows the
  // attempt "elsewhere", so nothing here will end it.
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_dress'), {
    'listings.poshmark.status': { listing: true },
    'listings.poshmark.claim': { attemptID: 'elsewhere', status: 'listing', previousStatus: 'notListed' },
    'listings.poshmark.listingAttemptMessages': [null],
  })
  await open('dress')
  await openForm(page, 'poshmark')
  await expect(page.getByText('If this does not end')).toBeVisible()
  await press(page, 'More actions')
  await chooseEntry(page, 'Mark as not Listed')
  // A second press of the confirmation must not spoil the result: the item can be listed again
  // afterwards.
  await pressTwice(page, 'Yes, proceed')
  await expect(page.getByTestId('list-btn')).toBeEnabled()
  await goBack(page)

  const warning = 'Poshmark did not answer. The item may be listed there'
  // A server error on the publishing request leaves open whether the item went up, so the app has
  // to warn instead of reporting a plain failure.
  await at('poshmark').refuse({ kind: 'serverError', request: '/status/published', times: 1 })
  await quickAction(page, 'poshmark', 'List Item')
  await expectTold(page, warning)
  await quickAction(page, 'ebay', 'List Item')
  await expectStatuses(page, { ebay: 'Listed', poshmark: 'Not Listed' })
  // The status says "Not Listed", but delisting everywhere must still repeat the warning, because
  // the item may be on sale there.
  await quickAction(page, 'general', 'Delist Item')
  await expectTold(page, warning)

  // The marketplace's own list supplies the ID, as a seller would look it up there.
  const live = (await at('poshmark').listings()).find(({ title }) => title.includes('Sundress'))
  await quickAction(page, 'poshmark', 'Mark as Listed')
  await page.getByRole('textbox').fill(`${backend.site('poshmark')}/listing/${live?.id}`)
  await press(page, 'Mark as Listed')
  await expectStatuses(page, { poshmark: 'Listed' })
  // With the listing confirmed by hand, the open question is settled and the warning goes.
  await expect(page.getByText(warning)).toBeHidden()
})

test('an app that is closed before the marketplace answers says so when the item is opened again', async ({
  page,
  context,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend, { loggedInAt: ['poshmark'] })
  const published = Promise.withResolvers<unknown>()
  await page.route('**/relay', async (route) => {
    // `route.fetch` sends the request to the marketplace but hands the answer to the test, not to
    // the page. The item goes up there while the app keeps waiting.
    if (route.request().postDataBuffer()?.includes('/status/published'))
      published.resolve(await route.fetch())
    else await route.continue()
  })
  await open('dress')
  await quickAction(page, 'poshmark', 'List Item')
  await published.promise
  await page.close()
  // The attempt is stored before the answer comes; this is what lets the next start notice it.
  expect((await storedItem(backend, seller, 'demo_dress')).listings.poshmark.status).toEqual({
    listing: true,
  })

  const reopened = await context.newPage()
  await reopened.goto('/')
  await openDemoItem(reopened, 'dress')
  // Unlike the third tab in the test with two tabs, this page finds an attempt whose tab is gone,
  // so it ends the attempt and warns.
  await expect(reopened.getByRole('alert')).toHaveText(
    'Poshmark did not answer. The item may be listed there: please check before you list it again.',
  )
  await expectStatuses(reopened, { poshmark: 'Not Listed' })
  // The item is live although the app says "Not Listed", which is why the seller is asked to check
  // before listing again.
  expect(await liveTitles(at('poshmark'), 'Sundress')).toHaveLength(1)
})
