/*
 * Checks the local back end from inside a real browser page that does not run the app. Each test
 * parks the page on a plain file of the app's origin, then runs fetches or Firebase calls there
 * through `page.evaluate`, while the controls on the Node side create sellers, plant faults and
 * list the requests that arrived. openBarePage has to come first, because it sets up the route
 * that serves the Firebase bundles and gives the page its origin.
 */
import path from 'node:path'
import type { Page } from '@playwright/test'
import { CONTROLS_PATH } from '../backend/controls/controlProtocol'
import { type Backend, expect, test } from './support/test'

// What only a browser shows of the local back end. The rest is in `integration/localFirebase.test.ts`.

/** A page of the app's origin without the app, which can import the Firebase client's own bundles. */
async function openBarePage(page: Page) {
  // The pattern ignores the host, so both `/firebase-auth.js` and the gstatic address of
  // `firebase-app.js` are answered from `node_modules/firebase`. Only the last part of the address
  // picks the file.
  await page.route('**/firebase-*.js', (route) =>
    route.fulfill({ path: path.join('node_modules/firebase', path.basename(route.request().url())) }),
  )
  // A real answer: Chromium takes a made-up page for one of the internet, and keeps it from loopback ports.
  await page.goto('/metadata.json')
}

/** The status of the answer, or "no answer". */
function post(page: Page, backend: Backend, path: string, idToken: string, body: object) {
  const headers = { Authorization: `Bearer ${idToken}`, 'Content-Type': 'application/json' }
  // The function is serialized into the page and sees no variables of this file, so the address
  // and options travel as an argument. A failed fetch becomes a text instead of a rejection, which
  // lets a caller compare it like a status.
  return page.evaluate(
    ([address, init]) =>
      fetch(address, init).then(
        ({ status }) => status,
        () => 'no answer',
      ),
    [backend.address('webApi') + path, { method: 'POST', headers, body: JSON.stringify(body) }] as const,
  )
}

test('one page uses both regions at once, with transactions that compete and a count', async ({
  page,
  backend,
}) => {
  const sellers = await Promise.all([
    backend.controls.createSeller(),
    backend.controls.createSeller({ countryCode: 'UK' }),
  ])
  await openBarePage(page)

  // Both evaluations start before either is awaited, so the two regions' clients live in the page
  // together.
  const results = sellers.map((seller) =>
    page.evaluate(
      async ({ seller, accounts, documents }) => {
        const load = (name: string) => import(`/firebase-${name}.js`)
        const auth: typeof import('firebase/auth') = await load('auth')
        const store: typeof import('firebase/firestore') = await load('firestore')
        // The same address as the bundles import it by, or there would be two of it.
        const address = `https://www.gstatic.com/firebasejs/${(await load('app')).SDK_VERSION}/firebase-app.js`
        const { initializeApp }: typeof import('firebase/app') = await import(address)

        // The region doubles as the app's name. Firebase refuses a second app of the same name
        // with different options.
        const app = initializeApp({ apiKey: seller.region, projectId: 'tralix-local' }, seller.region)
        const session = auth.initializeAuth(app)
        auth.connectAuthEmulator(session, accounts, { disableWarnings: true })
        const db = store.initializeFirestore(app, {}, seller.region)
        // Emulators must be connected before the first call that uses the service, hence before
        // the sign-in and the first write.
        store.connectFirestoreEmulator(db, '127.0.0.1', Number(new URL(documents).port))
        await auth.signInWithEmailAndPassword(session, seller.email, seller.password)

        const counter = store.doc(db, `users/${seller.uid}/labels/counter`)
        await store.setDoc(counter, { marks: 'é' })
        // Firestore runs the function again with fresh reads when another transaction got in
        // first. Three at once therefore go from "é" to "é US", "é US US" and "é US US US"; a lost
        // update would leave fewer marks.
        const addMark = () =>
          store.runTransaction(db, async (transaction) => {
            const profile = await transaction.get(store.doc(db, 'users', seller.uid))
            const marks = (await transaction.get(counter)).get('marks')
            transaction.update(counter, { marks: `${marks} ${profile.get('countryCode')}` })
          })
        await Promise.all([addMark(), addMark(), addMark()])

        const { count } = (await store.getCountFromServer(counter.parent)).data()
        return [count, (await store.getDoc(counter)).get('marks')]
      },
      {
        seller,
        accounts: backend.address('firebase'),
        documents: backend.address(seller.region === 'us' ? 'documentsUs' : 'documentsEu'),
      },
    ),
  )

  expect(await Promise.all(results)).toEqual([
    [1, 'é US US US'],
    [1, 'é UK UK UK'],
  ])
})

test('a dropped answer is acted on once, and a hanging request only when it is let go', async ({
  page,
  backend,
}) => {
  const { controls } = backend
  const seller = await controls.createSeller()
  const path = '/api/granted_marketplaces'
  const grant = (marketplaceID: string) =>
    post(page, backend, path, seller.idToken, { marketplaceID, operation: 'add' })
  const granted = async () => {
    const headers = { Authorization: `Bearer ${seller.idToken}` }
    return (await fetch(backend.address('webApi') + path, { headers })).json()
  }
  const posts = async () => (await controls.requests(seller, path)).filter(({ method }) => method === 'POST')
  await openBarePage(page)

  // One request uses this fault up, so the read in `granted` gets an answer. The grant took effect
  // although the page heard nothing, and the one-element array fails if the browser sent the POST
  // again.
  await controls.addFault(seller, { path, effect: 'dropAnswer', times: 1 })
  expect(await grant('ebay')).toBe('no answer')
  expect(await posts()).toMatchObject([{ body: { marketplaceID: 'ebay' } }])
  expect(await granted()).toMatchObject({ ebay: true })

  // Limited to POST, because `granted` reads the same path while the grant hangs.
  await controls.addFault(seller, { path, method: 'POST', effect: 'hang' })
  const hanging = grant('etsy')
  // The first grant and the hanging one make two. Waiting for the second to arrive gives the next
  // check its meaning: received, but not yet acted on.
  await expect.poll(posts).toHaveLength(2)
  expect(await granted()).not.toMatchObject({ etsy: true })
  await controls.clearFaults(seller)
  expect(await hanging).toBe(200)
  expect(await granted()).toMatchObject({ etsy: true })
})

test('a page cannot use the test controls', async ({ page, backend }) => {
  await openBarePage(page)
  const address = `${backend.address('webApi')}${CONTROLS_PATH}/createSeller`
  // Listens before the request goes out. Playwright sees the status even though the page itself
  // may not.
  const answer = page.waitForResponse(address)
  // Without CORS a page cannot read the answer, but its request is still sent.
  await page.evaluate((address) => fetch(address, { method: 'POST', mode: 'no-cors', body: '{}' }), address)
  expect((await answer).status()).toBe(403)
})
