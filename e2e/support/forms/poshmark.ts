import type { Page } from '@playwright/test'
import { fillField } from '../fields'

/** On Poshmark's form: all that it needs beyond the copies of a complete general form. */
export async function fillPoshmarkForm(page: Page, { originalPrice = '120' } = {}): Promise<void> {
  await fillField(page, 'Original Price', originalPrice)
}
