/*
 * Fills in Depop's form, with a location that suits the seller's country.
 */
import type { Page } from '@playwright/test'
import { done, fieldRow, fillField, option } from '../fields'

export async function pickPlace(page: Page, typed: string, place: string): Promise<void> {
  await fieldRow(page, 'Location').click()
  await page.getByRole('textbox').fill(typed)
  // The option is found by its full label, not by what was typed: 'lond' brings up 'London,
  // England, United Kingdom'.
  await option(page, place).click()
  await done(page)
}

const PLACES = {
  US: { typed: '78701', place: 'Austin, Texas 78701, United States' },
  UK: { typed: 'lond', place: 'London, England, United Kingdom' },
}

/** On Depop's form: all that it needs beyond the copies of a complete general form. */
export async function fillDepopForm(
  page: Page,
  { country = 'US' as keyof typeof PLACES } = {},
): Promise<void> {
  await pickPlace(page, PLACES[country].typed, PLACES[country].place)
  await fillField(page, 'Shipping Price', '5.50')
}
