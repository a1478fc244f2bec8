import type { Page } from '@playwright/test'
import { chooseOption, searchOption } from '../fields'

/** On Facebook's form: all that it needs beyond the copies of a complete general form. */
export async function fillFacebookForm(page: Page): Promise<void> {
  await chooseOption(page, 'Condition', 'Used - Good')
  await chooseOption(page, 'Delivery Method', 'Local pickup only')
  await searchOption(page, 'Location', 'Austin, Texas, United States')
}
