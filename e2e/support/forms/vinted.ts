import type { Page } from '@playwright/test'
import { chooseOption } from '../fields'
import { addPhotos } from '../photos'

/** On Vinted's form, with the account connected: all that it needs beyond the copies of a complete general form. */
export async function fillVintedForm(page: Page, { packageSize = 'Medium' } = {}): Promise<void> {
  // Vinted wants three photos.
  await addPhotos(page, 'sweater')
  await chooseOption(page, 'Package Size', packageSize)
}
