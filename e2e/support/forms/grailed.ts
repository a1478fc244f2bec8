import type { Page } from '@playwright/test'
import { chooseOption } from '../fields'

/** The addresses of every account on the local site: verified, not verified, and without Grailed's labels. */
export const GRAILED_ADDRESSES = {
  home: 'Home 12 Alder Street',
  studio: 'Studio 480 Mill Lane',
  abroad: 'Cabin 7 Harbour Road',
}

/** On Grailed's form: all that it needs beyond the copies of a complete general form. */
export async function fillGrailedForm(page: Page): Promise<void> {
  await chooseOption(page, 'Shipping From', GRAILED_ADDRESSES.home)
}
