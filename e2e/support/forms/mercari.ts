import type { Page } from '@playwright/test'
import { chooseOption, done, fieldRow } from '../fields'
import { expect } from '../test'

/** The options of the open editor of "Shipping Label". */
export const shippingLabels = (page: Page) => page.getByTestId(/carrierId-option$/)

/** On Mercari's form, with the account connected: all that it needs beyond the copies of a complete general form. */
export async function fillMercariForm(page: Page, { service = 'USPS Ground Advantage' } = {}): Promise<void> {
  await expect(fieldRow(page, 'Ships From')).toContainText(/\d{5}/)
  await chooseOption(page, 'Delivery Method', 'Standard shipping')
  await chooseOption(page, 'Who will pay for delivery?', 'Buyer pays')
  await fieldRow(page, 'Shipping Label').click()
  await shippingLabels(page).filter({ hasText: service }).click()
  await done(page)
}
