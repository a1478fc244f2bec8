/*
 * Runs the item form in a browser: walking its rows with "Next", pressing a row twice, and storing
 * an auction's quantity. The first test goes through `walkWholeForm` once per form and relies on a
 * clean form afterwards, since a disabled save button is its proof that looking changed nothing.
 */
import type { Page } from '@playwright/test'
import { connectByLogin, openConnections } from './support/connect'
import { goBack, openForm, saveButton, saveItem, storedItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, nextField } from './support/fields'
import { DRAFT_ID, openDraft } from './support/forms/openDraft'
import { press } from './support/listing'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

/** From the first row that can be opened to the last, in the order in which they stand. */
async function walkWholeForm(page: Page) {
  // Disabled rows are left out, because "Next" is expected to skip them too.
  const rows = page.getByRole('button', { name: / View$/, disabled: false })
  // The names are read before a row is opened, since `rows` is looked up afresh on each use.
  const names = await rows.evaluateAll((buttons) => buttons.map((button) => button.ariaLabel ?? ''))
  await rows.first().click()
  // The first row is already open, so the walk starts at the second; "Size View" becomes "Size".
  for (const name of names.slice(1)) await nextField(page, name.replace(/ View$/, ''))
  await expect(page.getByRole('button', { name: /^Next: / })).toHaveCount(0)
  await done(page)
}

test('"Next" leads through every row of every form, and looking changes nothing', async ({
  page,
  backend,
}) => {
  // Triples the time limit, as five forms are walked row by row.
  test.slow()
  const shop = await backend.controls.addDemoShop(await signInNewSeller(page, backend))
  await page.goto('/')
  await openConnections(page)
  await connectByLogin(page, backend, 'mercari', shop)
  await openDraft(page, 'ebay')

  for (const formID of ['general', 'ebay', 'etsy', 'poshmark', 'mercari'] as const) {
    await goBack(page)
    await openForm(page, formID)
    await expect(fieldRow(page, 'Size')).toBeVisible()
    if (formID !== 'general' && formID !== 'poshmark') await press(page, 'Show Optional Fields')
    if (formID === 'general') await expect(fieldRow(page, 'Size Type')).toBeVisible()
    await walkWholeForm(page)
    // Mercari's form takes its address and delivery partners from the account.
    if (formID !== 'mercari') await expect(saveButton(page)).toBeDisabled()
  }
})

test('a row that is pressed twice opens one editor', async ({ page, backend }) => {
  await signInNewSeller(page, backend)
  await page.goto('/kit/fields')
  // Both clicks happen in one call inside the page, with no wait of the test runner between them.
  await fieldRow(page, 'Title').evaluate((row: HTMLElement) => {
    row.click()
    row.click()
  })
  // One "Done" must be enough to uncover the row again; a second editor would still cover it.
  await done(page)
  await expect(fieldRow(page, 'Title')).toBeVisible()
})

test('an eBay auction offers one unit, however many are in stock', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoShop(seller)
  await openDraft(page, 'ebay')
  await chooseOption(page, 'Pricing Format', 'Auction Style')
  await expect(fieldRow(page, 'Quantity')).toBeDisabled()
  await saveItem(page)

  await goBack(page)
  await openForm(page, 'general')
  await fillField(page, 'Quantity', '4')
  await saveItem(page)

  // The general quantity of 4 reaches Etsy, while the auction keeps its 1.
  await expect
    .poll(async () => (await storedItem(backend, seller, DRAFT_ID)).listings)
    .toMatchObject({ ebay: { overrides: { quantity: '1' } }, etsy: { overrides: { quantity: '4' } } })
})
