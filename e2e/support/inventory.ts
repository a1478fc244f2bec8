import type { Page } from '@playwright/test'

/** The inventory's cards, or those that hold the text. */
export const cards = (page: Page, hasText?: string) => page.getByTestId('item-card').filter({ hasText })

export const searchBox = (page: Page) => page.getByPlaceholder('Search by Title or SKU')

/** Drags the list of the open screen down from its top. */
export async function pullToRefresh(page: Page): Promise<void> {
  await page.mouse.move(100, 200)
  await page.mouse.down()
  await page.mouse.move(100, 350, { steps: 3 })
  await page.mouse.up()
}
