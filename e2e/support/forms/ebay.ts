import type { Page } from '@playwright/test'
import { chooseOption, fillField, searchOption } from '../fields'

/** On eBay's form, for an account without business policies: all that it needs beyond the general form's copies. */
export async function fillEbayForm(
  page: Page,
  { shippingService = 'USPS Priority Mail (1 to 4 business days)' } = {},
): Promise<void> {
  await chooseOption(page, 'Shipping Cost Type', 'Flat: Same cost regardless of buyer location')
  await chooseOption(page, 'Handling Time', '1 Business Day')
  await fillField(page, 'Shipping Cost', '8')
  await searchOption(page, 'Shipping Service', shippingService)
  await fillField(page, 'PayPal Email', 'robin@example.com')
}

/** The same for an account with business policies. */
export async function chooseEbayPolicies(page: Page): Promise<void> {
  await chooseOption(page, 'Shipping Policy', 'Free standard shipping')
  await chooseOption(page, 'Payment Policy', 'Managed payments')
  await chooseOption(page, 'Return Policy', '30 days, buyer pays')
}
