import type { Page } from '@playwright/test'
import { logInAtSite } from '../connect'
import { storeAddresses } from '../shopifyStore'
import { type Backend, expect } from '../test'

/** On an item's overview, whose tile is the phone's one way to connect a store. */
export async function connectShopify(page: Page, backend: Backend, username: string): Promise<void> {
  await page.getByTestId('connect-shopify').click()
  await page.getByLabel('Store URL').fill(storeAddresses({ username }, backend.site).old)
  await page.getByTestId('save-store-url-btn').click()
  await logInAtSite(page, username)
  await expect(page.getByTestId('open-shopify-form')).toBeVisible()
  await expect(page.getByTestId('connect-shopify')).toBeHidden()
}
