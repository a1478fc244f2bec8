import type { Page } from '@playwright/test'
import { done, fieldRow } from './fields'

/** In the open category editor: a leaf, by its whole path or, below a parent, by its name. */
export const leaf = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })

/** Searches for a leaf and chooses it, by a path such as "Men > Shoes > Boots". */
export async function pickCategory(page: Page, path: string, label = 'Category'): Promise<void> {
  await fieldRow(page, label).click()
  await page.getByRole('textbox').fill(path)
  await leaf(page, path).click()
  await done(page)
}
