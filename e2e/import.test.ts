/*
 * Drives the Import tab in a browser, where the web app runs inside a frame titled `Import`,
 * against a backend whose faults and inventory the tests control. The first test follows the
 * frame's address and token through a failure, a retry and a second visit. The other two go
 * through a seller's first run and differ in what follows the finished import: no items, or three.
 */
import { expectAccessible } from './support/accessibility'
import { cards } from './support/inventory'
import { recorded, signInNewSeller } from './support/seller'
import { expect, test } from './support/test'

test('the import tab opens the web app with a fresh token at each try and each visit', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  // Set before `goto`, so the first token request already fails and the tab has to offer `Try
  // Again`.
  await backend.controls.addFault(seller, { path: '/api/user/token', effect: 'fail', status: 500 })
  const frame = page.getByTitle('Import')
  const importPage = frame.contentFrame()
  await page.goto('/')

  await page.getByRole('tab', { name: 'Import' }).click()
  await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible()
  await expectAccessible(page)
  await backend.controls.clearFaults(seller)
  await page.getByRole('button', { name: 'Try Again' }).click()

  await expect(importPage.getByText('Import your listings')).toBeVisible()
  const address = String(await frame.getAttribute('src'))
  const token = String(new URL(address).searchParams.get('token'))
  expect(address).toBe(
    `${backend.address('webApp')}/connect?pfc=US&__trx_pfc=US&redirect=%2Fimport-mobile&token=${token}&userID=${seller.uid}`,
  )
  await expectAccessible(page)

  await importPage.getByRole('button', { name: 'Connect marketplaces' }).click()
  await expect(page.getByRole('button', { name: 'Connect eBay' })).toBeVisible()
  await expect(page.getByRole('button', { name: /Connect Poshmark|Continue/ })).toBeHidden()
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(importPage.getByText('Import your listings')).toBeVisible()

  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByRole('tab', { name: 'Import' }).click()
  await expect(importPage.getByText('Import your listings')).toBeVisible()
  // An unchanged `src` would mean that the token of the first visit was used again.
  await expect(frame).not.toHaveAttribute('src', address)

  const logs = async () => JSON.stringify(await recorded(backend, 'logs', seller))
  // Waits until the log tells of the token request; before that, the absence of the token would
  // prove nothing.
  await expect.poll(logs).toContain('/api/user/token')
  expect(await logs()).not.toContain(token)
})

test('a first import that takes too long tells the seller so, and ends the first run', async ({
  page,
  backend,
}) => {
  await signInNewSeller(page, backend, { firstRun: true })
  // Installed before the page loads, so that its timers run on the fake clock, which
  // `fastForward('02:00')` moves by two minutes.
  await page.clock.install()
  await page.goto('/')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Import Items' }).click()

  await page.getByTitle('Import').contentFrame().getByRole('button', { name: 'Finish the import' }).click()
  await expect(page.getByText('Importing', { exact: true })).toBeVisible()
  await page.clock.fastForward('02:00')

  await expect(page.getByText('Your items are still being imported.')).toBeVisible()
  // The reload shows that the end of the first run was kept: the tabs appear instead of the
  // first-run screens.
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Settings' })).toBeVisible()
})

test('a first import ends on the inventory once its items can be found', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { firstRun: true })
  await page.goto('/')
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByRole('button', { name: 'Import Items' }).click()

  await page.getByTitle('Import').contentFrame().getByRole('button', { name: 'Finish the import' }).click()
  await expect(page.getByText('Importing', { exact: true })).toBeVisible()
  // Added after `Importing` shows, so that the items turn up while the app is waiting for them.
  await backend.controls.addGeneratedInventory(seller, 3)

  await expect(cards(page)).toHaveCount(3)
  await expect(page.getByText('Your items are still being imported.')).toBeHidden()
})
