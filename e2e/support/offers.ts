import type { Page } from '@playwright/test'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { SiteAccountClient } from './siteAccount'

export const offersTab = (page: Page) => page.getByRole('tab', { name: 'Send Offers' })

export const percentageInput = (page: Page) => page.getByTestId('percentageOff-input')

export const sendButton = (page: Page) => page.getByRole('button', { name: /^Send Offers \(\d+\)$/ })

export const selectAll = (page: Page) => page.getByRole('switch', { name: 'Select all on this page' }).click()

/** From the offers tab's first screen. */
export function openOffersOn(page: Page, marketplaceID: string): Promise<void> {
  return page.getByRole('button', { name: marketplaceNames(marketplaceID), exact: true }).click()
}

/** What the site has recorded, by the listing's title: one line for each offer that a buyer got. */
export async function offersAt(account: SiteAccountClient): Promise<Record<string, string[]>> {
  const entries = (await account.listings()).flatMap(({ title, offers }) =>
    offers ? [[title, offers.map(({ price, note }) => (note ? `${price} ${note}` : price))]] : [],
  )
  return Object.fromEntries(entries)
}
