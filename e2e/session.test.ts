/*
 * Takes sellers through signing up, logging in, coming back and logging out, and checks what the
 * app remembers, stores and reports on the way. The screens are worked through small helpers,
 * while the outcome is mostly read from stored documents and from what the outside services
 * recorded. Since the app writes and reports after a screen has changed, those reads are polled.
 * Several tests interrupt a start by holding or failing certain requests, or by stopping the back
 * end. Leaving for a blank page ends the running app, so that what follows is down to the next
 * start.
 */
import type { Page } from '@playwright/test'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { FEATURES_FLAGS } from '#/core/flags/featureFlags'
import { DEMO_SELLER } from '../backend/demo/demoSeller'
import { randomId } from '../backend/randomId'
import { RECORDING_SERVICES } from '../backend/services/Inbox'
import { expectAccessible } from './support/accessibility'
import { recorded, signInNewSeller, trackedEvents } from './support/seller'
import { expect, test } from './support/test'

/**
 * Requested by the app for a signed-in seller. The tests use it as a sign that such a start has
 * got this far, and as a place to make a request fail.
 */
const SERVICE_KEYS = '/api/rest/v1/user/service-keys'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Log-in and sign-up have fields of the same name, and a covered form can stay in the document, so
 * just the visible one is taken.
 */
const field = (page: Page, name: string) => page.getByTestId(`${name}-input`).filter({ visible: true })
const settingsTab = (page: Page) => page.getByRole('tab', { name: 'Settings' })

/**
 * Fills the fields it is given and leaves the rest as they are. Tests rely on this when they
 * correct the password alone and expect the email to be still there.
 */
async function submit(page: Page, values: Record<string, string>, action: 'Log In' | 'Sign Up') {
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value)
  await button(page, action).click()
}

/**
 * The random address makes a new seller on each call. The password is left out of the returned
 * profile, so that the profile can be compared with the stored document as it is.
 */
async function signUp(page: Page, country: string) {
  const profile = {
    firstName: 'Zoë',
    lastName: 'Adeyemi',
    email: `${randomId().toLowerCase()}@tralix.test`,
  }
  await page.goto('/')
  await page.getByRole('radio', { name: country }).click()
  await button(page, 'Create an account').click()
  await submit(page, { ...profile, password: randomId() }, 'Sign Up')
  await expect(page.getByText('Connect your marketplaces').first()).toBeVisible()
  return profile
}

async function logOut(page: Page) {
  await settingsTab(page).click()
  await button(page, 'Log Out').click()
  // Waits for the log-in screen, so that a reload straight afterwards does not cut the log-out
  // short.
  await expect(button(page, 'Log In')).toBeVisible()
}

test('the demo seller logs in, is still there after a reload, and logs out', async ({ page }) => {
  await page.goto('/')
  await submit(page, { email: DEMO_SELLER.email, password: DEMO_SELLER.password }, 'Log In')
  await expect(settingsTab(page)).toBeVisible()

  await page.reload()
  await logOut(page)
  await expect(page.getByRole('alert')).toHaveCount(0)

  // The second reload shows that the session is gone from the browser's storage too, not just from
  // the screen.
  await page.reload()
  await expect(button(page, 'Log In')).toBeVisible()
})

// Each country is paired with the region that must hold its sellers and with the one that must
// not. The const assertion keeps the regions as literal types for the calls below.
for (const { country, countryCode, region, otherRegion } of [
  { country: 'United States', countryCode: 'US', region: 'us', otherRegion: 'eu' },
  { country: 'United Kingdom', countryCode: 'UK', region: 'eu', otherRegion: 'us' },
] as const) {
  test(`a seller registers in the ${country}, and lives in its region`, async ({ page, backend }) => {
    const profile = await signUp(page, country)

    const { controls } = backend
    const seller = { uid: (await controls.findSeller(profile.email))?.uid ?? '', region }
    // toEqual allows no further fields, so this also shows that the password is not stored with
    // the profile.
    await expect
      .poll(() => controls.getDocument(seller, `users/${seller.uid}`))
      .toEqual({ ...profile, countryCode, createdAt: expect.any(Number) })
    // Needs no polling: the profile has already arrived in its own region, so a copy sent
    // elsewhere by mistake would be looked for at the right time.
    expect(await controls.getDocument({ region: otherRegion }, `users/${seller.uid}`)).toBeUndefined()
    await expect.poll(() => trackedEvents(backend, seller, 'Account Created')).toHaveLength(1)
    await expect
      .poll(async () => (await controls.requests(seller, SERVICE_KEYS))[0]?.headers)
      .toMatchObject({ [`x-trx-uhs-${region}`]: 'true', 'x-trx-client-type': 'mobile-app-web' })
  })
}

test('a sign-up that was cut short is finished at the next start', async ({ page, backend }) => {
  const profileWrite = /Firestore\/Write/
  // The account itself is created, but the writing of its profile is cut off. That leaves a seller
  // who can be signed in without a stored document.
  await page.route(profileWrite, (route) => route.abort())
  const profile = await signUp(page, 'United Kingdom')
  // Ends the running app before the route is lifted. Otherwise it could repeat the write by
  // itself, and the next start would have nothing to finish.
  await page.goto('about:blank')
  await page.unroute(profileWrite)

  await page.goto('/')

  const { controls } = backend
  const seller = { uid: (await controls.findSeller(profile.email))?.uid ?? '', region: 'eu' } as const
  // The names were typed before the interruption and are not entered again, so the new start must
  // have kept them.
  await expect
    .poll(() => controls.getDocument(seller, `users/${seller.uid}`))
    .toEqual({ ...profile, countryCode: 'UK', createdAt: expect.any(Number) })
})

test('a refusal and an outage each have their message, and the form keeps its text', async ({
  page,
  backend,
}) => {
  const { email, password } = await backend.controls.createSeller()
  const alert = page.getByRole('alert').filter({ visible: true })
  await page.goto('/')

  await submit(page, { email, password: 'not the one' }, 'Log In')
  await expect(alert).toHaveText(errorMessagesDict.user.loginFail)
  await expect(field(page, 'email')).toHaveValue(email)

  // A stopped back end gives no answer at all, which must read differently from a refused
  // password.
  await backend.process.stop()
  try {
    await submit(page, { password }, 'Log In')
    await expect(alert).toHaveText(errorMessagesDict.networkError)
    await expect(field(page, 'password')).toHaveValue(password)
  } finally {
    // Runs even when a check above fails, so the back end is up again for whatever uses it next.
    // The sign-up below needs it too.
    await backend.process.start()
  }

  await button(page, 'Create an account').click()
  await expect(button(page, 'Sign Up')).toBeVisible()
  // The message belongs to the failed log-in and must not follow the seller to the sign-up form.
  await expect(alert).toHaveCount(0)
  await submit(page, { firstName: 'Ada', lastName: 'Byron', email, password }, 'Sign Up')
  await expect(alert).toHaveText('The email address is already in use by another account.')
  await expect(field(page, 'lastName')).toHaveValue('Byron')
})

test('the app starts from the remembered profile, and the stored one has the last word', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend, { firstName: 'Robin' })
  const profile = `users/${seller.uid}`
  // The name in the latest identification tells which profile the app is working with. Earlier
  // ones may carry the old name, so the last is taken.
  const knownName = async () =>
    JSON.stringify((await recorded(backend, 'analytics', seller)).findLast(({ type }) => type === 'identify'))
  await page.clock.install()
  // This first start lets the app remember the profile with the name Robin, which the steps below
  // make out of date.
  await page.goto('/')
  await expect(settingsTab(page)).toBeVisible()

  await test.step('a stale one is replaced', async () => {
    // With the app closed, the change of name cannot reach it, so the remembered profile is really
    // stale at the next start.
    await page.goto('about:blank')
    await backend.controls.updateDocument(seller, profile, { firstName: 'Wren' })
    const documents = Promise.withResolvers<void>()
    // Holds back the traffic with the document store, so the signed-in screens can only come from
    // what is remembered. Once released, the stored name must win.
    await page.route(/google\.firestore/, (route) => documents.promise.then(() => route.continue()))
    // The signed-in screens are asked for without a word from the accounts service.
    const download = page.waitForRequest(/AuthStackContainer/)
    // The account lookup is let through after the signed-in screens have been requested. An app
    // that waited for the lookup first would block itself here and the test would time out.
    await page.route(/accounts:lookup/, (route) => download.then(() => route.continue()), { times: 1 })
    await page.goto('/')
    // Sooner than the document client, after ten seconds, takes itself for offline.
    await expect(settingsTab(page)).toBeVisible({ timeout: 8000 })
    documents.resolve()
    await expect.poll(knownName).toContain('Wren')
  })

  await test.step('without the document client the start ends at the log-in, which fetches it', async () => {
    await page.goto('about:blank')
    const client = '**/_expo/**/dataClients-*.js'
    await page.route(client, (route) => route.abort('internetdisconnected'))
    await page.goto('/')
    await expect(page.getByRole('alert')).toHaveText(errorMessagesDict.networkError)
    // Lifted without a reload, so the log-in itself has to fetch the client that the start could
    // not get. The change of name afterwards shows that the client also delivers updates.
    await page.unroute(client)
    await submit(page, { email: seller.email, password: seller.password }, 'Log In')
    await expect(settingsTab(page)).toBeVisible()
    await backend.controls.updateDocument(seller, profile, { firstName: 'Lark' })
    await expect.poll(knownName).toContain('Lark')
  })

  await test.step('one that is deleted meanwhile ends the session', async () => {
    await backend.controls.deleteDocument(seller, profile)
    // The app gives up on the missing profile after some time on its own clock. Each try moves
    // that clock two minutes on and looks briefly, so the test need not know how long the app
    // waits.
    await expect(async () => {
      await page.clock.fastForward('02:00')
      await expect(button(page, 'Log In')).toBeVisible({ timeout: 1000 })
    }).toPass()
    await expect(page.getByRole('alert')).toContainText('Error Code')
  })
})

test('an app that is too old shows only the update screen, even signed in', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend, { countryCode: 'UK' })
  const constants = 'config/mobileConstants'
  // This document is not under the seller's own path but is a setting for the whole region. It
  // must be removed even after a failure, or other sellers there would meet the update screen too.
  await backend.controls.setDocument(seller, constants, { minRequiredVersion: '999.0.0' })
  try {
    await page.goto('/')
    await expect(button(page, 'Update')).toBeVisible()
    await expectAccessible(page)
    // Waits until the start has gone as far as a signed-in one does. Before that, a missing
    // Settings tab would prove nothing.
    await expect.poll(() => backend.controls.requests(seller, SERVICE_KEYS)).toHaveLength(1)
    await expect(settingsTab(page)).toHaveCount(0)
  } finally {
    await backend.controls.deleteDocument(seller, constants)
  }
})

test('the profile stays live after the back end was killed', async ({ page, backend }) => {
  const seller = await signInNewSeller(page, backend)
  await page.goto('/')
  await expect(settingsTab(page)).toBeVisible()

  // SIGKILL gives the process no chance to close its connections in an orderly way, so the app has
  // to notice the loss and listen again without a reload.
  await backend.process.stop('SIGKILL')
  await backend.process.start()
  await backend.controls.mergeDocument(seller, `users/${seller.uid}`, { firstName: 'Marguerite' })

  // The document client pauses between its attempts to connect.
  await expect
    .poll(() => recorded(backend, 'surveys', seller), { timeout: 60_000 })
    .toContainEqual(expect.objectContaining({ traits: { email: seller.email, name: 'Marguerite Okafor' } }))
  await expect(settingsTab(page)).toBeVisible()
})

test('the page of the outside services switches a flag for one seller and shows events', async ({
  page,
  backend,
}) => {
  const seller = await signInNewSeller(page, backend)
  const reportedFlags = async () => {
    // Identifications without flags are skipped, and Object() keeps an entry without traits from
    // throwing. With none at all the result is an empty list.
    const identifications = (await recorded(backend, 'analytics', seller)).map(
      ({ traits }) => Object(traits).flags,
    )
    return identifications.findLast(Boolean) ?? []
  }
  await page.goto('/')
  await expect.poll(reportedFlags).toContain(FEATURES_FLAGS.MOB_LABEL_MANAGER)

  await page.goto(backend.address('services'))
  await page.getByRole('link', { name: seller.email, exact: true }).click()
  await page.getByLabel('MOB_LABEL_MANAGER').uncheck()
  // The wait for the load begins before the click. Started afterwards, it could miss a page that
  // reloads quickly.
  await Promise.all([page.waitForEvent('load'), button(page, 'Save').click()])

  await page.goto('/')
  await expect.poll(reportedFlags).not.toContain(FEATURES_FLAGS.MOB_LABEL_MANAGER)
  await logOut(page)
  await expect.poll(() => trackedEvents(backend, seller, 'User Logged Out')).toHaveLength(1)
  await page.goto(`${backend.address('services')}/analytics?seller=${seller.uid}`)
  await expect(page.locator('summary', { hasText: 'User Logged Out' })).toBeVisible()
})

test('no secret reaches a log, an outside service or an address', async ({ page, backend }) => {
  const seller = await backend.controls.createSeller()
  const wrongPassword = randomId()
  // The list of what must not be found starts with both passwords and grows as requests are sent
  // with credentials.
  const secrets = new Set([seller.password, wrongPassword])
  const seen: unknown[] = []
  const consoleLevels = new Set<string>()
  page.on('console', (line) => {
    consoleLevels.add(line.type())
    // Console arguments are read asynchronously as values, so that objects are searched with their
    // contents. An argument that cannot be read is replaced by the text of the error.
    Promise.all(line.args().map((value) => value.jsonValue().catch(String))).then((values) =>
      seen.push(values),
    )
  })
  page.on('request', (request) => {
    seen.push(request.url())
    // Takes the part after the scheme in the authorization header. The header itself is not added
    // to what was seen, since a credential is allowed there; the address is, since it is not
    // allowed in that place.
    const credential = request.headers().authorization?.split(' ')[1]
    if (credential) secrets.add(credential)
  })
  // A failed request is what carries its headers into the error handling.
  await backend.controls.addFault(seller, { path: SERVICE_KEYS, effect: 'fail', status: 500, body: {} })

  await page.goto('/')
  await submit(page, { email: seller.email, password: wrongPassword }, 'Log In')
  await expect(page.getByRole('alert')).toBeVisible()
  await submit(page, { password: seller.password }, 'Log In')
  // Waits for the failure to be logged. Without it the search below could pass before the entry
  // most likely to carry a credential had arrived.
  await expect
    .poll(() => recorded(backend, 'logs'), { timeout: 45_000 })
    .toContainEqual(
      expect.objectContaining({
        type: 'exception',
        traces: expect.objectContaining({ fn: expect.stringContaining('fetchServiceKeys') }),
      }),
    )
  await logOut(page)
  await expect.poll(() => trackedEvents(backend, seller, 'User Logged Out')).toHaveLength(1)

  // A release build keeps its debug lines off the console. The log service gets every line, in their order.
  await submit(page, { email: seller.email, password: seller.password }, 'Log In')
  const logIns = async () =>
    (await recorded(backend, 'logs')).filter(
      ({ message, debug }) => message === 'User authenticated' && JSON.stringify(debug).includes(seller.uid),
    )
  // One entry for each of the two log-ins that succeed. As lines arrive in order, the second shows
  // that those before it are in as well.
  await expect.poll(logIns).toHaveLength(2)
  expect(consoleLevels).toContain('info')
  expect(consoleLevels).not.toContain('debug')

  for (const service of RECORDING_SERVICES) seen.push(await recorded(backend, service))
  const everything = JSON.stringify(seen)
  // Two passwords are there from the start, so more than two means that at least one credential
  // was caught. With none, the search would have missed what it is mainly for.
  expect(secrets.size).toBeGreaterThan(2)
  // Comparing a list instead of a yes or no makes a failure show which value got out.
  expect([...secrets].filter((secret) => everything.includes(secret))).toEqual([])
})
