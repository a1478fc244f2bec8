import { expect, type Page } from '@playwright/test'

/** The inventory's cards, or those that hold the text. */
export const cards = (page: Page, hasText?: string) => page.getByTestId('item-card').filter({ hasText })

export const searchBox = (page: Page) => page.getByPlaceholder('Search by Title or SKU')

/** Skips the pauses between a request's attempts, for which the page's clock must be installed. */
export const expectAfterRetries = (page: Page, failure: string, place = page.getByRole('alert')) =>
  expect(async () => {
    await page.clock.fastForward(8000)
    expect(await place.textContent({ timeout: 100 })).toContain(failure)
  }).toPass({ intervals: [100] })

/** Drags the list of the open screen down from its top. */
export async function pullToRefresh(page: Page): Promise<void> {
  await page.mouse.move(100, 200)
  await page.mouse.down()
  await page.mouse.move(100, 350, { steps: 3 })
  await page.mouse.up()
}
