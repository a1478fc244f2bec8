import type { Page } from '@playwright/test'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { openForm, openItem } from '../editor'

/** The demo shop's item that is complete for every marketplace and listed on none. */
export const DRAFT_ID = 'demo_dress'

/** Starts the app anew, so that it reads the seller's connections as they are now. */
export async function openDraft(page: Page, marketplaceID: Marketplace): Promise<void> {
  await page.goto('/')
  await page.getByRole('searchbox').fill('Sundress')
  await openItem(page, 'Green Polka Dot Sundress')
  await openForm(page, marketplaceID)
}
