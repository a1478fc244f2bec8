/*
 * Takes a demo item through Shopify's form, from connecting the store to the stored listing and,
 * in the first test, on to the product's removal from sale. `openShop` supplies the seller, the
 * marketplace accounts and a way to open items; the connection has to exist before the form is
 * opened. Results are checked in three places: on the page, in the stored item and in the
 * marketplace account.
 */
import { expectAccessible } from './support/accessibility'
import { connectionCard, expectConnection } from './support/connect'
import { liveTitles, openShop } from './support/demoShop'
import { goBack, itemPath, openForm, saveButton, saveItem, storedItem } from './support/editor'
import { chooseOption, done, fieldRow, fillField, option } from './support/fields'
import { DRAFT_ID } from './support/forms/openDraft'
import { connectShopify } from './support/forms/shopify'
import { expectStatuses, press, quickAction } from './support/listing'
import { expect, test } from './support/test'

test.describe.configure({ timeout: 120_000 })

test('a store is connected, its form filled in, and its product archived with the whole item', async ({
  page,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend)
  await open('camera')
  await connectShopify(page, backend, at('shopify').username)
  await openForm(page, 'shopify')

  await expect(fieldRow(page, 'Location')).toContainText('Home Studio')
  await expect(saveButton(page)).toBeDisabled()
  await expect(page.getByText('Shopify is not fully supported on our mobile app.')).toBeVisible()
  for (const name of ['Delist', 'Reconnect']) {
    await expect(page.getByRole('button', { name, exact: true })).toBeDisabled()
  }

  await fieldRow(page, 'Collections').click()
  // Given an array, `toHaveText` demands exactly these three options in this order.
  await expect(page.getByTestId(/^dropdown-option-label-/)).toHaveText([
    'Everyday Wear',
    'Summer',
    'Vintage Finds',
  ])
  await option(page, 'Vintage Finds').click()
  await done(page)
  await fillField(page, 'Custom Product Type', 'Rangefinder')
  // Stored as '0.5123': the form adds the leading zero and keeps four decimals.
  await fillField(page, 'Package Weight', '.512345')
  await expectAccessible(page)
  await saveItem(page)
  expect(
    (await storedItem(backend, seller, 'demo_camera')).listings.shopify.marketplaceSpecifics,
  ).toMatchObject({
    collections: [{ value: 'gid://shopify/Collection/11', label: 'Vintage Finds' }],
    customProductType: 'Rangefinder',
    shipping: { weight: '0.5123' },
  })
  // The location was never chosen here, yet it must still show once the form is saved.
  await expect(fieldRow(page, 'Location')).toContainText('Home Studio')

  await press(page, 'Settings')
  await expectConnection(page, 'shopify', 'Active')
  await expect(connectionCard(page, 'shopify').getByRole('button')).toHaveCount(0)
  await goBack(page)
  await goBack(page)

  await test.step('the sale form says that Shopify is to be looked after by hand', async () => {
    await quickAction(page, 'ebay', 'Mark as Sold')
    const warning = page.getByRole('alert').filter({ hasText: 'Shopify is not fully supported by' })
    await expect(warning.getByRole('link')).toHaveText('delist the item on the website.')
    await goBack(page)
  })

  // Started from `general`, the action must reach Shopify as well. `liveTitles` counts only
  // listings with status `live`, so an archived product leaves an empty list.
  await quickAction(page, 'general', 'Delist Item')
  await expectStatuses(page, { shopify: 'Delisted' })
  expect(await liveTitles(at('shopify'), 'Camera')).toEqual([])
})

test("of two locations the seller's default shows by its name, and the other can be chosen", async ({
  page,
  backend,
}) => {
  const { seller, at, open } = await openShop(page, backend)
  // The location is planted as an object with an `id` and no name, so 'Market Stall' on the form
  // has to come from the store's own locations. Choosing the other one later stores a plain
  // string, '…/Location/22', in place of the object.
  await backend.controls.updateDocument(seller, itemPath(seller, DRAFT_ID), {
    'listings.shopify.marketplaceSpecifics.location': { id: 'gid://shopify/Location/21' },
  })
  await open('dress')
  await connectShopify(page, backend, at('shopify').username)

  await test.step('when the session has ended, the tile is back', async () => {
    // Both conditions are set after the first connection, and `goto` then loads the app anew so
    // that it meets them. The item must be opened again before `connectShopify` can find its tile.
    await at('shopify').refuse({ kind: 'expiredSession' }, { kind: 'secondLocation' })
    await page.goto('/')
    await open('dress')
    await connectShopify(page, backend, at('shopify').username)
  })
  await openForm(page, 'shopify')

  await expect(fieldRow(page, 'Location')).toContainText('Market Stall')
  // Showing the default's name must not count as an edit.
  await expect(saveButton(page)).toBeDisabled()
  await expect(page.getByRole('button', { name: 'List', exact: true })).toBeDisabled()
  await chooseOption(page, 'Location', 'Home Studio')
  await saveItem(page)
  const { marketplaceSpecifics } = (await storedItem(backend, seller, DRAFT_ID)).listings.shopify
  expect(marketplaceSpecifics.location).toBe('gid://shopify/Location/22')
})
