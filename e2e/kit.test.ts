/*
 * Checks the component page for accessibility and for the size of its press areas. Each test
 * starts on a freshly loaded page; the first goes through the page as a whole and then opens the
 * popup samples one after another, closing each before the next.
 */
import { expectAccessible } from './support/accessibility'
import { expect, test } from './support/test'

test.beforeEach(({ page }) => page.goto('/kit'))

test('every component and every popup view is accessible', async ({ page }) => {
  await expect(page.getByTestId('logo-etsy')).toHaveCSS('height', '32px')
  await expect(page.getByTestId('logo-wallapop')).toHaveCount(0)
  await page.getByTestId('kit-Pictures').scrollIntoViewIfNeeded()
  // Waits until no picture is loading, so that the check sees the finished page.
  await expect(page.getByTestId('image-loader')).toHaveCount(0)
  await expectAccessible(page)

  const sheet = page.getByRole('dialog')
  await page.getByRole('button', { name: 'An unknown view' }).click()
  // A view that is not known must open no dialog at all.
  await expect(sheet).toBeHidden()

  for (const sample of await page.getByTestId('kit-popup-views').getByRole('button').all()) {
    await sample.click()
    await expect(sheet).toBeVisible()
    await expectAccessible(page, '[role=dialog]')
    await sheet.getByRole('button', { name: 'Close', exact: true }).click()
  }
})

test('small controls can be pressed in an area of 44 by 44', async ({ page }) => {
  const controls = [
    page.getByRole('button', { name: 'small' }),
    page.getByRole('button', { name: 'Show password' }),
    page.getByRole('button', { name: 'Dismiss' }),
    page.getByRole('switch', { name: 'First', exact: true }),
    page.getByRole('switch', { name: 'First switch' }),
    page.getByRole('radio', { name: 'Oldest' }),
  ]
  for (const control of controls) {
    const hits = await control.evaluate((element) => {
      element.scrollIntoView({ block: 'center' })
      const { x, y, width, height } = element.getBoundingClientRect()
      // An area of 44 reaches 22 to each side of the centre, so points 21 away lie just inside: a
      // centre at 100, 100 is tried at 79, 79 and 121, 121.
      return [-21, 21].map((offset) =>
        element.contains(document.elementFromPoint(x + width / 2 + offset, y + height / 2 + offset)),
      )
    })
    expect(hits, String(control)).toEqual([true, true])
  }
})
