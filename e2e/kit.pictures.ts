// `npm run kit:store` before a change, `npm run kit:compare` after it.
import { expect, test } from './support/test'

const fileName = (title: string | null) => `${title}.png`

test.beforeEach(({ page }) => page.goto('/kit'))

test('the sections look as they did', async ({ page }) => {
  // Tall enough for the longest section: what the page has scrolled away is missing from a picture.
  await page.setViewportSize({ width: 390, height: 3000 })
  await page.getByTestId('kit-Pictures').scrollIntoViewIfNeeded()
  await expect(page.getByTestId('image-loader')).toHaveCount(0)

  for (const section of await page.getByTestId('kit-sections').locator('> * > *').all()) {
    const title = await section.getByRole('heading').first().textContent()
    await expect.soft(section).toHaveScreenshot(fileName(title))
  }
})

test('the popup views look as they did', async ({ page }) => {
  const samples = page.getByTestId('kit-popup-views').getByRole('button')
  const sheet = page.getByTestId('popup')
  await samples.first().waitFor()

  for (const sample of await samples.all()) {
    await sample.click()
    await expect.soft(sheet).toHaveScreenshot(['popups', fileName(await sample.textContent())])
    await sheet.getByRole('button', { name: 'Close', exact: true }).click()
  }
})
