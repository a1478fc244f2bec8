/*
 * Prepares a seller whose inventory and marketplace accounts are filled with demo data, and offers
 * checks on them. `openShop` comes first: the username it gets from `addDemoShop` ties together
 * the log-ins, the account clients from `at` and the listings that `liveTitles` reads.
 */
import type { Page } from '@playwright/test'
import { DEMO_INVENTORY } from '../../backend/demo/demoInventory'
import type { FlagSwitches } from '../../backend/services/SellerFlags'
import { connectByLogin, openConnections } from './connect'
import { findAndOpenItem } from './editor'
import { closeSheet, sheet } from './listing'
import { signInNewSeller } from './seller'
import { type SiteAccountClient, siteAccount } from './siteAccount'
import { type Backend, expect } from './test'

interface Options {
  loggedInAt?: ('poshmark' | 'mercari')[]
  flags?: FlagSwitches
}

/** A seller with the demo shop, in front of the inventory. */
export async function openShop(page: Page, backend: Backend, { loggedInAt = [], flags }: Options = {}) {
  const seller = await signInNewSeller(page, backend, { flags })
  const username = await backend.controls.addDemoShop(seller)
  // Loads the app again now that the demo shop has been added.
  await page.goto('/')
  // `connectByLogin` starts from the list of connections, so that list is opened once, before the
  // loop.
  if (loggedInAt.length) await openConnections(page)
  for (const site of loggedInAt) await connectByLogin(page, backend, site, username)
  await page.getByRole('tab', { name: 'Inventory' }).click()

  return {
    seller,
    at: (site: SiteAccountClient['site']) => siteAccount(backend.address('sites'), site, username),
    open: (name: string) => openDemoItem(page, name),
  }
}

export async function openDemoItem(page: Page, name: string) {
  const { sku = '', title = '' } = DEMO_INVENTORY[name] ?? {}
  await findAndOpenItem(page, { sku, title })
}

export async function liveTitles(account: SiteAccountClient, word: string) {
  const listings = await account.listings()
  return listings
    .filter(({ status, title }) => status === 'live' && title.includes(word))
    .map(({ title }) => title)
}

export async function expectTold(page: Page, ...messages: string[]) {
  // An array in `toContainText` may match just some of the alerts, in order; the count rules out
  // extras.
  await expect(sheet(page).getByRole('alert')).toContainText(messages)
  await expect(sheet(page).getByRole('alert')).toHaveCount(messages.length)
  await closeSheet(page)
}
