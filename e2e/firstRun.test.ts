/*
 * Follows a new seller from the log-in screen through registration, connecting marketplaces and
 * the welcome to the inventory. The same walk is repeated at three screen sizes, with reloads in
 * between to show that progress is kept. The other tests cover the remembered country, a first run
 * that ends because items appear, and a second seller on the same device. Those about progress can
 * start from a seller who is signed in but has not finished the first run.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { PHONE } from './support/chromium'
import { signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

/**
 * The small phone is the hard case: the next step has to fit into 640 pixels of height without
 * scrolling.
 */
const SCREENS = {
  phone: PHONE,
  'small phone': { width: 360, height: 640 },
  tablet: { width: 820, height: 1180 },
}

/**
 * An exact name keeps Continue or Sign Up from matching a longer caption.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** The screen is sound, and its next step is in sight without scrolling. */
async function expectScreenWith(page: Page, nextStep: string) {
  // A ratio of 1 asks for the whole button, so one cut off at the lower edge fails.
  await expect(button(page, nextStep)).toBeInViewport({ ratio: 1 })
  await expectAccessible(page)
}

/**
 * Expects the registration form to be open already. The random address lets the walk be repeated
 * without meeting an account that exists.
 */
async function register(page: Page, firstName: string) {
  const entries = {
    'First name': firstName,
    'Last name': 'Reed',
    Email: `${crypto.randomUUID()}@example.com`,
    Password: 'secret',
  }
  for (const [name, text] of Object.entries(entries)) await page.getByRole('textbox', { name }).fill(text)
  await button(page, 'Sign Up').click()
}

for (const [name, viewport] of Object.entries(SCREENS)) {
  test(`a new seller goes through the first run on a ${name}`, async ({ page }) => {
    await page.setViewportSize(viewport)
    await page.goto('/')
    await expectScreenWith(page, 'Log In')

    await button(page, 'Create an account').click()
    await expectScreenWith(page, 'Sign Up')
    // Sending the empty form first brings up the messages, so the layout with errors is checked
    // for accessibility too.
    await button(page, 'Sign Up').click()
    await expect(page.getByText('First name is a required field')).toBeVisible()
    await expectAccessible(page)
    await register(page, 'Maya')

    await expect(page.getByRole('heading', { name: 'Connect your marketplaces' })).toBeVisible()
    await expect(button(page, 'Connect eBay')).toBeEnabled()
    // The account exists by now, so there must be no way back to registration.
    await expect(button(page, 'Back')).toBeHidden()
    await expectScreenWith(page, 'Continue')
    await button(page, 'Continue').click()

    await expect(page.getByText('Welcome Maya!')).toBeVisible()
    // A reload in the middle must return to the welcome and not to the marketplaces step.
    await page.reload()
    await expectScreenWith(page, 'Go to Inventory')
    await button(page, 'Go to Inventory').click()
    // More than one tab list can be on the page, and the locator has to settle on one.
    await expect(page.getByRole('tablist').last()).toBeVisible()

    // Once finished, the first run must not return: the tabs are there straight after a reload.
    await page.reload()
    await page.getByRole('tab', { name: 'Settings' }).click()
    await expectScreenWith(page, 'Account Preferences')
  })
}

test('the chosen country outlasts a restart', async ({ page }) => {
  await page.goto('/')
  // A device without a stored choice starts with the United States, which carries no BETA mark.
  await expect(page.getByRole('radio', { name: 'United States' })).toBeChecked()
  await expect(page.getByText('BETA')).toBeHidden()

  await page.getByRole('radio', { name: 'United Kingdom' }).click()
  // The choice is made before anyone logs in, so it has to be kept on the device itself.
  await page.reload()

  await expect(page.getByRole('radio', { name: 'United Kingdom' })).toBeChecked()
  await expect(page.getByText('BETA')).toBeVisible()
})

test('the first run ends by itself when the seller has an item', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { firstRun: true })
  await page.goto('/')
  await button(page, 'Continue').click()
  await expect(button(page, 'Import Items')).toBeVisible()

  // The items are added from outside while the welcome is open. The screen must notice them
  // without a press or a reload.
  await backend.controls.addDemoInventory(seller)

  await expect(page.getByRole('tab', { name: 'Settings' })).toBeVisible()
  // The end of the first run must hold after a restart as well, not just on the open page.
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Settings' })).toBeVisible()
})

test('the next seller on the device starts the first run at its beginning', async ({ page, backend }) => {
  await signInNewSeller(page, backend, { firstRun: true })
  await page.goto('/')
  // Goes past the first step and into the app before logging out, so the device holds progress
  // that could leak to the next seller.
  await button(page, 'Continue').click()
  await button(page, 'Import Items').click()
  await page.getByRole('tab', { name: 'Settings' }).click()
  await button(page, 'Log Out').click()

  await button(page, 'Create an account').click()
  await register(page, 'Noor')

  // Continue belongs to the marketplaces step. Seeing it shows that Noor did not take over the
  // progress of the seller before.
  await expect(button(page, 'Continue')).toBeVisible()
})
