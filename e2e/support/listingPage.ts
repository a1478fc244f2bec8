import type { Page } from '@playwright/test'
import { expect } from './test'

/** On a listing's page at a local marketplace: the values that stand beside these captions. */
export async function expectListingShows(listing: Page, facts: Record<string, string>): Promise<void> {
  await expect(listing.getByRole('term').first()).toBeVisible()
  const captions = await listing.getByRole('term').allTextContents()
  const values = await listing.getByRole('definition').allTextContents()
  expect(Object.fromEntries(captions.map((caption, index) => [caption, values[index]]))).toMatchObject(facts)
}

/** On a live listing's page. */
export async function actAsBuyer(listing: Page, buyer: string, action: 'Like' | 'Buy'): Promise<void> {
  await listing.bringToFront()
  await listing.getByLabel('Buyer’s name').fill(buyer)
  await listing.getByRole('button', { name: `${action} as this buyer` }).click()
  await expect(listing.getByText(action === 'Like' ? 'Liked by' : 'This item has been sold.')).toBeVisible()
}
