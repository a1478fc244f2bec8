/*
 * Drives the item form through its ways out and checks that unsaved edits are kept, saved or
 * dropped as the seller chooses. The tests edit an item, leave by the app's own way back, by the
 * browser's history or by a reload, and look for the question "Save your changes?". Faults set
 * through `backend.controls` make uploads and saves fail, so the question is also tried while
 * something is going wrong. Steps build on one another: later ones open the item that earlier ones
 * saved, so their order matters.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import {
  findAndOpenItem,
  goBack,
  itemPath,
  leaveWithoutSaving,
  openForm,
  openItem,
  openNewItem,
  saveButton,
} from './support/editor'
import { done, fieldRow, fillField } from './support/fields'
import { cards } from './support/inventory'
import { press, sheet } from './support/listing'
import { addPhotos, choosePhotos, demoPhoto, openPhotos } from './support/photos'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

const UPLOAD = '/api/media/upload'
const LEFT_OUT = '1 photo could not be uploaded and will be left out.'

const question = (page: Page) => page.getByRole('heading', { name: 'Save your changes?' })
/**
 * Takes the browser's way back, which the app learns of only as a change in history.
 */
const browserBack = (page: Page) => page.evaluate(() => history.back())

test('a first item with suggestions is not lost on any way out', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openNewItem(page)
  await addPhotos(page, 'jacket')
  await press(page, 'AI Suggestions')
  await page.getByRole('checkbox', { name: 'Photo 1' }).click()
  await press(page, "Skip, I don't have a label")
  await expect(fieldRow(page, 'Title').getByTestId('ai-suggestion-icon')).toBeVisible()

  await fieldRow(page, 'Primary Color').click()
  await page.getByRole('textbox').fill('gre')
  // The half-typed "gre" gives way to the shuffled colour. The step back in history then closes
  // the field, and "Blue" is looked for again after the save at the end.
  await press(page, 'Shuffle Button')
  await expect(page.getByRole('textbox')).toHaveValue('Blue')
  await browserBack(page)
  await fieldRow(page, 'Tags').click()
  await page.getByRole('textbox').fill('denim')
  // The delay holds each press for 60 ms, so the second click may come when the first has already
  // closed the field. The tag has to survive that.
  await page.getByRole('button', { name: 'Done', exact: true }).dblclick({ delay: 60 })
  await expect(fieldRow(page, 'Tags')).toContainText('denim')

  await browserBack(page)
  await expect(question(page)).toBeVisible()
  await expectAccessible(page)
  await press(page, 'Keep Editing')
  await expect(saveButton(page)).toBeEnabled()

  // The wait starts before the reload, or the dialog could open and go unnoticed.
  const closing = page.waitForEvent('dialog')
  // The timer lets `evaluate` return before the page starts to unload; a direct call could leave
  // it waiting on the dialog that is dismissed below.
  await page.evaluate(() => void setTimeout(() => location.reload()))
  // Dismissing the browser's dialog cancels the reload, so the unsaved edits are still there for
  // the next steps.
  await (await closing).dismiss()

  await fillField(page, 'Title', 'My jacket')
  // Set only after the jacket photo was added, so the jeans photo is the one that fails and the
  // notice counts one.
  await backend.controls.addFault(seller, { path: UPLOAD, effect: 'fail', status: 400 })
  await addPhotos(page, 'jeans')
  await press(page, 'Marketplaces')
  await goBack(page)
  await expect(sheet(page)).toContainText(LEFT_OUT)
  await press(page, 'Save and Leave')
  await openItem(page, 'My jacket')
  await openForm(page, 'general')
  await expect(fieldRow(page, 'Tags')).toContainText('denim')
  await expect(fieldRow(page, 'Primary Color')).toContainText('Blue')
})

test('a failed save stays on the form, and a template asks as an item does', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await openNewItem(page)
  await fillField(page, 'Title', 'Wool coat')

  await page.getByTestId('more-actions-button-tralixFrom').click()
  await press(page, 'Create New Template')
  await fillField(page, 'Template Name', 'Coats')
  await goBack(page)
  await expect(sheet(page)).toContainText('This template has changes')
  // Going back while the question is open closes just the question. The form stays, so the next
  // `goBack` has to ask again.
  await browserBack(page)
  await expect(question(page)).toBeHidden()
  await goBack(page)
  await press(page, 'Save and Leave')
  await expect(page.getByTestId('template-form-screen')).toBeHidden()

  // With `times: 1` the first save fails and shows the alert, and the second goes through. The
  // single card at the end shows that the two attempts made one item.
  await backend.controls.addFault(seller, { function: 'items', effect: 'fail', status: 500, times: 1 })
  await goBack(page)
  await press(page, 'Save and Leave')
  await expect(sheet(page).getByRole('alert')).toBeVisible()
  await press(page, 'Save and Leave')
  await expect(cards(page, 'Wool coat')).toHaveCount(1)

  await openItem(page, 'Wool coat')
  await openForm(page, 'general')
  await fillField(page, 'Title', 'Silk coat')
  await goBack(page)
  await leaveWithoutSaving(page)
  // Finding the item under its old title proves that "Silk coat" was dropped.
  await openItem(page, 'Wool coat')
  await browserBack(page)
  await page.getByRole('tab', { name: 'Settings' }).click()
  await press(page, 'Template Manager')
  await expect(page.getByTestId('template-card')).toContainText('Coats')
})

test('the copies that the forms of an old item fill in are no edit, and a photo on its way is', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  await backend.controls.updateDocument(seller, itemPath(seller, 'demo_jeans'), {
    'generalDetails.tags': 'denim, blue',
  })
  await page.goto('/')
  await findAndOpenItem(page, { sku: 'JNS-00', title: 'Straight Leg Jeans, Dark Rinse, 32x32' })
  await openForm(page, 'general')
  await expect(page.getByTestId('denim-option')).toBeVisible()
  await goBack(page)
  await openForm(page, 'ebay')
  await expect(fieldRow(page, 'Size')).toContainText('32')
  await goBack(page)
  // This second step back leaves the item. If the forms had counted their filled-in values as
  // edits, the question would stand in the way of the inventory.
  await goBack(page)
  await expect(page.getByRole('tab', { name: 'Inventory', selected: true })).toBeVisible()

  const upload = Promise.withResolvers<void>()
  // Holds the upload open until `upload.resolve()`. The question must come up while the photo is
  // still on its way, and the failure must then appear in the sheet that is already open.
  await page.route(`**${UPLOAD}`, (route) => upload.promise.then(() => route.continue()))
  await backend.controls.addFault(seller, { path: UPLOAD, effect: 'fail', status: 400 })
  await openItem(page, 'Straight Leg Jeans, Dark Rinse, 32x32')
  await openForm(page, 'ebay')
  await openPhotos(page)
  await choosePhotos(page, demoPhoto('jeans'))
  await done(page)
  await goBack(page)
  await goBack(page)
  await expect(question(page)).toBeVisible()
  upload.resolve()
  await expect(sheet(page)).toContainText(LEFT_OUT)
  await press(page, 'Keep Editing')
  // The upload has failed by now, yet leaving must still ask.
  await goBack(page)
  await expect(question(page)).toBeVisible()
})
