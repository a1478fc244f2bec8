import type { Page } from '@playwright/test'

/** From Settings, where the page is while the offers have the second tab. */
export async function openAnalytics(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByRole('button', { name: 'Analytics' }).click()
}

export const openRanges = (page: Page) => page.getByRole('button', { name: /^Date range/ }).click()

export async function chooseRange(page: Page, name: string): Promise<void> {
  await openRanges(page)
  await page.getByRole('radio', { name }).click()
}
