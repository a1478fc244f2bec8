/*
 * Connects and disconnects marketplaces the way a seller does, and checks what remains after
 * failures, restarts and changes of seller. There are two routes: a web app in a window of its
 * own, and the marketplace's log-in page shown in a frame inside the app. `start` loads the app
 * afresh, so calling it again within a test acts as a restart. Results are read from the cards,
 * the stored connection documents and the events and logs that the back end's services record.
 */
import type { Page } from '@playwright/test'
import { parseCookies } from '#/core/cookies/cookieText'
import { RECORDING_SERVICES } from '../backend/services/Inbox'
import { expectAccessible } from './support/accessibility'
import {
  answerWebApp,
  connectByLogin,
  connectionCard,
  connectThroughWebApp,
  expectConnection,
  logInAtSite,
  loginFrame,
  openConnections,
  pressConnect,
  webAppWindow,
} from './support/connect'
import { recorded, signInNewSeller, trackedEvents } from './support/seller'
import { siteAccount } from './support/siteAccount'
import { expect, test } from './support/test'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function start(page: Page) {
  // A full page load drops whatever the app held in memory, so a connection seen afterwards was
  // restored from storage or the back end.
  await page.goto('/')
  await openConnections(page)
}

async function expectCards(page: Page, marketplaces: string) {
  const cards = page.getByTestId(/-connection-card$/)
  // The marketplace is the part of the test id before the first hyphen. Joining the names in page
  // order checks the order of the cards as well as which ones are there.
  const shown = () =>
    cards.evaluateAll((all) => all.map((card) => card.dataset.testid?.split('-')[0]).join(' '))
  // `evaluateAll` reads the page once without waiting, so the poll supplies the retries.
  await expect.poll(shown).toBe(marketplaces)
}

test('a seller connects eBay through the web app, after a refused, a closed and a forgotten try', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const connection = () => backend.controls.getDocument(seller, `users/${seller.uid}/connections/ebay`)
  const card = connectionCard(page, 'ebay')
  const openWebApp = () => webAppWindow(page, () => pressConnect(page, 'ebay'))
  // The clock has to be installed before the app loads, so that the log-in's time limit runs on
  // timers that `fastForward` can move.
  await page.clock.install()
  await start(page)
  await expectCards(page, 'ebay etsy poshmark mercari grailed depop facebook shopify vestiaire whatnot')

  const refusing = await openWebApp()
  await expectConnection(page, 'ebay', 'Connecting')
  await expect(button(page, 'Connect eBay')).toBeDisabled()
  await expectAccessible(refusing)
  await answerWebApp(refusing, 'Refuse')
  await expect(card.getByRole('alert')).toHaveText('Tralix was not given access to your eBay account.')

  await (await openWebApp()).close()
  await expect(card).toContainText('The log-in was closed before it was finished.')
  await expectConnection(page, 'ebay', 'Not Connected')

  // This window is left open and unanswered; three minutes on the page's clock are enough for the
  // app to give up on it.
  await openWebApp()
  await page.clock.fastForward('03:00')
  await expect(card.getByRole('alert')).toContainText('The eBay log-in ran out of time.')
  await expectAccessible(page)
  // None of the three failed tries may leave a connection behind.
  expect(await connection()).toBeUndefined()

  const { username } = await connectThroughWebApp(page, backend, 'ebay', { businessPolicies: true })
  await expect(card).toContainText(`Account${username}Email${username}@example.com`)
  expect(await connection()).toMatchObject({
    user: { Site: 'US', BusinessPoliciesSellerOptedIn: { optedIn: 'true' } },
  })

  await start(page)
  await expectConnection(page, 'ebay', 'Active')
  await button(page, 'Disconnect eBay').click()
  await expectConnection(page, 'ebay', 'Not Connected')
  // The card can change before the document is gone, hence the poll.
  await expect.poll(connection).toBeUndefined()
})

test('Whatnot’s beta is accepted once', async ({ page, backend }) => {
  await signInNewSeller(page, backend)
  const notice = page.getByTestId('beta-warning-popup')
  await start(page)
  await expectCards(page, 'ebay etsy poshmark mercari grailed depop facebook shopify vestiaire whatnot')

  await pressConnect(page, 'whatnot')
  await expect(notice).toContainText('Whatnot is now available to use on Tralix!')
  await expectAccessible(page)
  // Closing the notice doesn't accept it, so the next press brings it up again.
  await button(page, 'Close').click()
  await pressConnect(page, 'whatnot')
  // Accepting opens the log-in window at once. Closing that window leaves Whatnot unconnected, yet
  // the acceptance must be remembered.
  await (await webAppWindow(page, () => button(page, 'I Understand').click())).close()
  await expectConnection(page, 'whatnot', 'Not Connected')

  await start(page)
  // After a restart the press leads straight to the window; if the notice came back, no window
  // would open here.
  const window = await webAppWindow(page, () => pressConnect(page, 'whatnot'))
  await window.getByLabel('username').fill('live_sales')
  await answerWebApp(window, 'Allow')
  await expect(connectionCard(page, 'whatnot')).toContainText('live_sales')
})

test('a UK seller is offered that country’s marketplaces on the first run', async ({ page, backend }) => {
  await signInNewSeller(page, backend, {
    countryCode: 'UK',
    firstRun: true,
    flags: { WHATNOT_INTEGRATION_UK: false },
  })
  // On the first run the cards appear without going through `openConnections`, so `start` isn't
  // used.
  await page.goto('/')
  await expectCards(page, 'ebay etsy depop vinted')

  await connectThroughWebApp(page, backend, 'etsy')
})

test('a seller logs in to Poshmark on its own page, and disconnects', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  const account = siteAccount(backend.address('sites'), 'poshmark')
  const card = connectionCard(page, 'poshmark')
  await start(page)

  await pressConnect(page, 'poshmark')
  await expect(page.getByRole('heading', { name: 'Connect to Poshmark' })).toBeVisible()
  await logInAtSite(page, account.username, 'wrong')
  await expect(loginFrame(page).getByRole('alert')).toHaveText('The username or password is not correct.')
  await expectAccessible(page)
  // The filter picks the back button on show, in case hidden screens have one too.
  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).click()
  await expect(card).toContainText('The log-in was closed before it was finished.')

  await account.refuse({ kind: 'rateLimit' })
  await pressConnect(page, 'poshmark')
  await logInAtSite(page, account.username)
  await expect(page.getByRole('alert')).toBeVisible()
  await page.getByRole('button', { name: /back/i }).filter({ visible: true }).click()
  // The site turned the app away after a correct password, so the card reports an error and not a
  // missing connection.
  await expectConnection(page, 'poshmark', 'Error')

  // The log-in was good, so its session now connects without the page.
  await account.refuse()
  await pressConnect(page, 'poshmark')
  await expectConnection(page, 'poshmark', 'Active')
  await expect(card).toContainText(`Account${account.username}`)

  await button(page, 'Disconnect Poshmark').click()
  await expectConnection(page, 'poshmark', 'Not Connected')
  await expect
    .poll(() => trackedEvents(backend, seller, 'Marketplace Connection Removed'))
    .toEqual([expect.objectContaining({ marketplace_id: 'poshmark' })])
  // Being asked for the password again shows that disconnecting also discarded the saved session.
  await pressConnect(page, 'poshmark')
  await expect(loginFrame(page).getByLabel('Password')).toBeVisible()
})

test('a start without the web API and a rate limit cost no connection', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  const grantsDown = () =>
    backend.controls.addFault(seller, { path: '/api/granted_marketplaces', effect: 'fail', status: 500 })
  const notice = page.getByRole('alert').filter({ hasText: 'Your connections could not be loaded.' })
  await page.clock.install()
  await start(page)
  const account = await connectByLogin(page, backend, 'poshmark')

  // The fault precedes the restart because the connections are loaded as the app starts.
  await grantsDown()
  await start(page)
  await expect(notice).toBeVisible()
  await pressConnect(page, 'poshmark')
  await expectConnection(page, 'poshmark', 'Error')
  await backend.controls.clearFaults(seller)
  // With the fault gone, thirty seconds on the page's clock bring the connection back without
  // another press.
  await page.clock.fastForward('00:30')
  await expectConnection(page, 'poshmark', 'Active')
  await expect(notice).toBeHidden()

  await account.refuse({ kind: 'rateLimit' })
  await start(page)
  await expectConnection(page, 'poshmark', 'Error')
  await pressConnect(page, 'poshmark')
  // The press during the outage may have recorded a failure as well, so it is enough that one
  // event mentions 'too many'.
  await expect
    .poll(() => trackedEvents(backend, seller, 'Marketplace Connection Failed to Connect'))
    .toContainEqual(expect.objectContaining({ error_user_message: expect.stringContaining('too many') }))
  await account.refuse()
  // No log-in follows the press, so the session has outlived both the outage and the rate limit.
  await pressConnect(page, 'poshmark')
  await expectConnection(page, 'poshmark', 'Active')
})

test('sessions outlast a restart and a log-out, but reach neither the next seller nor a log', async ({
  page,
  backend,
}) => {
  const first = await signInNewSeller(page, backend)
  const next = await backend.controls.createSeller()
  async function changeSeller({ email, password }: typeof first) {
    await page.goto('/')
    await page.getByRole('tab', { name: 'Settings' }).click()
    await button(page, 'Log Out').click()
    await page.getByTestId('email-input').fill(email)
    await page.getByTestId('password-input').fill(password)
    await button(page, 'Log In').click()
    await openConnections(page)
  }
  await start(page)
  // Starts listening before the log-in and is awaited at the end of the test, where the answer
  // supplies the token to search for.
  const loggedIn = page.waitForResponse(/_login$/)
  const poshmark = await connectByLogin(page, backend, 'poshmark')
  const mercari = await connectByLogin(page, backend, 'mercari')

  await mercari.refuse({ kind: 'expiredSession' })
  await start(page)
  // Mercari's expired session must not take Poshmark's down with it.
  await expectConnection(page, 'poshmark', 'Active')

  await changeSeller(next)
  await pressConnect(page, 'poshmark')
  // The next seller uses the same browser and still has to log in, so the first seller's session
  // isn't handed on.
  await expect(loginFrame(page).getByLabel('Password')).toBeVisible()

  await changeSeller(first)
  // Poshmark comes back without a log-in, while Mercari, whose session had expired, needs one.
  await expect(connectionCard(page, 'poshmark')).toContainText(poshmark.username)
  await connectByLogin(page, backend, 'mercari', mercari.username)

  await poshmark.refuse({ kind: 'expiredSession' })
  // Waits for the relayed answer that contains 'Create a listing'. Without it, the card could be
  // read before the app has checked the session.
  const checked = page.waitForResponse(
    async (response) =>
      response.url().endsWith('/relay') && (await response.text()).includes('Create a listing'),
  )
  await start(page)
  await checked
  await expectConnection(page, 'poshmark', 'Not Connected')

  const told = async () =>
    JSON.stringify(await Promise.all(RECORDING_SERVICES.map((service) => recorded(backend, service))))
  // Finding a known entry first proves that the logs have arrived; an empty record would pass the
  // check for the token without meaning anything.
  await expect.poll(told).toContain('Request to get marketplace user')
  // The log-in redirects to an address whose part after '#' holds the cookies in URL encoding. If
  // that part were absent, `jwt` would be undefined, which the next line catches.
  const { jwt } = parseCookies(decodeURIComponent((await loggedIn).headers().location?.split('#')[1] ?? ''))
  expect(jwt).toBeTruthy()
  expect(await told()).not.toContain(jwt)
})
