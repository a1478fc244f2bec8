/*
 * Sends discount offers to the people who liked a seller's items, and compares them with what the
 * marketplace's account received. openLikedShop prepares a new seller with a demo shop and likes,
 * and leaves the page on the offers screen. The expected results hold one entry for each offer
 * under the item's title, so a buyer served twice would make a list too long. Faults hit the app's
 * own back end, while refusals come from the marketplace.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from './support/accessibility'
import { connectByLogin } from './support/connect'
import { offersAt, offersTab, openOffersOn, percentageInput, selectAll, sendButton } from './support/offers'
import { signInNewSeller } from './support/seller'
import { siteAccount } from './support/siteAccount'
import { type Backend, expect, test } from './support/test'

const JACKET = 'Denim Trucker Jacket, Medium Wash'
const BAG = 'Saddle Brown Leather Satchel'
const SNEAKERS = 'Low-Top Court Sneakers, Size 9'
const SWEATER = 'Cream Cable Knit Wool Sweater'

/**
 * Exact, since "Close" would otherwise also find "Close item error".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const card = (page: Page, title: string) => page.getByTestId('offer-card').filter({ hasText: title })
/**
 * Presses the app's own Back button, unlike `page.goBack()`, which uses the browser's history.
 */
const goBack = (page: Page) => button(page, 'Back').click()
const times = (count: number, offer: string) => Array(count).fill(offer)

async function openLikedShop(page: Page, backend: Backend) {
  const seller = await signInNewSeller(page, backend)
  const shop = await backend.controls.addDemoShop(seller)
  await backend.controls.addDemoLikes(seller)
  await page.goto('/offers')
  return { seller, shop }
}

async function connectFromOffers(page: Page, backend: Backend, site: 'poshmark' | 'mercari', shop: string) {
  await openOffersOn(page, site)
  await button(page, 'Connect Marketplace').click()
  const account = await connectByLogin(page, backend, site, shop)
  // Logging in leaves the offers screen; the browser's history leads back to it.
  await page.goBack()
  return account
}

async function choose(page: Page, field: string, option: string) {
  await button(page, field).click()
  await page
    .getByTestId(/-option$/)
    .filter({ hasText: option })
    .first()
    .click()
  await button(page, 'Confirm').click()
}

test("eBay's buyers get the card's price with the message, once, and the form's defaults are kept", async ({
  page,
  backend,
}) => {
  const { seller, shop } = await openLikedShop(page, backend)
  const ebay = siteAccount(backend.address('sites'), 'ebay', shop)
  // An uneven price puts the rounding to the test, and the empty one below makes the bag fail
  // while the jacket goes through.
  await backend.controls.updateDocument(seller, `users/${seller.uid}/items/demo_jacket`, {
    'generalDetails.price': '19.50',
  })
  await backend.controls.updateDocument(seller, `users/${seller.uid}/items/demo_bag`, {
    'generalDetails.price': '',
  })
  // The pattern covers two reads, the defaults and the eligible items, so two alerts appear, each
  // with its own retry.
  await backend.controls.addFault(seller, {
    path: '/api/offers/{defaults/*,eligible*}',
    effect: 'fail',
    status: 400,
    message: 'Not now',
  })
  await openOffersOn(page, 'ebay')
  await expect(page.getByRole('alert').filter({ hasText: 'Not now' })).toHaveCount(2)
  await backend.controls.clearFaults(seller)
  await button(page, 'Try Again').last().click()
  await button(page, 'Try Again').first().click()

  await card(page, JACKET).click()
  await card(page, BAG).click()
  await percentageInput(page).fill('81')
  await expect(sendButton(page)).toBeDisabled()
  // The half percent is not kept: 15 percent off 19.50 is 16.575, shown as $16.57, whereas 14.5
  // percent would give $16.67. The default read back after the reload is 15 too.
  await percentageInput(page).fill('14.5')
  await expect(card(page, JACKET)).toContainText('Offer: $16.57')
  await button(page, 'Add Message').click()
  await page.getByTestId('message-input').fill('x'.repeat(231))
  await expect(sendButton(page)).toBeDisabled()
  await page.getByTestId('message-input').fill('Thanks for watching')
  await button(page, 'Save').click()
  await expect(button(page, 'Save')).toBeDisabled()
  await expectAccessible(page)

  // Both clicks fall in one script turn, with no room for the page's later tasks between them. The
  // jacket must still get four offers, not eight.
  await sendButton(page).evaluate((send: HTMLElement) => [send.click(), send.click()])
  await expect(page.getByText('1/2 Items Completed')).toBeVisible()
  await expectAccessible(page)
  await button(page, `Display errors for the item ${BAG} on ebay`).click()
  await expect(page.getByRole('dialog')).toContainText('This item needs a price')
  await button(page, 'Close item error').click()
  expect(await offersAt(ebay)).toEqual({ [JACKET]: times(4, '$16.57 Thanks for watching') })
  const opening = page.context().waitForEvent('page')
  await button(page, 'View listing offered on ebay').click()
  await expect((await opening).getByText('for $16.57 (Thanks for watching)')).toHaveCount(4)

  await page.reload()
  await openOffersOn(page, 'ebay')
  // Waits for a card that stays, so that the jacket's absence is not just a list still loading.
  await expect(card(page, SNEAKERS)).toBeVisible()
  await expect(card(page, JACKET)).toBeHidden()
  await expect(percentageInput(page)).toHaveValue('15')
  await expect(page.getByTestId('message-input')).toHaveValue('Thanks for watching')
})

test('Poshmark and Mercari are connected on the way, and nobody gets an offer twice', async ({
  page,
  backend,
}) => {
  const { seller, shop } = await openLikedShop(page, backend)
  const poshmark = await connectFromOffers(page, backend, 'poshmark', shop)
  await percentageInput(page).fill('15')
  await choose(page, 'Offer price based on', 'Marketplace price')
  await choose(page, 'Discount Shipping', '$4.99 Shipping')
  // Stays in force through the sending and the reconnection. The offers must still reach Poshmark,
  // and the jacket and bag must not be offered again.
  await backend.controls.addFault(seller, {
    path: '/api/offers',
    method: 'POST',
    effect: 'fail',
    status: 500,
  })
  await card(page, JACKET).click()
  await card(page, BAG).click()
  await sendButton(page).click()
  await expect(page.getByText('All Offers Were Sent')).toBeVisible()
  // Poshmark's amounts come out in whole dollars, while Mercari's below keep their cents.
  expect(await offersAt(poshmark)).toEqual({
    [JACKET]: times(4, '$54.00 $4.99 Shipping'),
    [BAG]: times(3, '$125.00 $4.99 Shipping'),
  })

  await button(page, 'Close').click()
  await goBack(page)
  await expect(offersTab(page)).toHaveAccessibleName(/You have likes available/)
  await expectAccessible(page)
  await page.getByRole('tab', { name: 'Inventory' }).click()
  await offersTab(page).click()
  // An expired session brings the connect button back, so the same shop is connected a second
  // time.
  await poshmark.refuse({ kind: 'expiredSession' })
  await connectFromOffers(page, backend, 'poshmark', shop)
  // The array allows one card only: the sweater, the item not yet offered here.
  await expect(page.getByTestId('offer-card')).toHaveText([new RegExp(SWEATER)])
  await backend.controls.clearFaults(seller)
  // Typed but not sent. Mercari's field must start empty, so neither this nor the 15 sent on
  // Poshmark carries over.
  await percentageInput(page).fill('50')
  await goBack(page)

  const mercari = await connectFromOffers(page, backend, 'mercari', shop)
  await expect(percentageInput(page)).toHaveValue('')
  await percentageInput(page).fill('15')
  await card(page, SNEAKERS).click()
  // One request is refused, so the first round ends with errors. The second makes up for it
  // without doubling: the sneakers have three offers over both rounds.
  await mercari.refuse({ kind: 'validationError', request: 'offerToLiker', times: 1 })
  await sendButton(page).click()
  await expect(page.getByText('Some Errors Found')).toBeVisible()
  await button(page, 'Close').click()
  await selectAll(page)
  await sendButton(page).click()
  await expect(page.getByText('All Offers Were Sent')).toBeVisible()
  expect(await offersAt(mercari)).toEqual({
    [JACKET]: times(4, '$54.40'),
    [SNEAKERS]: times(3, '$44.63'),
    [SWEATER]: times(2, '$37.40'),
  })
})

test('a cancel lets the group under way finish, and returns to the list', async ({ page, backend }) => {
  const { seller, shop } = await openLikedShop(page, backend)
  await backend.controls.addFault(seller, { path: '/api/offers/send/ebay', effect: 'hang' })
  await openOffersOn(page, 'ebay')
  await percentageInput(page).fill('10')
  await card(page, BAG).click()
  await sendButton(page).click()
  // Waits until the request has arrived and hangs, so the cancel really falls in the middle of a
  // group.
  await expect.poll(() => backend.controls.requests(seller, '/api/offers/send')).toHaveLength(1)

  // The browser's way back and the app's button must both ask first. The first question is
  // answered by staying, the second by leaving.
  await page.goBack()
  await button(page, 'Do not cancel the sending offers process').click()
  await goBack(page)
  await expect(page.getByText('Do you want to leave this page?')).toBeVisible()
  await button(page, 'Cancel and leave page').click()
  // The cancel waits for the held request, which ends once the faults are cleared.
  await expect(button(page, 'Canceling')).toBeDisabled()
  await backend.controls.clearFaults(seller)

  await expect(button(page, `Select ${JACKET}`)).toBeEnabled()
  // The bag's three offers went out despite the cancel, so it has left the list. $133.20 is 90
  // percent of $148.00.
  await expect(card(page, BAG)).toBeHidden()
  expect(await offersAt(siteAccount(backend.address('sites'), 'ebay', shop))).toEqual({
    [BAG]: times(3, '$133.20'),
  })
})
