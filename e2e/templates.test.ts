/*
 * Drives templates through the app's screens against a local back end: made from an item, applied
 * to a new one, searched, edited, deleted and kept over a restart. Each test signs in a fresh
 * seller, then mixes steps in the page with data or faults set directly at the back end. A fault
 * must be in place before the press that meets it, and with `times: 1` it spends itself on one
 * request, so the next attempt goes through. What the screens don't show is read from stored
 * documents and recorded analytics events.
 */
import type { Page } from '@playwright/test'
import type { ItemTemplate } from '#/item/templates/ItemTemplate'
import type { Item } from '#/model/item/Item'
import { expectAccessible } from './support/accessibility'
import type { TestSeller } from './support/controls'
import {
  goBack,
  leaveWithoutSaving,
  openForm,
  openItem,
  openNewItem,
  saveButton,
  storedItem,
} from './support/editor'
import { done, fieldRow, fillField, option } from './support/fields'
import { pullToRefresh } from './support/inventory'
import { addPhotos } from './support/photos'
import { signInNewSeller, trackedEvents } from './support/seller'
import { type Backend, expect, test } from './support/test'

const JACKET = 'Denim Trucker Jacket, Medium Wash'
const PATH = '/api/templates'

/**
 * The exact match keeps a short name such as "Close" from also finding buttons whose longer names
 * contain it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const cards = (page: Page) => page.getByTestId('template-card')

async function openManager(page: Page) {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await button(page, 'Template Manager').click()
}

async function openTemplateForm(page: Page) {
  await page.getByTestId('more-actions-button-tralixFrom').click()
  await button(page, 'Create New Template').click()
}

/**
 * `by` is the button to press, which is "Try Again" once a save has failed. It waits for the form
 * to go away, so it suits only a save that is expected to succeed.
 */
async function saveTemplate(page: Page, by = 'Save Template') {
  await button(page, by).click()
  await expect(page.getByTestId('template-form-screen')).toBeHidden()
}

/**
 * Stores a template with the seller's own token and without the screens. The type leaves out `id`,
 * so callers can't choose one.
 */
async function addTemplate(backend: Backend, { idToken }: TestSeller, template: Omit<ItemTemplate, 'id'>) {
  await fetch(`${backend.address('webApi')}${PATH}`, {
    method: 'PUT',
    headers: { Authorization: `Bearer ${idToken}` },
    body: JSON.stringify(template),
  })
}

test('a template made from a listed item starts a new one that is listed nowhere', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  // The eBay title differs from the general one, which shows later whether the template carried
  // it. The handling time is emptied in the stored item, not in the form, so it counts as lacking
  // and a default may fill it.
  await backend.controls.updateDocument(seller, `users/${seller.uid}/items/demo_jacket`, {
    'listings.ebay.overrides.title': 'Trucker Jacket for eBay',
    'listings.ebay.marketplaceSpecifics.shipping.handling': '',
  })
  await page.goto('/')
  await openItem(page, JACKET)
  await openForm(page, 'ebay')
  // Emptied by hand in the form, in contrast to the handling time: the default that is set later
  // must not fill it.
  await fillField(page, 'PayPal Email', '')
  await goBack(page)
  await openForm(page, 'general')
  await openTemplateForm(page)
  await expect(button(page, 'Save Template')).toBeDisabled()
  await fillField(page, 'Template Description', 'Medium wash, copper buttons')
  // Filling the description alone is enough to bring up the complaint about the name.
  await expect(fieldRow(page, 'Template Name')).toContainText('Template Name is a required field')
  await expectAccessible(page)

  await fieldRow(page, 'Template Name').click()
  // One character over the limit of 50.
  await page.getByRole('textbox').fill('x'.repeat(51))
  await expect(page.getByRole('alert')).toHaveText(
    'Max 50 characters for the template name. You are at 51 characters.',
  )
  await done(page)
  // The overlong name stays in the form after its editor is closed, so saving must still be
  // blocked.
  await expect(button(page, 'Save Template')).toBeDisabled()
  await fillField(page, 'Template Name', 'Denim')
  await saveTemplate(page)

  // Set only after the template was saved, so these values can reach the new item from the
  // defaults alone.
  await backend.controls.mergeDocument(seller, `users/${seller.uid}`, {
    marketplaceDefaults: { ebay: { shippingHandling: '3', paypalEmail: 'later@example.com' } },
  })
  await page.reload()
  await openManager(page)
  await button(page, 'Use Template').click()
  await expect(page.getByText('Template Denim applied! Remember to save your item to list it.')).toBeVisible()
  await expect(fieldRow(page, 'Title')).toContainText(JACKET)
  await expectAccessible(page)
  await button(page, 'Marketplaces').click()
  await openForm(page, 'ebay')
  await expect(fieldRow(page, 'Title')).toContainText('Trucker Jacket for eBay')
  // Her default fills what the template lacks, but not what she has emptied for it.
  await expect(fieldRow(page, 'Handling Time')).toContainText('3')
  await expect(fieldRow(page, 'PayPal Email')).not.toContainText('later@example.com')
  // Two steps back: from eBay's form to the overview, then on to the general form.
  await goBack(page)
  await goBack(page)

  // A failed "Create" does not bring the template back over what was typed.
  await fillField(page, 'Title', 'Second Jacket')
  // The first press fails and the second succeeds. Nothing is typed in between, so the title that
  // gets stored is the one that survived the failure.
  await backend.controls.addFault(seller, { function: 'items', effect: 'fail', status: 500, times: 1 })
  await saveButton(page).click()
  await expect(page.getByTestId('save-failure')).toBeVisible()
  await saveButton(page).click()

  // The demo shop's items have ids that begin with `demo_`, so the first other one is the item
  // made here. It is undefined until the save has arrived, hence the poll.
  const created = async () =>
    (await backend.controls.listDocuments(seller, `users/${seller.uid}/items`)).find(
      ({ id }) => !id.startsWith('demo_'),
    )
  await expect.poll(created).toBeDefined()
  const item = (await created())?.data as Item
  const original = await storedItem(backend, seller, 'demo_jacket')
  const { images, size, categoryV2, price } = original.generalDetails
  // The title is the one general detail here that was retyped; the others must equal those of the
  // jacket that the template came from.
  expect(item.generalDetails).toMatchObject({ title: 'Second Jacket', images, size, categoryV2, price })
  expect(item.labels).toEqual(original.labels)
  expect(item.listings.ebay.categorySpecifics).toMatchObject(original.listings.ebay.categorySpecifics)
  expect(item.listings.ebay.overrides.title).toBe('Trucker Jacket for eBay')
  // Poshmark follows the retyped general title, while eBay keeps the title of its own from the
  // template.
  expect(item.listings.poshmark.overrides.title).toBe('Second Jacket')
  // Keeps the listings that are marked as listed or hold a listed ID, so a failure prints the
  // offending ones.
  expect(Object.values(item.listings).filter(({ status, listedID }) => status.listed || listedID)).toEqual([])
})

test('the picker asks before a template replaces what was entered', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  // The template holds nothing but a title, so an SKU or photos that are left after applying it
  // could only be the seller's own.
  await addTemplate(backend, seller, {
    name: 'Boots',
    description: 'Leather, resoled',
    item: { generalDetails: { title: 'Boots' } },
  })
  await page.goto('/')
  await openNewItem(page)
  await page.getByTestId('more-actions-button-tralixFrom').click()
  // An untouched new item offers nothing to make a template from.
  await expect(button(page, 'Create New Template')).toBeDisabled()
  await button(page, 'Close').click()
  await button(page, 'Start with a template').click()
  await expectAccessible(page)
  // Nothing was entered yet, so the template applies at once, without the question that comes
  // further down.
  await option(page, 'Boots').click()
  await expect(fieldRow(page, 'Title')).toContainText('Boots')

  await leaveWithoutSaving(page)
  await openNewItem(page)
  await fillField(page, 'SKU', 'MINE-1')
  await addPhotos(page, 'bag')
  await button(page, 'Start with a template').click()
  await option(page, 'Boots').click()
  // Declines the question. The picker is still open behind it, so one step back leads to the form,
  // where the SKU must be unchanged.
  await button(page, 'Close').click()
  await goBack(page)
  await expect(fieldRow(page, 'SKU')).toContainText('MINE-1')

  await button(page, 'Start with a template').click()
  await option(page, 'Boots').click()
  await button(page, 'Use Template').click()
  await expect(fieldRow(page, 'Title')).toContainText('Boots')
  await expect(fieldRow(page, 'SKU')).not.toContainText('MINE-1')
  // The uploaded photo is replaced too, which brings back the invitation to add some.
  await expect(page.getByText('Add Photos')).toBeVisible()
})

test('templates are found, edited and deleted, and each failure is told', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  const failOnce = (method: string, path = PATH) =>
    backend.controls.addFault(seller, { path, method, effect: 'fail', status: 500, times: 1 })
  // Added in another order than the one expected below, which goes by name.
  for (const name of ['Red dress', 'Dress shoes', 'Boots'])
    await addTemplate(backend, seller, { name, item: {} })
  await failOnce('GET')
  await page.goto('/')
  await openManager(page)
  await expect(page.getByRole('alert')).toBeVisible()
  // A failed load must not pass for an empty list, whose invitation appears only after the last
  // deletion.
  await expect(page.getByText('Create an Item Template')).toBeHidden()
  await pullToRefresh(page)
  // A list of patterns checks the number and order of the cards as well as their texts.
  await expect(cards(page)).toHaveText([/^Boots/, /^Dress shoes/, /^Red dress/])
  await page.getByRole('searchbox').fill('dress')
  await expect(cards(page)).toHaveText([/^Dress shoes/, /^Red dress/])
  await expect(page.getByText('Viewing 2 templates of 3')).toBeVisible()
  await expectAccessible(page)

  await button(page, 'Edit Red dress').click()
  await expect(button(page, 'Save Template')).toBeDisabled()
  await fillField(page, 'Template Description', 'Midi dress in red cotton')
  await failOnce('PUT')
  // Pressed directly, because `saveTemplate` would wait for the form to close, and after this
  // failure it stays open.
  await button(page, 'Save Template').click()
  await expect(page.getByRole('alert')).toBeVisible()
  await saveTemplate(page, 'Try Again')
  // The search for "dress" still holds, so the last of the two cards is Red dress.
  await expect(cards(page).last()).toContainText('Midi dress in red cotton')
  await expect
    .poll(() => trackedEvents(backend, seller, 'Template Updated'))
    .toMatchObject([{ template_fields_updated: ['description'] }])
  // Needs no poll: the failure came before the update whose event has already arrived.
  expect(await trackedEvents(backend, seller, 'Template Updating Process Failed')).toMatchObject([
    { error_user_message: expect.any(String) },
  ])
  await page.getByRole('searchbox').fill('zebra')
  await expect(page.getByText('No templates found,')).toBeVisible()
  await button(page, 'Clean Search').click()

  // The wildcard stands in for the template's id, which the test doesn't know.
  await failOnce('DELETE', `${PATH}/*`)
  await button(page, 'Delete Boots').click()
  await expectAccessible(page)
  await button(page, 'Yes, proceed').click()
  await expect(page.getByRole('alert')).toBeVisible()
  await button(page, 'Close').click()
  // Boots comes up again because its first deletion failed and must have left it in the list.
  for (const name of ['Boots', 'Dress shoes', 'Red dress']) {
    await button(page, `Delete ${name}`).click()
    await button(page, 'Yes, proceed').click()
  }
  await expect(page.getByText('Create an Item Template')).toBeVisible()
  await expect(page.getByTestId('saved-container')).toBeHidden()
  await expectAccessible(page)
})

test('after an edit was left, a template is a new one, and both outlast a restart', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await addTemplate(backend, seller, { name: 'Boots', item: {} })
  await page.goto('/')
  await openManager(page)
  await button(page, 'Edit Boots').click()
  // Leaves the edit unsaved. If the form still held on to Boots, the save below would overwrite it
  // instead of adding a second template.
  await goBack(page)
  await page.getByRole('button', { name: 'Create new template' }).click()
  await fillField(page, 'Title', 'Wool Scarf')
  await openTemplateForm(page)
  await fillField(page, 'Template Name', 'Scarves')
  await backend.controls.addFault(seller, {
    path: PATH,
    method: 'PUT',
    effect: 'fail',
    status: 500,
    times: 1,
  })
  await button(page, 'Save Template').click()
  await saveTemplate(page, 'Try Again')
  await expect
    .poll(() => trackedEvents(backend, seller, 'Template Created'))
    .toMatchObject([{ template_id: expect.any(String) }])
  // Exactly one failure, from the first press; the retry must not report another.
  expect(await trackedEvents(backend, seller, 'Template Creation Process Failed')).toHaveLength(1)
  await goBack(page)
  await expect(cards(page)).toHaveText([/^Boots/, /^Scarves/])

  // The page is reloaded only once the back end is up again, so both templates must come from what
  // outlived the process. Other tests of the worker share this back end, so it has to be running
  // at the end.
  await backend.process.stop()
  await backend.process.start()
  await page.reload()
  await openManager(page)
  await expect(cards(page)).toHaveText([/^Boots/, /^Scarves/])
})
