/*
 * Follows labels from the manager in the settings to the item form, the inventory cards and the
 * stored documents. Most checks compare what the page shows with what the backend controls report,
 * so a change has to arrive in both. Faults, a lost network and a second tab are set up by the
 * tests themselves, and the order matters: a fault has to be in place before the press that should
 * meet it. Tests that look at labels on cards start from `openShop`, which switches the compact
 * view off.
 */
import type { Page } from '@playwright/test'
import { range } from 'es-toolkit'
import { defaultMQLabel } from '#/item/labels/defaultMQLabel'
import { expectAccessible } from './support/accessibility'
import type { TestSeller } from './support/controls'
import { goBack, openForm, openItem, openNewItem, saveButton, saveItem, storedItem } from './support/editor'
import { done, fieldRow, fillField, option } from './support/fields'
import { cards, expectAfterRetries } from './support/inventory'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

const DRESS = 'Green Polka Dot Sundress'
const NO_NETWORK = "We couldn't send your request, please check your network connection."

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const rows = (page: Page) => page.getByTestId('label-item')
const nameInput = (page: Page) => page.getByTestId('name-input')
const chosenChips = (page: Page) => page.getByRole('button', { name: /^Remove / })
/**
 * The path of the seller's own label collection, used both to read the documents back and to write
 * them directly.
 */
const labelsOf = ({ uid }: TestSeller) => `users/${uid}/labels`

async function openManager(page: Page) {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await button(page, 'Label Manager').click()
}

async function chooseAction(page: Page, label: string, action: string) {
  await rows(page).filter({ hasText: label }).click()
  await button(page, action).click()
}

async function deleteLabel(page: Page, label: string) {
  await rows(page).filter({ hasText: label }).click()
  // Its second tap must not answer the question.
  await page.getByTestId('label-manager-delete-label-action').dblclick()
  await button(page, 'Yes, delete label').click()
}

async function openShop(page: Page, backend: Backend) {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  await page.goto('/')
  // Compact cards show no labels.
  await page.getByRole('button', { name: 'Filters' }).click()
  await page.getByRole('switch', { name: 'Compact view' }).click()
  // The cards are read after this reload, so the setting has to outlast it.
  await page.reload()
  return seller
}

test('labels are made, renamed and recoloured, and a second tab follows', async ({
  page,
  context,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const second = await context.newPage()
  // `page` comes last and so ends up in front, while the second tab stays open on the manager to
  // receive the changes.
  for (const tab of [second, page]) {
    await tab.bringToFront()
    await tab.goto('/')
    await openManager(tab)
    await expect(tab.getByText('TOTAL LABELS (0/500)')).toBeVisible()
  }
  await expect(page.getByText('Use labels to better categorize')).toBeVisible()
  await expectAccessible(page)

  await button(page, '+ Add New Label').click()
  await nameInput(page).fill('   ')
  await expect(button(page, 'Save')).toBeDisabled()
  // The three spaces count as characters: with 19 more keys that makes 22, and the field has to
  // stop at 20.
  await nameInput(page).pressSequentially('x'.repeat(19))
  await expect(page.getByText('20/20 Characters')).toBeVisible()
  await nameInput(page).fill('  Vintage ')
  await button(page, 'Save').click()
  // Name and count stand side by side in the row's text. Had the space after the name been kept,
  // this would read "Vintage 0 items".
  await expect(rows(page)).toHaveText(['Vintage0 items'])
  await expect(rows(second)).toHaveText(['Vintage0 items'])

  // The outer spaces keep this search from finding "Vintage", so the text is offered as a new
  // label. Saving it must still be refused, because names are compared without regard to case or
  // outer spaces.
  await page.getByRole('searchbox').fill(' vintage ')
  await expect(page.getByText('No labels found, please try another search.')).toBeVisible()
  await expectAccessible(page)
  await button(page, '+ Add This Label').click()
  await button(page, 'Save').click()
  await expect(page.getByRole('alert')).toHaveText('vintage already exists, please type a different name.')
  await expect(button(page, 'Save')).toBeDisabled()
  await expectAccessible(page)
  await nameInput(page).fill('Bin 4')
  await button(page, 'Save').click()
  await expect(rows(page)).toHaveText([/^Bin 4/, /^Vintage/])

  await chooseAction(page, 'Vintage', 'Edit Label')
  // Only the case differs from the old name, so the check for duplicates must not count the label
  // that is being edited.
  await nameInput(page).fill('VINTAGE')
  await page.getByRole('radio', { name: 'Gold' }).click()
  await button(page, 'Save').click()
  // The second tab was not reloaded; the new name has to reach it by itself.
  await expect(second.getByText('VINTAGE', { exact: true })).toBeVisible()
  expect(await backend.controls.listDocuments(seller, labelsOf(seller))).toContainEqual({
    id: expect.stringMatching(/^[0-9A-Za-z]{20}$/),
    data: {
      id: expect.any(String),
      name: 'VINTAGE',
      color: '#FFCC41',
      createdAt: expect.any(Date),
      updatedAt: expect.any(Date),
    },
  })
})

test('a label leads to its items, and comes off them when it is deleted', async ({ page, backend }) => {
  const seller = await openShop(page, backend)
  await openManager(page)
  await expect(rows(page)).toHaveCount(3)
  await rows(page).filter({ hasText: 'Vintage' }).click()
  await expectAccessible(page)
  const viewItems = page.getByRole('button', { name: /^View Items/ })
  await expect(viewItems).toHaveText('View Items (2)')
  await viewItems.click()
  await expect(cards(page)).toHaveText([/Vintage/, /Vintage/])

  await openManager(page)
  await deleteLabel(page, 'Vintage')
  // Either order is accepted for the two labels that are left.
  await expect(rows(page)).toHaveText([/Consignment|Spring Drop/, /Consignment|Spring Drop/])
  await expect(page.getByTestId('saved-container')).toBeHidden()
  // The deleted label must be gone from the stored item too, and the item's other label must stay.
  expect((await storedItem(backend, seller, 'demo_watch')).labels).toHaveLength(1)

  // The inventory is no longer filtered by what cannot be seen.
  await goBack(page)
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await expect(cards(page, DRESS)).toContainText('Spring Drop')
  await expect(cards(page, 'Vintage')).toHaveCount(0)
})

test('a save or a deletion that fails says so, and is not done later', async ({ page, context, backend }) => {
  const seller = await openShop(page, backend)
  await openManager(page)
  // The fault is used up by one refused write, so the save further down is not hit by it.
  await backend.controls.addFault(seller, { effect: 'refuseWrites', document: 'users/*/labels/*', times: 1 })
  await deleteLabel(page, 'Vintage')
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(rows(page)).toHaveCount(3)

  await button(page, '+ Add New Label').click()
  await nameInput(page).fill('Bin 4')
  await context.setOffline(true)
  await button(page, 'Save').click()
  await expect(page.getByRole('alert')).toHaveText(NO_NETWORK)
  // The typed name has to survive the failure, as the second "Save" sends it without typing it
  // again.
  await expect(nameInput(page)).toHaveValue('Bin 4')

  await context.setOffline(false)
  await button(page, 'Save').click()
  await expect(rows(page)).toHaveCount(4)
  // Three demo labels and one new one. A save kept from the offline attempt would make five, and a
  // deletion carried out late would make three.
  expect(await backend.controls.listDocuments(seller, labelsOf(seller))).toHaveLength(4)
})

test('after a start without a network, the labels and the inventory come once it is back', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  await page.goto('/')
  await expect(cards(page)).toHaveCount(10)
  // Requests to the app's own origin still pass, so the page itself can load while the rest
  // behaves as if offline.
  const isBackEnd = ({ origin }: URL) => origin !== backend.address('app')

  await page.route(isBackEnd, (route) => route.abort('internetdisconnected'))
  // The clock has to be replaced before the reload, so that timers set while the app starts are
  // already under its control.
  await page.clock.install()
  await page.reload()
  await expectAfterRetries(page, NO_NETWORK)
  await openManager(page)
  await expect(page.getByTestId('label-manager-screen')).toContainText(NO_NETWORK)
  // Labels that could not be loaded must not be taken for an empty list: the hint for beginners
  // stays away, and nothing can be added.
  await expect(page.getByText('Use labels to better categorize')).toBeHidden()
  await expect(button(page, '+ Add New Label')).toBeDisabled()
  await expectAfterRetries(page, 'We couldn’t count the items', page.getByTestId('label-manager-screen'))

  // By the mouse: the client may reconnect by itself just before the press, and the button is then gone.
  await button(page, 'Try Again').hover()
  // The pointer is already in place, and pressing the mouse acts on that spot without looking for
  // the button. A normal click would wait for a button that may have gone.
  await page.unroute(isBackEnd)
  await page.mouse.down()
  await page.mouse.up()
  await expect(rows(page).filter({ hasText: 'Vintage' })).toContainText('2 items')
  await goBack(page)
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await expect(cards(page)).toHaveCount(10)
})

test('an item gets labels on its form, and keeps them through a failed one', async ({ page, backend }) => {
  const seller = await openShop(page, backend)
  await openItem(page, DRESS)
  await openForm(page, 'general')
  await fieldRow(page, 'Tralix Labels').click()
  const input = page.getByRole('textbox')
  await input.fill(' vintage')
  // Here the space in front does not hide the existing label, so there is nothing to add.
  await expect(button(page, '+ Add This Label')).toBeHidden()
  await input.fill('vintage')
  // The search moves the rows under the pointer.
  await expect(page.getByTestId(/^dropdown-option-label/)).toHaveCount(1)
  // The second tap must not take the label off again; the chips below still include it.
  await option(page, 'Vintage').dblclick()

  await backend.controls.addFault(seller, { effect: 'refuseWrites', document: 'users/*/labels/*', times: 1 })
  await input.fill('Bin 4')
  await button(page, '+ Add This Label').click()
  await expect(page.getByRole('alert')).toBeVisible()
  // The refused label must not appear among the chosen ones, and the earlier choices stay in their
  // order.
  await expect(chosenChips(page)).toHaveText(['Spring Drop', 'Vintage'])
  await expectAccessible(page)
  // The fault was good for one write, and the typed name is still there, so the same press now
  // succeeds.
  await button(page, '+ Add This Label').click()
  await expect(chosenChips(page)).toHaveText(['Spring Drop', 'Vintage', 'Bin 4'])
  await expect(input).toHaveValue('')
  await done(page)

  await fillField(page, 'Quantity', '3')
  // A quantity above one brings a label of its own: besides "Spring Drop" there are "Vintage",
  // "Bin 4" and "Multi Quantity", hence three more.
  await expect(fieldRow(page, 'Tralix Labels')).toContainText('Spring Drop(+3 more)')
  await saveItem(page)
  expect((await storedItem(backend, seller, 'demo_dress')).labels).toContain(defaultMQLabel.id)
  await goBack(page)
  await goBack(page)
  await expect(cards(page, DRESS)).toContainText('Spring DropVintageBin 4Multi Quantity')
})

test('with 500 labels the lists scroll and filter, and no more can be added', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  const addLabel = (bin: number) =>
    backend.controls.setDocument(seller, `${labelsOf(seller)}/bin${bin}`, {
      id: `bin${bin}`,
      name: `Bin ${bin}`,
      color: '#35C7A6',
      createdAt: new Date(2024, 0, bin),
    })
  // The end of `range` is left out, so this makes bins 1 to 499 and leaves room for one. Days
  // beyond 31 roll over into later months, so each bin is a day newer than the one before.
  for (const bin of range(1, 500)) await addLabel(bin)
  await page.goto('/')
  await openManager(page)
  const warning = page.getByTestId('labels-limit-alert')
  await expect(page.getByText('TOTAL LABELS (499/500)')).toBeVisible()
  await expect(warning).toBeHidden()

  await button(page, '+ Add New Label').click()
  await nameInput(page).fill('One too many')
  // The last free place is taken while the form is open, so "Save" has to react to the live count
  // and not to the one the form was opened with.
  await addLabel(500)
  await expect(button(page, 'Save')).toBeDisabled()
  await button(page, 'Cancel').click()
  await expect(warning).toHaveText('You are allowed to create only 500 unique Tralix Labels')
  await expect(button(page, '+ Add New Label')).toBeDisabled()
  // Far fewer rows than labels may be in the page, as the list draws just a part of them.
  expect(await rows(page).count()).toBeLessThan(60)
  await rows(page).first().hover()
  await page.mouse.wheel(0, 100_000)
  // The newest label stands first, so the oldest comes into view at the very end.
  await expect(page.getByText('Bin 1', { exact: true })).toBeInViewport()
  await page.getByRole('searchbox').fill('N 25')
  // Matches "Bin 25" and "Bin 250" to "Bin 259", which makes 11; case is ignored, and the total
  // counts the matches.
  await expect(page.getByText('TOTAL LABELS (11/500)')).toBeVisible()

  await goBack(page)
  await openNewItem(page)
  await fieldRow(page, 'Tralix Labels').click()
  await page.getByRole('textbox').fill('Shelf')
  // No label matches "Shelf", so it is the limit of 500 that blocks the button.
  await expect(button(page, '+ Add This Label')).toBeDisabled()
  await page.getByRole('textbox').fill('')
  // Counts down from 500 to 481, which is 20 labels, the most an item can take; "Bin 480" would be
  // the 21st.
  for (const bin of range(500, 480, -1)) await option(page, `Bin ${bin}`).click()
  await expect(chosenChips(page)).toHaveCount(20)
  await expect(button(page, 'Bin 480')).toBeDisabled()
  expect(await page.getByTestId('labels-option').count()).toBeLessThan(60)
  await done(page)
  await expect(saveButton(page)).toBeEnabled()
})
