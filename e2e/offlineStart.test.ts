/*
 * Cuts the app off from its outside hosts and moves the page's clock on, to prove that neither the
 * session nor an unsaved edit is lost. The order matters: the app is loaded online, cut off, aged
 * by two hours and reloaded, and the same form is saved again once the network is back.
 */
import type { Page } from '@playwright/test'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { openNewItem, saveButton } from './support/editor'
import { fieldRow, fillField } from './support/fields'
import { signInNewSeller } from './support/seller'
import { type Backend, expect, test } from './support/test'

const TITLE = 'Waxed Field Jacket'

/** The app's own files still load, as they do on a phone. Gives the way back. */
async function loseNetwork(page: Page, backend: Backend) {
  // `unroute` finds the handler by this same function object, so both calls must share it.
  const isOutside = (url: URL) => url.origin !== backend.address('app')
  await page.route(isOutside, (route) => route.abort('internetdisconnected'))
  return () => page.unroute(isOutside)
}

/** In steps, so that what each timer starts can end before the next one is due. */
async function letMinutesPass(page: Page, minutes: number) {
  // Five minutes make 30 steps of ten seconds.
  for (let step = 0; step < minutes * 6; step++) await page.clock.fastForward(10_000)
}

test('a seller who opens the app offline, hours later, stays signed in and keeps their edits', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  // Installed before the app loads, so that its timers run on the clock the test moves.
  await page.clock.install()
  await page.goto('/')
  await expect(page.getByRole('tab', { name: 'Settings' })).toBeVisible()

  const regainNetwork = await loseNetwork(page, backend)
  await page.clock.fastForward('02:00:00')
  await page.reload()
  await openNewItem(page)
  await fillField(page, 'Title', TITLE)
  await saveButton(page).click()
  await expect(page.getByTestId('save-failure')).toContainText(errorMessagesDict.networkError)
  await letMinutesPass(page, 5)
  await expect(fieldRow(page, 'Title')).toContainText(TITLE)
  await expect(fieldRow(page, 'Post Code')).toBeVisible()

  await regainNetwork()
  await saveButton(page).click()
  // One document, not two: the save that failed offline left no extra item behind.
  await expect
    .poll(() => backend.controls.listDocuments(seller, `users/${seller.uid}/items`), { timeout: 45_000 })
    .toHaveLength(1)
})
