import type { Page } from '@playwright/test'
import { done, fieldRow, fillField, option } from '../fields'

export async function pickPlace(page: Page, typed: string, place: string): Promise<void> {
  await fieldRow(page, 'Location').click()
  await page.getByRole('textbox').fill(typed)
  await option(page, place).click()
  await done(page)
}

/** On a US seller's Depop form: all that it needs beyond the copies of a complete general form. */
export async function fillDepopForm(page: Page, { shippingPrice = '5.50' } = {}): Promise<void> {
  await pickPlace(page, '78701', 'Austin, Texas 78701, United States')
  await fillField(page, 'Shipping Price', shippingPrice)
}
