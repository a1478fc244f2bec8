import type { Page } from '@playwright/test'
import { chooseOption, fillField, searchOption } from '../fields'
import { JACKET_TITLE } from './general'

/** On Facebook's form: all that it needs beyond the copies of a complete general form. */
export async function fillFacebookForm(page: Page, { title = JACKET_TITLE } = {}): Promise<void> {
  await fillField(page, 'Title', title)
  await chooseOption(page, 'Condition', 'Used - Good')
  await chooseOption(page, 'Delivery Method', 'Local pickup only')
  await searchOption(page, 'Location', 'Austin, Texas, United States')
}
