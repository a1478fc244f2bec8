import type { Page } from '@playwright/test'
import { chooseOption, done, fieldRow } from '../fields'

/** On Etsy's form: all that it needs beyond the copies of a complete general form. */
export async function fillEtsyForm(page: Page, { country = 'US' } = {}): Promise<void> {
  await fieldRow(page, 'Listing Type').click()
  await page.getByRole('switch', { name: 'Physical Item' }).click()
  await done(page)
  await chooseOption(page, country === 'UK' ? 'Delivery Profile' : 'Shipping Profile', 'Standard')
  await chooseOption(page, 'Policies', 'Accept Returns / Accept Exchanges / 30days')
  await chooseOption(page, 'Renewal options', 'Automatic')
  await chooseOption(page, 'Listing State', 'Live Listing')
}
