import type { Page } from '@playwright/test'
import { addDays, format } from 'date-fns'
import { chooseOption, done, fieldRow, fillField } from '../fields'

/** On Whatnot's form, which needs nothing beyond the copies of a complete general form: an auction until tomorrow. */
export async function fillWhatnotAuction(page: Page, startingPrice: string): Promise<void> {
  const tomorrow = addDays(new Date(), 1)
  await chooseOption(page, 'Sales Format', 'Anytime Auction')
  await fillField(page, 'Starting Price', startingPrice)
  await fieldRow(page, 'End Time').click()
  if (tomorrow.getDate() === 1) await page.getByRole('button', { name: 'Next month' }).click()
  await page.getByRole('button', { name: format(tomorrow, 'EEEE d MMMM yyyy') }).click()
  await done(page)
}
