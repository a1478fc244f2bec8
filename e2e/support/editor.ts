import type { Page } from '@playwright/test'
import type { Item } from '#/model/item/Item'
import type { MarketplaceOrGeneral } from '#/model/marketplaces/marketplaces'
import type { TestSeller } from './controls'
import { type Backend, expect } from './test'

export const saveButton = (page: Page) => page.getByRole('button', { name: /^(Save|Create)$/ })

/** The title in the header of the screen that is in front. */
export const itemTitle = (page: Page) => page.getByTestId('item-screen-title').filter({ visible: true })

export const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).click()

/** From the editor's first screen, with edits that are not to be saved. */
export async function leaveWithoutSaving(page: Page): Promise<void> {
  await goBack(page)
  await page.getByRole('button', { name: 'Discard Changes' }).click()
}

export async function openNewItem(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'New Item' }).click()
  await expect(itemTitle(page)).toHaveText('New Item')
}

/** From the inventory. It ends on the overview or, without item actions, on the general form. */
export async function openItem(page: Page, title: string): Promise<void> {
  await page.getByText(title, { exact: true }).filter({ visible: true }).click()
  await expect(itemTitle(page)).toHaveText(title)
}

/** Searches first, and waits for the result: a press is lost when the cards move under it. */
export async function findAndOpenItem(
  page: Page,
  { sku, title }: { sku: string; title: string },
): Promise<void> {
  await page.getByRole('searchbox').fill(sku)
  await expect(page.getByRole('button', { name: /SKU:/ })).toHaveCount(1)
  await openItem(page, title)
}

/** From the overview. */
export async function openForm(page: Page, formID: MarketplaceOrGeneral): Promise<void> {
  await page.getByTestId(`open-${formID}-form`).click()
  await expect(page.getByTestId(formID === 'general' ? 'item-form' : `${formID}-form`)).toBeVisible()
}

/** Saves the edits of an item that exists, and waits until the editor can be used again. */
export async function saveItem(page: Page): Promise<void> {
  // The confirmation is too brief to wait for. What stays is a form that is clean and not covered.
  await saveButton(page).click()
  await expect(saveButton(page)).toBeDisabled()
  await expect(saveButton(page)).not.toHaveAttribute('aria-busy', 'true')
  await expect(page.getByTestId(/^(loading|saved)-container$/)).toBeHidden()
  await expect(page.getByTestId('save-failure')).toHaveCount(0)
}

export const itemPath = ({ uid }: TestSeller, itemID: string) => `users/${uid}/items/${itemID}`

export async function storedItem({ controls }: Backend, seller: TestSeller, itemID: string): Promise<Item> {
  return (await controls.getDocument(seller, itemPath(seller, itemID))) as unknown as Item
}
