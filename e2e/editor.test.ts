/*
 * These tests cover the item editor from creation to deletion, and above all which value wins when
 * the general form, the marketplace copies and other devices disagree. Most start with openShop,
 * which puts a demo inventory and an eBay account in place, then edit through the page while
 * changing the same documents from behind it. The outcome is read from storage, since a row on the
 * page can show a value that was never saved. Faults, a lost connection and a restarted back end
 * test that typed text outlives them. Order matters throughout: tests often wait for a remote
 * change to show before they type or save.
 */
import type { Page } from '@playwright/test'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { DEMO_INVENTORY } from '../backend/demo/demoInventory'
import type { FlagSwitches } from '../backend/services/SellerFlags'
import { expectAccessible } from './support/accessibility'
import { pickCategory } from './support/categories'
import {
  findAndOpenItem,
  goBack,
  itemPath,
  itemTitle,
  openForm,
  openItem,
  openNewItem,
  saveButton,
  saveItem,
  storedItem,
} from './support/editor'
import { chooseOption, done, fieldRow, fillField, nextField, option } from './support/fields'
import { signInNewSeller, trackedEvents } from './support/seller'
import { type Backend, expect, test } from './support/test'

const JACKET = 'Denim Trucker Jacket, Medium Wash'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Returns the promise of the assertion, so callers have to await it.
 */
const expectInventory = (page: Page) =>
  expect(page.getByRole('tab', { name: 'Inventory', selected: true })).toBeVisible()

/** A seller with the demo inventory and an eBay account, in front of the inventory. */
async function openShop(page: Page, backend: Backend, flags?: FlagSwitches) {
  // The inventory and the account are in place before the page first loads. The jacket is reached
  // through demo_jacket in storage and through its title on the page.
  const seller = await signInNewSeller(page, backend, { flags })
  await backend.controls.addDemoInventory(seller)
  await backend.controls.connectMarketplace(seller, 'ebay', { username: 'robin', country: 'US' })
  await page.goto('/')
  return {
    seller,
    // Reads the stored item afresh at each call; a result taken before a save does not follow it.
    jacket: () => storedItem(backend, seller, 'demo_jacket'),
    /** Changes the jacket as another device would. */
    change: (fields: Record<string, unknown>) =>
      backend.controls.updateDocument(seller, itemPath(seller, 'demo_jacket'), fields),
  }
}

/**
 * Starts from the inventory and takes the page as an argument, so the same steps serve a second
 * tab.
 */
async function editJacket(page: Page) {
  await openItem(page, JACKET)
  await openForm(page, 'general')
}

test('a seller describes an item once, and every marketplace gets its copy', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openNewItem(page)
  await expect(saveButton(page)).toBeDisabled()
  // Sizes depend on the category, so the row asks for one. That is why the category is picked
  // before the size further down.
  await fieldRow(page, 'Size').click()
  await expect(fieldRow(page, 'Size')).toContainText('Category selection is required')
  await expectAccessible(page)

  await fieldRow(page, 'Title').click()
  await page.getByRole('textbox').pressSequentially('Wool coat')
  await nextField(page, 'Description')
  await page.getByRole('textbox', { name: 'Description' }).fill('Worn for one winter.')
  await done(page)
  await chooseOption(page, 'Condition', 'Pre-Owned - Good')
  await chooseOption(page, 'Primary Color', 'Black')
  // The colour already chosen as primary is left out of the secondary choices, while others
  // remain.
  await fieldRow(page, 'Secondary Color').click()
  await expect(option(page, 'Blue')).toBeVisible()
  await expect(option(page, 'Black')).toBeHidden()
  await done(page)
  // The dash is dropped and the rest is cut to eight characters: 97205-1234 becomes 972051234 and
  // is stored as 97205123.
  await fillField(page, 'Zip Code', '97205-1234')
  await fillField(page, 'Quantity', '5')
  await pickCategory(page, 'Men > Jackets & Coats > Denim Jackets')
  await chooseOption(page, 'Size', 'M')
  await fillField(page, 'Listing Price', '12.5')
  // The heading keeps its placeholder while the title is only typed, and changes once the item has
  // been created.
  await expect(itemTitle(page)).toHaveText('New Item')
  await saveButton(page).click()

  await expect(page.getByTestId('marketplace-overview')).toBeVisible()
  await expect(itemTitle(page)).toHaveText('Wool coat')
  // The array must match in length too, so exactly one item was made. The copies differ by
  // marketplace: the price of 12.5 becomes 13 on Poshmark and stays 12.5 on Mercari, and the
  // quantity of 5 holds for eBay but becomes 1 on Mercari.
  expect(await backend.controls.listDocuments(seller, `users/${seller.uid}/items`)).toMatchObject([
    {
      data: {
        generalDetails: { title: 'Wool coat', zipCode: '97205123', size: { option: { label: 'M' } } },
        listings: {
          ebay: { overrides: { title: 'Wool coat', quantity: '5', categoryV2: { isLeaf: true } } },
          poshmark: { overrides: { description: 'Worn for one winter.', price: '13' } },
          mercari: { overrides: { price: '12.5', quantity: '1', condition: expect.anything() } },
        },
      },
    },
  ])

  // Opening the form of the item just created must not produce an edit. The first step back leaves
  // the form, the second the item.
  await openForm(page, 'general')
  await expect(saveButton(page)).toBeDisabled()
  await goBack(page)
  await goBack(page)
  await expectInventory(page)

  // A second new item must start empty, without the title of the first. The event is expected
  // twice, once for each opening.
  await openNewItem(page)
  await expect(page.getByRole('tab')).toHaveCount(0)
  await expect(fieldRow(page, 'Title')).not.toContainText('Wool coat')
  await expect.poll(() => trackedEvents(backend, seller, 'Create New Button Clicked')).toHaveLength(2)
  await goBack(page)
  await expectInventory(page)
})

test('without item actions the general form comes first, here for a UK seller', async ({ page, backend }) => {
  // With the flag off, creating or opening an item leads straight to its general form, so no
  // openForm is needed here.
  await signInNewSeller(page, backend, { countryCode: 'UK', flags: { MOB_ITEM_ACTIONS: false } })
  await page.goto('/')
  await openNewItem(page)
  await fillField(page, 'Title', 'Tweed cap')
  await fillField(page, 'Listing Price', '9')
  await expect(fieldRow(page, 'Listing Price')).toContainText('£9.00')
  await expect(page.getByText('Post Code')).toBeVisible()
  await saveButton(page).click()

  await expect(page.getByText('Tralix Item ID')).toBeVisible()
  // A visit to the marketplaces and back must return to the same form, ready for more edits.
  await button(page, 'Marketplaces').click()
  await goBack(page)
  await fillField(page, 'Title', 'Tweed flat cap')
  await expect(itemTitle(page)).toHaveText('Tweed flat cap')
  await saveItem(page)
  await goBack(page)

  await openItem(page, 'Tweed flat cap')
  await expect(page.getByTestId('item-form')).toBeVisible()
  await goBack(page)
  await expectInventory(page)
})

test('a first item leads back to the welcome, and once saved to the inventory', async ({ page, backend }) => {
  await signInNewSeller(page, backend, { firstRun: true })
  await page.goto('/')
  await button(page, 'Continue').click()
  await button(page, 'Create New Item').click()
  await expect(itemTitle(page)).toHaveText('New Item')
  // Nothing has been saved, so going back must bring up the welcome again; the next press on
  // Create New Item relies on that.
  await goBack(page)

  await button(page, 'Create New Item').click()
  await fillField(page, 'Title', 'Wool coat')
  await saveButton(page).click()
  await openForm(page, 'general')
  await goBack(page)
  await expectInventory(page)

  // The reload drops what the page held in memory, so the inventory must come up on the strength
  // of what was stored.
  await page.reload()
  await expectInventory(page)
})

test('every demo item opens, and looking at it writes nothing', async ({ page, backend }) => {
  const { seller } = await openShop(page, backend)
  const documents = () => backend.controls.listDocuments(seller, `users/${seller.uid}/items`)
  // Taken before the first item is opened, and compared in full after the last. A write made by
  // merely viewing a form would show as a difference.
  const before = await documents()

  for (const { title, sku } of Object.values(DEMO_INVENTORY)) {
    await findAndOpenItem(page, { sku, title })
    await openForm(page, 'general')
    await expect(fieldRow(page, 'SKU')).toContainText(sku)
    await goBack(page)
    await openForm(page, 'ebay')
    await expect(fieldRow(page, 'Title')).toContainText(title)
    // The form brings the values of the oldest item up to date.
    if (sku !== 'JNS-0008') await expect(saveButton(page).and(page.locator(':enabled'))).toHaveCount(0)
    await goBack(page)
    await goBack(page)
  }

  expect(await documents()).toEqual(before)
})

test("a marketplace's own value stays, and a failed look-up empties nothing", async ({ page, backend }) => {
  const { seller, jacket } = await openShop(page, backend)
  // Kept from before the edits, as the yardstick for a Poshmark category that must not change.
  const { listings } = await jacket()
  await openItem(page, JACKET)
  await openForm(page, 'ebay')
  await expect(page.getByTestId('ebay-badge')).toHaveText('Listed')
  await expect(page.getByTestId('eBay Account-value')).toHaveText('robin')
  await expectAccessible(page)
  // The eBay title is left unsaved when the form is closed. The save from the general form has to
  // include it, and the general title must not replace it.
  await fillField(page, 'Title', 'Jacket for eBay')
  await goBack(page)

  // The mapper fails before a category is picked, so none can be found for Poshmark. The old one
  // must stay instead of being emptied, while the title still goes through.
  await backend.controls.addFault(seller, { path: '/api/category/mapper', effect: 'fail', status: 500 })
  await openForm(page, 'general')
  await fillField(page, 'Title', 'Blue jacket')
  await pickCategory(page, 'Men > Shoes > Boots')
  await saveItem(page)
  expect((await jacket()).listings).toMatchObject({
    ebay: { overrides: { title: 'Jacket for eBay' } },
    poshmark: { overrides: { title: 'Blue jacket', categoryV2: listings.poshmark.overrides.categoryV2 } },
  })

  // The SKU is changed only to have something to save. With the mapper working again, this save
  // must also catch up on the category that failed before, although the category is not touched
  // again.
  await backend.controls.clearFaults(seller)
  await fillField(page, 'SKU', 'BOOT-1')
  await saveItem(page)
  expect((await jacket()).listings.poshmark.overrides.categoryV2?.displayName).toMatch(/Boots/)
  // The match includes the length, so opening the general form must not have counted as a
  // marketplace view.
  await expect
    .poll(() => trackedEvents(backend, seller, 'Marketplace Form Viewed'))
    .toMatchObject([{ marketplace_id: 'ebay', item_id: 'demo_jacket' }])
})

test('edits outlast a second tab and a listing that ends, and only they are saved', async ({
  page,
  backend,
}) => {
  const { jacket, change } = await openShop(page, backend)
  await editJacket(page)
  // The field is left open halfway through the word, and stays so while the changes from elsewhere
  // arrive.
  await fieldRow(page, 'Title').click()
  await page.getByRole('textbox').fill('Blue ja')

  // A page of the same browser context shares the session, so the second tab needs no sign-in.
  const secondTab = await page.context().newPage()
  await secondTab.goto('/')
  await editJacket(secondTab)
  await fillField(secondTab, 'Description', 'From the second tab')
  await saveItem(secondTab)
  await secondTab.close()
  await change({ 'listings.ebay.status': { delisted: true }, 'generalDetails.notes': 'Shelf B' })
  // Waiting for the note proves that the page has received the remote changes before typing goes
  // on.
  await expect(page.getByTestId('generalDetails.notes-value')).toHaveText('Shelf B')

  // Typed without clicking the field again: focus, cursor and text must have survived the update
  // for Blue ja to become Blue jacket.
  await page.keyboard.type('cket')
  await done(page)
  await expect(fieldRow(page, 'Description')).toContainText('From the second tab')

  // While the page hears nothing, so that saving more than the edits would undo it.
  await page.context().setOffline(true)
  // The page still holds the old cost when Save is pressed. A save of the whole item would put
  // that back over 15; a save of the edits alone leaves it.
  await change({ 'generalDetails.cost': '15' })
  await saveButton(page).click()
  await page.context().setOffline(false)

  // Polled because the save can reach the back end only after the connection returns. Both edited
  // fields must also arrive in the eBay copy, although that listing has ended.
  await expect.poll(jacket).toMatchObject({
    generalDetails: { title: 'Blue jacket', description: 'From the second tab', cost: '15' },
    listings: {
      ebay: {
        status: { delisted: true },
        overrides: { title: 'Blue jacket', description: 'From the second tab' },
      },
    },
  })
})

test('a copy that was filled on opening is no edit, and gives way to a later value', async ({
  page,
  backend,
}) => {
  const { jacket, change } = await openShop(page, backend)
  // Both copies are emptied, but only the eBay form is opened. That form fills its title from the
  // general one, and the disabled Save shows that this does not count as an edit.
  await change({ 'listings.ebay.overrides.title': '', 'listings.etsy.overrides.title': '' })
  await openItem(page, JACKET)
  await openForm(page, 'ebay')
  await expect(fieldRow(page, 'Title')).toContainText(JACKET)
  await expect(saveButton(page)).toBeDisabled()

  // The filled title was never typed by the seller, so the stored value from elsewhere must
  // replace it.
  await change({ 'listings.ebay.overrides.title': 'From another device' })
  await expect(fieldRow(page, 'Title')).toContainText('From another device')
  await fillField(page, 'SKU', 'JKT-2')
  await saveItem(page)
  // The save was for a SKU, yet the empty Etsy title is filled from the general one. The eBay
  // title, which has its own value by now, is kept.
  expect((await jacket()).listings).toMatchObject({
    ebay: { overrides: { title: 'From another device' } },
    etsy: { overrides: { title: JACKET } },
  })
})

test('edits outlast a refused save and a back end that restarts', async ({ page, backend }) => {
  const { seller, jacket, change } = await openShop(page, backend)
  await editJacket(page)
  await fillField(page, 'Title', 'Blue jacket')
  // The fault comes after the typing, so the refusal strikes a form with an edit in it.
  await backend.controls.addFault(seller, { effect: 'refuseWrites' })
  await saveButton(page).click()
  await expect(page.getByTestId('save-failure').filter({ visible: true })).toBeVisible()
  await expectAccessible(page)

  // The refusal is lifted before the restart, so what follows tests the reconnection alone. The
  // note is changed once the back end runs again, and its arrival shows that the page is
  // listening; the unsaved title must still be there.
  await backend.controls.clearFaults(seller)
  await backend.process.stop()
  await backend.process.start()
  await change({
    'generalDetails.notes': 'Shelf B',
  })
  await expect(fieldRow(page, 'Tralix Internal Notes')).toContainText('Shelf B')
  await expect(fieldRow(page, 'Title')).toContainText('Blue jacket')

  await saveItem(page)
  expect((await jacket()).generalDetails.title).toBe('Blue jacket')
})

test('a sold listing keeps its quantity of zero, and a sold-out item on sale is pointed out', async ({
  page,
  backend,
}) => {
  const { jacket, change } = await openShop(page, backend)
  // The eBay listing is sold with none left, while the item is still on sale elsewhere. Setting
  // the general quantity to 2 must reach Poshmark but not put a sold listing back in stock.
  await change({
    'listings.ebay.status': { sold: true },
    'listings.ebay.overrides.quantity': '0',
    'listings.ebay.sales': [{ id: 'sale', marketplace: 'ebay', quantity: 1, price_sold: 60 }],
  })
  await editJacket(page)
  await fillField(page, 'Quantity', '2')
  await saveItem(page)
  expect((await jacket()).listings).toMatchObject({
    ebay: { overrides: { quantity: '0' } },
    poshmark: { overrides: { quantity: '2' } },
  })

  await change({ 'generalDetails.quantity': '0' })
  // The phrase runs on without a gap from Mercari to Poshmark to the next word, so eBay, already
  // sold, must not be named in it.
  await expect(page.getByRole('alert')).toContainText('still listed on Mercari and Poshmark but')
})

test("the catalogue hears of a seller's own choice of category", async ({ page, backend }) => {
  const { seller } = await openShop(page, backend)
  const events = () => backend.controls.requests(seller, '/api/category/event')
  await openItem(page, JACKET)
  await openForm(page, 'ebay')
  await fieldRow(page, 'Category').click()
  await page.getByRole('textbox').fill('Boots')
  // Searching is not choosing: typing in the search box must send no event. Only the press on a
  // result may, and just one.
  expect(await events()).toEqual([])

  // More than one category name can end in Boots, so the first is taken.
  await page
    .getByRole('radio', { name: /Boots$/ })
    .first()
    .click()
  await expect.poll(events).toHaveLength(1)
})

test('a creation cannot be left during its look-ups, and a failed one keeps what was typed', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  // Two faults work together: the first creation fails, once, and the category look-up hangs. The
  // hang keeps the creation in progress long enough to try leaving it.
  await backend.controls.addFault(seller, { function: 'items', effect: 'fail', status: 500, times: 1 })
  await backend.controls.addFault(seller, { path: '/api/category/mapper', effect: 'hang' })
  await page.goto('/')
  await openNewItem(page)
  await fillField(page, 'Title', 'Wool coat')
  await pickCategory(page, 'Men > Jackets & Coats > Denim Jackets')
  await saveButton(page).click()
  // Goes back through the browser's history, past the page's own buttons. The status must still
  // read creating.
  await page.evaluate(() => history.back())
  await expect(page.getByRole('status')).toHaveText('creating')
  // The look-up is still hanging at this point, so the creation must get past it to reach the
  // failure that is reported.
  await expect(page.getByTestId('save-failure')).toBeVisible()

  await backend.controls.clearFaults(seller)
  // Nothing is typed again before the second attempt, so the title can come only from the form
  // that failed.
  await saveButton(page).click()
  await expect(itemTitle(page)).toHaveText('Wool coat')
})

test('an edit of an item of the oldest version is there when it is opened again', async ({
  page,
  backend,
}) => {
  // Without item actions the item opens on its form, where the edits start at once.
  await openShop(page, backend, { MOB_ITEM_ACTIONS: false })
  await findAndOpenItem(page, { sku: 'JNS-0008', title: 'Straight Leg Jeans, Dark Rinse, 32x32' })
  await fillField(page, 'Listing Price', '29')
  await chooseOption(page, 'Condition', 'Pre-Owned - Fair')
  await saveItem(page)
  await goBack(page)

  // The values must come back when the item is opened anew, and Save must be disabled: what the
  // form shows then agrees with what was stored.
  await openItem(page, 'Straight Leg Jeans, Dark Rinse, 32x32')
  await expect(fieldRow(page, 'Listing Price')).toContainText('$29.00')
  await expect(fieldRow(page, 'Condition')).toContainText('Pre-Owned - Fair')
  await expect(saveButton(page)).toBeDisabled()
})

test('an item that is deleted elsewhere says so, before or after it is opened', async ({ page, backend }) => {
  const { seller } = await openShop(page, backend)
  // A locator looks at the page each time it is used, so this one serves both halves. Its text
  // comes from the app's own messages and follows their wording.
  const notFound = page.getByRole('alert').filter({ hasText: errorMessagesDict.errors.itemNotFound })
  // The row has to be on screen before the item is deleted, because the test presses it
  // afterwards.
  await expect(page.getByText(JACKET)).toBeVisible()
  await backend.controls.deleteDocument(seller, itemPath(seller, 'demo_jacket'))
  await page.getByText(JACKET).click()
  // The first answer to opening the deleted item offers another try; the message that it is gone
  // is expected after that.
  await button(page, 'Try Again').click()
  await expect(notFound).toBeVisible()
  await goBack(page)

  // Here the deletion happens while the item is open, and the message must appear without a press.
  await openItem(page, 'Saddle Brown Leather Satchel')
  await backend.controls.deleteDocument(seller, itemPath(seller, 'demo_bag'))
  await expect(notFound).toBeVisible()
})
