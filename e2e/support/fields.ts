import { expect, type Page } from '@playwright/test'

/** The row of a field, by its label. */
export const fieldRow = (page: Page, label: string) =>
  page.getByRole('button', { name: `${label} View`, exact: true }).locator('..')

/** An option of the open dropdown. */
export const option = (page: Page, label: string) => page.getByTestId(`dropdown-option-label-${label}`)

export const done = (page: Page) => page.getByRole('button', { name: 'Done', exact: true }).click()

/** Goes on to the next field's editor, which must be the one of that label. */
export const nextField = (page: Page, label: string) =>
  page.getByRole('button', { name: `Next: ${label}`, exact: true }).click()

export async function fillField(page: Page, label: string, text: string): Promise<void> {
  await fieldRow(page, label).click()
  await page.getByRole('textbox').fill(text)
  await done(page)
}

export async function chooseOption(page: Page, label: string, optionLabel: string): Promise<void> {
  await fieldRow(page, label).click()
  await option(page, optionLabel).click()
  await done(page)
}

/** For a list too long to be drawn whole, or one that is looked up. */
export async function searchOption(page: Page, label: string, optionLabel: string): Promise<void> {
  await fieldRow(page, label).click()
  await page.getByRole('textbox').fill(optionLabel)
  // The search moves the rows under the pointer. It has settled when its hit is in bold.
  await expect(option(page, optionLabel).getByText(optionLabel, { exact: true })).toHaveCSS(
    'font-weight',
    '700',
  )
  await option(page, optionLabel).click()
  await done(page)
}
