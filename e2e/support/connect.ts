import type { Page } from '@playwright/test'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { type SiteAccountClient, siteAccount } from './siteAccount'
import { type Backend, expect } from './test'

export function connectionCard(page: Page, marketplaceID: string) {
  return page.getByTestId(`${marketplaceID}-connection-card`).filter({ visible: true })
}

export function expectConnection(page: Page, marketplaceID: string, badge: string): Promise<void> {
  return expect(connectionCard(page, marketplaceID).getByTestId(`${marketplaceID}-badge`)).toHaveText(badge)
}

/** From any tab. */
export async function openConnections(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click()
  await page.getByRole('button', { name: 'Marketplace Connections' }).click()
  await expect(connectionCard(page, 'ebay')).toBeVisible()
}

export function pressConnect(page: Page, marketplaceID: string): Promise<void> {
  return page
    .getByRole('button', { name: new RegExp(`^(Connect|Reconnect) ${marketplaceNames(marketplaceID)}$`) })
    .click()
}

export function loginFrame(page: Page) {
  return page.frameLocator('iframe[title$="log-in"]')
}

/** On the marketplace's own log-in page, inside the app. */
export async function logInAtSite(page: Page, username: string, password = 'secret'): Promise<void> {
  const site = loginFrame(page)
  await site.getByLabel('Username or email').fill(username)
  await site.getByLabel('Password').fill(password)
  await site.getByRole('button', { name: 'Log in' }).click()
}

/** From the list of connections: logs in to a new account, unless one is named, and gives that account. */
export async function connectByLogin(
  page: Page,
  backend: Backend,
  site: SiteAccountClient['site'],
  username?: string,
): Promise<SiteAccountClient> {
  const account = siteAccount(backend.address('sites'), site, username)
  await pressConnect(page, site)
  await logInAtSite(page, account.username)
  await expectConnection(page, site, 'Active')
  return account
}

/** The second window, which `press` opens. */
export async function webAppWindow(page: Page, press: () => Promise<void>): Promise<Page> {
  const [window] = await Promise.all([page.waitForEvent('popup'), press()])
  await expect(window.getByRole('button', { name: 'Allow' })).toBeVisible()
  return window
}

/**
 * From the list of connections, for eBay, Etsy and Whatnot. A test that is not about connecting is quicker with
 * `backend.controls.connectMarketplace`.
 */
export async function connectThroughWebApp(
  page: Page,
  backend: Backend,
  site: 'ebay' | 'etsy' | 'whatnot',
  { businessPolicies = false, isBeta = false } = {},
): Promise<SiteAccountClient> {
  const account = siteAccount(backend.address('sites'), site)
  const window = await webAppWindow(page, async () => {
    await pressConnect(page, site)
    if (isBeta) await page.getByRole('button', { name: 'I Understand' }).click()
  })
  await window.getByLabel('username').fill(account.username)
  if (businessPolicies) await window.getByLabel('business policies').check()
  await answerWebApp(window, 'Allow')
  await expectConnection(page, site, 'Active')
  return account
}

/** The app closes the window as soon as it has the answer, which may be before the click is through. */
export async function answerWebApp(window: Page, answer: 'Allow' | 'Refuse'): Promise<void> {
  const closed = window.waitForEvent('close')
  await window
    .getByRole('button', { name: answer })
    .click()
    .catch((error) => {
      if (!window.isClosed()) throw error
    })
  await closed
}
