import type { Page } from '@playwright/test'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { expect } from './test'

export const sheet = (page: Page) => page.getByTestId('popup')

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** A double tap: the second one hits whatever has taken the button's place by then. */
export async function pressTwice(page: Page, name: string): Promise<void> {
  const button = page.getByRole('button', { name, exact: true })
  await button.click({ trial: true })
  // By the page's own clock: on a busy machine, a tap that is sent from here may come too late for a second one.
  await button.evaluate(async (element: HTMLElement) => {
    const { x, y, width, height } = element.getBoundingClientRect()
    element.click()
    await new Promise((resolve) => setTimeout(resolve, 250))
    const inPlace = document.elementFromPoint(x + width / 2, y + height / 2)
    inPlace?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  })
}

export async function closeSheet(page: Page): Promise<void> {
  await sheet(page).getByRole('button', { name: 'Close' }).click()
  await expect(sheet(page)).toBeHidden()
}

/** An entry of the open menu, by its title. */
export const chooseEntry = (page: Page, title: string) =>
  sheet(page).getByText(title, { exact: true }).click()

/** On the overview: an entry of the three-dot menu of a marketplace, or of the item as a whole. */
export async function quickAction(page: Page, marketplaceID: string, title: string): Promise<void> {
  await press(page, `More actions for ${marketplaceNames(marketplaceID)}`)
  await chooseEntry(page, title)
}

/** On the overview. */
export async function expectStatuses(page: Page, statuses: Record<string, string>): Promise<void> {
  for (const [marketplaceID, status] of Object.entries(statuses)) {
    await expect(page.getByTestId(`${marketplaceID}-listing-status`)).toHaveText(status)
  }
}

/** On a marketplace's form: presses "List" or "Relist" and waits for the end of it. */
export async function listFromForm(page: Page, action: 'List' | 'Relist' = 'List'): Promise<void> {
  await press(page, action)
  await expect(page.getByRole('button', { name: 'Delist', exact: true })).toBeEnabled()
  await expect(sheet(page)).toBeHidden()
}

/** On a marketplace's form: the listing's page at the marketplace. */
export async function viewListing(page: Page): Promise<Page> {
  await press(page, 'More actions')
  const opening = page.context().waitForEvent('page')
  await chooseEntry(page, 'View Listing')
  const listingPage = await opening
  // A page in the background is drawn once a second, and every press waits for that.
  await page.bringToFront()
  await closeSheet(page)
  return listingPage
}
