/*
 * Fills the general form from an empty new item to a saved one, for tests that need a finished
 * item to start from. The country picks one row of captions and values, and the steps then run
 * strictly one after another, since they all share the one page.
 */
import type { Page } from '@playwright/test'
import { pickCategory } from '../categories'
import { openNewItem, saveButton } from '../editor'
import { chooseOption, done, fieldRow, fillField, searchOption } from '../fields'
import { addPhotos } from '../photos'
import { expect } from '../test'

export const JACKET_TITLE = 'Denim Trucker Jacket'

/**
 * `color` and the first of `zipCode` are captions to look for, while the second of `zipCode` and
 * both of `weight` are typed.
 */
const BY_COUNTRY = {
  US: { color: 'Primary Color', zipCode: ['Zip Code', '97214'], weight: ['1', '14'] },
  UK: { color: 'Primary Colour', zipCode: ['Post Code', 'E1 6AN'], weight: ['1', '200'] },
} as const

/** From any tab: a complete new item with two photos, bought for 12 and priced 64. It ends on its overview. */
export async function createJacket(page: Page, country: keyof typeof BY_COUNTRY = 'US'): Promise<void> {
  const { color, zipCode, weight } = BY_COUNTRY[country]
  await openNewItem(page)
  await addPhotos(page, 'jacket', 'jeans')
  await fillField(page, 'Title', JACKET_TITLE)
  await fillField(page, 'Description', 'Sturdy cotton denim with all its buttons.')
  await searchOption(page, 'Brand', 'Northline')
  await chooseOption(page, 'Condition', 'Pre-Owned - Good')
  await chooseOption(page, color, 'Blue')
  await fillField(page, zipCode[0], zipCode[1])
  await pickCategory(page, 'Men > Jackets & Coats > Denim Jackets')
  await chooseOption(page, 'Size', 'M')
  await fieldRow(page, 'Package Weight').click()
  // Fills the text boxes by position: for US, 1 goes into the first and 14 into the second.
  for (const [index, amount] of weight.entries()) await page.getByRole('textbox').nth(index).fill(amount)
  await done(page)
  await fillField(page, 'Listing Price', '64')
  await fillField(page, 'Cost of Goods', '12')
  await saveButton(page).click()
  await expect(page.getByTestId('marketplace-overview')).toBeVisible()
}
