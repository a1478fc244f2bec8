import path from 'node:path'
import { expect, type FileChooser, type Page } from '@playwright/test'
import { done } from './fields'

/** One of the demo inventory's photos, such as "jacket" or "bag". */
export const demoPhoto = (name: string) => path.join(__dirname, '../../backend/demo/photos', `${name}.jpg`)

/** From the general form or a marketplace's. */
export const openPhotos = (page: Page) => page.getByRole('button', { name: 'Add Photos View' }).click()

export const photoTiles = (page: Page) => page.getByTestId('photo-tile')

/** On the photo screen: hands files to the chooser and closes its sheet. The uploads may still be running. */
export async function choosePhotos(page: Page, files: Parameters<FileChooser['setFiles']>[0]): Promise<void> {
  const before = await photoTiles(page).count()
  await page.getByTestId('upload-button').click()
  const opening = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Choose From Library' }).click()
  await (await opening).setFiles(files)
  await expect(photoTiles(page)).not.toHaveCount(before)
  // The sheet closes by itself when the field is full.
  if (await page.getByTestId('upload-button').isEnabled()) {
    await page.getByRole('button', { name: 'Close', exact: true }).click()
  }
}

export const photosAtRest = (page: Page) =>
  expect(page.getByTestId('Media Screen').getByRole('progressbar')).toHaveCount(0, { timeout: 30_000 })

/** From a form and back to it, with demo photos by their names uploaded. */
export async function addPhotos(page: Page, ...names: string[]): Promise<void> {
  await openPhotos(page)
  await choosePhotos(page, names.map(demoPhoto))
  await photosAtRest(page)
  await done(page)
}
