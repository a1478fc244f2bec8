import type { Page } from '@playwright/test'
import { pullToRefresh } from './inventory'
import { expect } from './test'

/** From any tab, after a purchase that the app has not heard of yet. */
export async function openDetectedSales(page: Page): Promise<void> {
  await page.bringToFront()
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await pullToRefresh(page)
  await expect(page.getByTestId('sold-dot-notification')).toBeVisible()
  await page.getByRole('tab', { name: /^Sold/ }).click()
  await page.getByTestId('saleDetection-btn').click()
}
