import type { Page } from '@playwright/test'
import { chooseOption, done } from '../fields'
import { press } from '../listing'
import { choosePhotos, demoPhoto, openPhotos, photosAtRest } from '../photos'
import { expect } from '../test'

export const photosTick = (page: Page) => page.getByRole('switch', { name: /^My photos meet/ })

/** Confirms category and brand as they stand, and waits for the draft. */
export async function confirmDraft(page: Page): Promise<void> {
  await press(page, 'Continue')
  await expect(page.getByRole('button', { name: 'Edit', exact: true })).toBeVisible()
}

/** On Vestiaire's form: all that it needs beyond the copies of a complete general form with two photos. */
export async function fillVestiaireForm(page: Page): Promise<void> {
  await confirmDraft(page)
  await openPhotos(page)
  await choosePhotos(page, demoPhoto('sweater'))
  await photosAtRest(page)
  await photosTick(page).click()
  await done(page)
  await chooseOption(page, 'Size Type', 'Letter')
  await chooseOption(page, 'Size', 'M')
  await chooseOption(page, 'Color', 'Blue')
  await chooseOption(page, 'Address', 'Home, 12 Alder Street')
}
