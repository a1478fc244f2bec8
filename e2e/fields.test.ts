/*
 * Exercises the form fields on a kit page, apart from any real marketplace form. Buttons on that
 * page load a named set of values, and the page prints its current values as JSON, so a test can
 * compare what a row displays with what is stored. The tests walk through the editors in sequence,
 * switch to UK units, bring copies of a value back in step, open editors on odd data and take a
 * source of options down. Each starts with openFields, which signs in a seller and loads one set.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { done, fieldRow, fillField, nextField, option } from './support/fields'
import { pressTwice } from './support/listing'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

/**
 * With a string the name must match in full. Playwright ignores exact for a regular expression, so
 * the date patterns below have to be strict themselves.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
const input = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
/**
 * Parses the values as the page prints them at this moment. It does not wait for a change, so
 * callers first wait for a row or another sign that the entry has arrived.
 */
const stored = async (page: Page) => JSON.parse(await page.getByTestId('stored-values').innerText())

async function openFields(page: Page, backend: Backend, state: string, countryCode: 'US' | 'UK' = 'US') {
  const seller = await signInNewSeller(page, backend, { countryCode })
  await page.goto('/kit/fields')
  // Waits for the rows to be drawn before a set of values is loaded.
  await expect(fieldRow(page, 'Quantity')).toBeVisible()
  await press(page, state)
  return seller
}

test('a seller walks a form from editor to editor, and its rows show what was entered', async ({
  page,
  backend,
}) => {
  await openFields(page, backend, 'Wrong')
  // Checks the editor that is open now, then moves on to the named one. Plain nextField calls skip
  // that check.
  const next = async (label: string) => {
    await expectAccessible(page)
    await nextField(page, label)
  }

  await expectAccessible(page)
  await fieldRow(page, 'Title').click()
  // The missing title is reported on opening, and the first typing must clear the message.
  await expect(page.getByRole('alert')).toHaveText('Title is a required field')
  await page.keyboard.type('Wool Coat')
  await expect(page.getByRole('alert')).toHaveCount(0)
  await expect(page.getByText('9 / 80 characters')).toBeVisible()
  await next('Description')
  await page.keyboard.type('Warm\nDry')
  await nextField(page, "Men's Size [EU 1.5]")
  await page.keyboard.type('48')
  await nextField(page, 'Listing Price')
  // The minus sign and the letter are dropped and the third decimal is cut, not rounded:
  // -12x34.567 is stored as 1234.56.
  await page.keyboard.type('-12x34.567')
  await nextField(page, 'Quantity')
  // Deleting leaves 1 in the field instead of nothing. The next typing takes its place and loses
  // its letters, so "4 coats" is stored as 4 and not as 14.
  await page.keyboard.press('Backspace')
  await expect(input(page, 'Quantity')).toHaveValue('1')
  await page.keyboard.type('4 coats')
  await nextField(page, 'Package Weight')
  // 16 ounces make a pound, so 20 ounces appear on the row as 1 lb 4 oz.
  await input(page, 'Ounces').fill('20')
  await next('Package Dimensions')
  // Rounded up to 3 in on the row. The two sides left blank appear as 0.
  await input(page, 'Length').fill('2.5')
  await nextField(page, 'Accept Returns')
  await page.getByRole('switch').click()
  await next('Condition')
  // The pointer goes down on an option while the search for "e" is still narrowing the list. Poor
  // has no "e" and disappears during the press, which moves the rows, yet the release must still
  // choose an option: the stored condition is 2.
  await option(page, 'Pre-Owned').hover()
  await page.keyboard.type('e')
  await page.mouse.down()
  // The search settles under the finger.
  await expect(option(page, 'Poor')).toHaveCount(0)
  await page.mouse.up()
  await next('Styles')
  await option(page, 'Boho').click()
  await option(page, 'Casual').click()
  // Two styles are the limit, so the remaining ones are disabled after the second choice.
  await expect(page.getByRole('button', { name: 'Western' })).toBeDisabled()
  await next('Storage Bin')
  await expect(option(page, 'Bin 1')).toBeVisible()
  // The list draws just the rows near the visible part. There are bins up to at least number 1999,
  // and drawing them all would make the editor slow to open.
  expect(await page.getByTestId('sample.bin-option').count()).toBeLessThan(40)
  await option(page, 'Bin 3').hover()
  await page.mouse.down()
  // The row fades while it is held, which proves that the press was noticed before the wheel turns
  // it into a scroll.
  await expect(option(page, 'Bin 3').locator('..')).not.toHaveCSS('opacity', '1')
  await page.mouse.wheel(0, 300)
  await page.mouse.up()
  // The search disregards the space: "n1999" finds Bin 1999.
  await input(page, 'Storage Bin').fill('n1999')
  // An assistive tool presses without a touch.
  await option(page, 'Bin 1999').dispatchEvent('click')
  await nextField(page, 'Primary Color')
  await page.keyboard.type('red')
  await expect(option(page, 'Blue')).toHaveCount(0)
  // A second quick press on a single choice must not undo the first, and red is still stored at
  // the end.
  await option(page, 'Red').dblclick()
  await nextField(page, 'Secondary Color')
  // A colour taken as the primary one is no longer offered as the secondary one.
  await expect(option(page, 'Red')).toHaveCount(0)
  await option(page, 'Cream').click()
  await nextField(page, 'Tags')
  // Each comma closes a tag. RED repeats red in another case and is dropped, which leaves four
  // tags. The Poshmark limit of 3 only brings a notice: all four are stored, and the row reads
  // red(+3 more).
  await page.keyboard.type('red,RED,wool,coat,warm,')
  await expect(page.getByText('On Poshmark the maximum number of tags is 3. Only the first 3')).toBeVisible()
  await next('Materials')
  // Enter closes an entry just as a comma does. The hyphen brings a warning from Etsy's rules, but
  // the material is stored all the same.
  await page.keyboard.type('faux-fur\n')
  await expect(page.getByText('Etsy does not accept materials with special characters.')).toBeVisible()
  await next('Date Listed')
  await next('Auction Ends')
  await expectAccessible(page)
  await done(page)

  await expect(fieldRow(page, 'Listing Price')).toContainText('$1,234.56')
  await expect(fieldRow(page, 'Package Weight')).toContainText('1 lb 4 oz')
  await expect(fieldRow(page, 'Package Dimensions')).toContainText('3 in x 0 in x 0 in')
  await expect(fieldRow(page, 'Tags')).toContainText('red(+3 more)')
  // Compares the listed keys alone, so other values printed by the page do not matter.
  expect(await stored(page)).toMatchObject({
    generalDetails: { title: 'Wool Coat', quantity: '4' },
    sample: {
      description: 'Warm\nDry',
      "Men's Size [EU 1.5]": '48',
      price: '1234.56',
      returns: 'ReturnsAccepted',
      condition: 2,
      styles: ['boho', 'casual'],
      bin: 'bin 1999',
      primaryColor: 'red',
      secondaryColor: 'cream',
      tags: ['red', 'wool', 'coat', 'warm'],
      materials: ['faux-fur'],
    },
  })
})

test('a UK seller gets pounds sterling, kilograms and colours, and picks days and times', async ({
  page,
  backend,
}) => {
  await openFields(page, backend, 'Filled', 'UK')
  await expect(fieldRow(page, 'Listing Price')).toContainText('£1,234.50')
  await expect(fieldRow(page, 'Package Dimensions')).toContainText('14 cm x 11 cm x 3 cm')
  await expect(fieldRow(page, 'Primary Colour')).toContainText('Blue')

  await fieldRow(page, 'Package Weight').click()
  // The field keeps the name Ounces but takes grams here. 2500 carries 2 kg over to the 1 kg
  // already there and leaves 500, hence 3 kg 500 gr.
  await input(page, 'Ounces').fill('2500')
  await done(page)
  await expect(fieldRow(page, 'Package Weight')).toContainText('3 kg 500 gr')

  await fieldRow(page, 'Date Listed').click()
  // The leading space in the pattern keeps 13 and 23 March from matching. The same holds for the
  // other two dates.
  await expect(page.getByRole('button', { name: / 3 March/ })).toBeDisabled()
  await press(page, / 5 March/)
  await nextField(page, 'Auction Ends')
  await press(page, 'Next month')
  await press(page, / 5 February/)
  await input(page, 'Hours').fill('3')
  // Minutes stop at 59, so 75 gives 03:59 and does not run over into the next hour.
  await input(page, 'Minutes').fill('75')
  await done(page)
  // The two rows write their dates in different orders: 3/5/2024 is 5 March, and 05/2/2024 is 5
  // February.
  await expect(fieldRow(page, 'Date Listed')).toContainText('3/5/2024')
  await expect(fieldRow(page, 'Auction Ends')).toContainText('05/2/2024 - 03:59 pm')
})

test("a marketplace's copy is reset alone, and a general value updates all its copies", async ({
  page,
  backend,
}) => {
  await openFields(page, backend, 'Filled')
  // Presses the button for the action, confirms it, and waits until the button is gone, which is
  // the sign that the copy and the general value agree again.
  const bringInStep = async (caption: string) => {
    await press(page, `${caption} Button`)
    await press(page, `Yes, ${caption.toLowerCase()}`)
    await expect(page.getByRole('button', { name: `${caption} Button` })).toHaveCount(0)
    await done(page)
  }

  await fieldRow(page, 'eBay Title').click()
  await bringInStep('Reset')
  await expect(fieldRow(page, 'eBay Title')).toContainText('Denim Trucker Jacket')
  // Resetting the eBay title must not create or touch anything for Etsy.
  expect((await stored(page)).listings.etsy).toBeUndefined()

  await fieldRow(page, 'Title').click()
  // The text lands at the end of the existing title because the editor opens with the cursor
  // there.
  await page.keyboard.type(' XL')
  await bringInStep('Update')
  expect((await stored(page)).listings.etsy.overrides.title).toBe('Denim Trucker Jacket, Medium Wash XL')

  await fillField(page, 'Poshmark Quantity', '9')
  // A string has to match the whole text of the row, so the entered 9 must have been brought down
  // to 5.
  await expect(fieldRow(page, 'Poshmark Quantity')).toHaveText('Poshmark Quantity5')
})

test('every editor opens on a value of the wrong type', async ({ page, backend }) => {
  await openFields(page, backend, 'Odd data')
  // A shipping label has no editor without a weight.
  const rows = await page.getByRole('button', { name: /(?<!Shipping Label) View$/, disabled: false }).all()
  // The list of rows is taken once, without waiting. Were it empty, the loop would pass without
  // testing anything.
  expect(rows.length).toBeGreaterThan(15)
  for (const row of rows) {
    await row.click()
    await done(page)
  }
  await expect(fieldRow(page, 'Title')).toContainText('🧥')

  await press(page, 'Disabled')
  await expect(fieldRow(page, 'Title')).toBeDisabled()
  await expectAccessible(page)
})

test('a source of options that is down says so, and the value stays until it is back', async ({
  page,
  backend,
}) => {
  const seller = await openFields(page, backend, 'Empty')
  // The fault has to be in place before the filled values are loaded, or the brands could already
  // have been fetched. Starting from the empty set gives room for that.
  await backend.controls.addFault(seller, { path: '/api/rest/v1/brand/*', effect: 'fail', status: 503 })
  await press(page, 'Filled')

  await fieldRow(page, 'Brand').click()
  await expect(page.getByRole('alert')).toBeVisible()
  await expectAccessible(page)
  await backend.controls.clearFaults(seller)
  await pressTwice(page, 'Try Again')

  // The stored brand must survive the failed look-up and be back in its field once the options
  // arrive.
  await expect(input(page, 'Brand')).toHaveValue('Northline')
  await expect(page.getByRole('alert')).toHaveCount(0)
  await done(page)
  await expect(fieldRow(page, 'Brand')).toContainText('Northline')
})
