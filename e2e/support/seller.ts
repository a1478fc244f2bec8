import type { Page } from '@playwright/test'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import type { Registration } from '../../backend/registerSeller'
import type { RecordingService, ServiceRecord } from '../../backend/services/Inbox'
import type { FlagSwitches } from '../../backend/services/SellerFlags'
import type { TestSeller } from './controls'
import type { Backend } from './test'

interface DeviceOptions {
  /** As right after registering on this device. Left out, the seller is past the first run. */
  firstRun?: boolean
}

interface SellerOptions extends Partial<Registration>, DeviceOptions {
  flags?: FlagSwitches
}

/** A fresh seller whom the page's browser remembers. Add their data, then `page.goto('/')`. */
export async function signInNewSeller(
  page: Page,
  backend: Backend,
  { firstRun, flags, ...registration }: SellerOptions = {},
): Promise<TestSeller> {
  const seller = await backend.controls.createSeller(registration)
  if (flags) await switchFlags(backend, seller, flags)
  await rememberSeller(page, backend, seller, { firstRun })
  return seller
}

/** Leaves in the browser's storage what a log-in leaves there, without the time that the form takes. */
export async function rememberSeller(
  page: Page,
  backend: Backend,
  { email, password, countryCode }: Pick<Registration, 'email' | 'password' | 'countryCode'>,
  { firstRun }: DeviceOptions = {},
): Promise<void> {
  const region = countryCode === 'UK' ? 'eu' : 'us'
  const response = await page.request.post(
    `${backend.address('firebase')}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=${region}`,
    { data: { email, password, returnSecureToken: true }, failOnStatusCode: true },
  )
  const { localId, idToken, refreshToken, expiresIn } = await response.json()
  const stored = {
    [`firebase:authUser:${region}:${region}`]: {
      uid: localId,
      email,
      emailVerified: false,
      isAnonymous: false,
      stsTokenManager: { accessToken: idToken, refreshToken, expirationTime: Date.now() + expiresIn * 1000 },
    },
    [`st-region\\${DEFAULT_STORAGE_KEYS.COUNTRY}`]: { state: { code: countryCode }, version: 0 },
    ...(firstRun && { [`st-tralix\\${DEFAULT_STORAGE_KEYS.NEW_USER}`]: true }),
  }

  const emptyPage = `${backend.address('app')}/empty`
  await page.route(emptyPage, (route) => route.fulfill({ contentType: 'text/html', body: '' }), { times: 1 })
  await page.goto(emptyPage)
  await page.evaluate((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
}

/** An open page follows after a reload. */
async function switchFlags(backend: Backend, { uid }: { uid: string }, flags: FlagSwitches): Promise<void> {
  const response = await fetch(`${backend.address('services')}/flags/${uid}`, {
    method: 'PATCH',
    body: JSON.stringify(flags),
  })
  if (!response.ok) throw new Error(`The flags were not switched: ${response.status}`)
}

/** What a service was sent, oldest first. The app sends in batches, so ask through `expect.poll`. */
export async function recorded(
  backend: Backend,
  service: RecordingService,
  seller?: { uid: string },
): Promise<ServiceRecord[]> {
  const response = await fetch(`${backend.address('services')}/${service}.json?seller=${seller?.uid ?? ''}`)
  return response.json()
}

/** The properties of each of the seller's product-analytics events of this name. */
export async function trackedEvents(
  backend: Backend,
  seller: { uid: string },
  name: string,
): Promise<unknown[]> {
  const records = await recorded(backend, 'analytics', seller)
  return records.filter(({ event }) => event === name).map(({ properties }) => properties ?? {})
}
