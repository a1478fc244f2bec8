/*
 * Walks a signed-in seller through the Settings tab in a browser, then checks how the app starts
 * at addresses it cannot use. The tests share two small page helpers but no state, since a new
 * seller is signed in for each. Failures are planted through `backend.controls` before the step
 * that must meet them, and stored documents are read back the same way to confirm what the screen
 * claims.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { signInNewSeller, trackedEvents } from './support/seller'
import { expect, test } from './support/test'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openSettings(page: Page) {
  await page.goto('/')
  await page.getByRole('tab', { name: 'Settings' }).click()
}

/**
 * The wait for the new page starts before the click and is deliberately not awaited there.
 * Awaiting it first would block the click, and starting it afterwards could miss a page that opens
 * at once.
 */
async function pageOpenedBy(page: Page, name: string) {
  const opened = page.context().waitForEvent('page')
  await button(page, name).click()
  return opened
}

test('a seller in the UK finds help and changes their name', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  // A function, so that the document is fetched when called, after the save, and not at this
  // point.
  const profile = () => backend.controls.getDocument(seller, `users/${seller.uid}`)
  await openSettings(page)
  await expect(await pageOpenedBy(page, 'Help Centre')).toHaveURL(`${backend.address('webApp')}/eu/en/`)
  await expect(await pageOpenedBy(page, 'Help')).toHaveURL(/messenger/)
  await expect
    .poll(() => trackedEvents(backend, seller, 'Navigation Bar Clicked'))
    .toMatchObject([{ action: 'settings', platform: 'mobile' }])

  await button(page, 'Account Preferences').click()
  await expect(page.getByText('United Kingdom')).toBeVisible()
  await backend.controls.addFault(seller, { effect: 'refuseWrites' })
  await page.getByRole('textbox', { name: 'First name' }).fill(' Imogen ')
  await button(page, 'Save').click()
  await expect(page.getByRole('alert')).toBeVisible()
  await expectAccessible(page)

  // The form keeps what was typed through the refused save, so the second press needs no new
  // input. The spaces around ' Imogen ' are gone in the stored name.
  await backend.controls.clearFaults(seller)
  await button(page, 'Save').click()
  await expect(page.getByText('Your name is saved.')).toBeVisible()
  expect(await profile()).toMatchObject({ firstName: 'Imogen' })

  const website = await pageOpenedBy(page, 'Manage your account on our website')
  await expect(website.getByText(`Signed in as ${seller.email}`)).toBeVisible()

  await page.getByRole('tab', { name: 'Settings' }).click()
  await expect(button(page, 'Log Out')).toBeVisible()
})

test('a refused deletion leaves the seller signed in, and an accepted one ends at the log-in', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  await backend.controls.addDemoInventory(seller)
  // With `times: 1` the fault is used up by the first deletion, so the second attempt goes through
  // without `clearFaults`.
  await backend.controls.addFault(seller, {
    path: '/api/rest/v1/user',
    effect: 'fail',
    status: 500,
    times: 1,
  })
  await openSettings(page)
  await button(page, 'Account Preferences').click()

  await button(page, 'Delete Account').click()
  await expectAccessible(page)
  await button(page, 'Yes, delete my account').click()
  await expect(page.getByRole('dialog')).toContainText('The server could not do that.')
  await button(page, 'Close').click()

  await button(page, 'Delete Account').click()
  await button(page, 'Yes, delete my account').click()
  await expect(button(page, 'Log In')).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
  expect(await backend.controls.listDocuments(seller, `users/${seller.uid}/items`)).toEqual([])
})

test('an address that leads nowhere starts the app as usual', async ({ page, backend }) => {
  await page.goto('/sales')
  await expect(button(page, 'Log In')).toBeVisible()

  await signInNewSeller(page, backend, { flags: { MOB_SEND_OFFERS: false } })
  // A lone `%` is a malformed escape, on which `decodeURIComponent` throws; the app must still
  // reach its tabs.
  for (const path of [
    '/offers?screen=%',
    '/connect/success',
    '/MarketplaceConnection?marketplaceID=nowhere',
  ]) {
    await page.goto(path)
    await expect(page.getByRole('tab', { name: 'Settings' })).toBeVisible()
  }
})
