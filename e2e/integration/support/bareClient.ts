import { deleteApp, type FirebaseApp, initializeApp } from 'firebase/app'
import {
  connectAuthEmulator,
  initializeAuth,
  inMemoryPersistence,
  signInWithEmailAndPassword,
} from 'firebase/auth'
import {
  connectFirestoreEmulator,
  type FirestoreSettings,
  initializeFirestore,
  setLogLevel,
} from 'firebase/firestore'
import { LOCAL_HOST, ports as sharedPorts } from '#/core/settings/localAddress'
import { randomId } from '../../../backend/randomId'
import type { Region } from '../../../backend/Seller'
import type { TestSeller } from '../../support/controls'

const apps: FirebaseApp[] = []
afterEach(() => Promise.all(apps.splice(0).map(deleteApp)))

// Refusals and lost connections are what these clients are for.
setLogLevel('silent')

/** The Firebase client without any code of the app: one more device, for tests of the back end itself. */
export function bareClient(region: Region, ports = sharedPorts, settings: FirestoreSettings = {}) {
  const app = initializeApp({ apiKey: region, projectId: 'tralix-local', appId: '1:1:web:1' }, randomId())
  apps.push(app)
  const auth = initializeAuth(app, { persistence: inMemoryPersistence })
  connectAuthEmulator(auth, `http://${LOCAL_HOST}:${ports.firebase}`, { disableWarnings: true })
  // Jest has no XMLHttpRequest. The types do not know the setting.
  const overFetch = { ...settings, useFetchStreams: true }
  const db = initializeFirestore(app, overFetch, region)
  connectFirestoreEmulator(db, LOCAL_HOST, region === 'us' ? ports.documentsUs : ports.documentsEu)
  return { auth, db }
}

export async function signedInClient(seller: TestSeller, ports = sharedPorts, settings?: FirestoreSettings) {
  const client = bareClient(seller.region, ports, settings)
  await signInWithEmailAndPassword(client.auth, seller.email, seller.password)
  return client
}
