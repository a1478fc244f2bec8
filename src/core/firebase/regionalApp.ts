/*
 * Opens one Firebase app per region, named after the region, and keeps it for later callers of
 * `getRegionalApp`. Accounts are ready once the constructor ends, while `firestore` and
 * `functions` are opened by their getters. A region with a `localDocumentsPort` is connected to
 * the local emulators instead.
 */
import { type FirebaseApp, getApps, initializeApp } from 'firebase/app'
import { type Auth, connectAuthEmulator, getAuth, initializeAuth } from 'firebase/auth'
import type { Firestore } from 'firebase/firestore'
import type { Functions } from 'firebase/functions'
import { firebaseSettings } from '#/core/settings/firebaseSettings'
import { LOCAL_HOST, localAddress, ports } from '#/core/settings/localAddress'
import { REGIONS_MAP, type RegionId } from '#/core/settings/regions'
import { getAuthPersistence } from './authPersistence'
import { getDataClients } from './loadDataClients'

/**
 * The accounts, documents and callable functions of one region.
 * Documents and functions are opened at first use, so the log-in screen does not wait for their clients.
 */
export class RegionalApp {
  readonly app: FirebaseApp
  readonly auth: Auth
  private readonly localDocumentsPort?: number
  private openFirestore?: Firestore
  private openFunctions?: Functions

  constructor(readonly regionId: RegionId) {
    const { options, localDocumentsPort } = firebaseSettings[regionId]
    this.localDocumentsPort = localDocumentsPort
    // In development this module may be loaded anew while Firebase's own state lives on.
    const existing = getApps().find(({ name }) => name === regionId)
    this.app = existing ?? initializeApp(options, regionId)
    // Firebase accepts the persistence only when it first sets up an app's accounts, so an app
    // that is already there gives back its existing instance.
    this.auth = existing ? getAuth(existing) : initializeAuth(this.app, { persistence: getAuthPersistence() })
    if (localDocumentsPort)
      connectAuthEmulator(this.auth, localAddress('firebase'), { disableWarnings: true })
  }

  get firestore(): Firestore {
    if (!this.openFirestore) {
      // In a browser this throws until `loadDataClients` has ended.
      const { connectFirestoreEmulator, getFirestore } = getDataClients()
      // The region's name is also the name of its database.
      this.openFirestore = getFirestore(this.app, this.regionId)
      // Firestore refuses an emulator after its first use, so the connection is made before the
      // getter returns.
      if (this.localDocumentsPort)
        connectFirestoreEmulator(this.openFirestore, LOCAL_HOST, this.localDocumentsPort)
    }
    return this.openFirestore
  }

  get functions(): Functions {
    if (!this.openFunctions) {
      const { connectFunctionsEmulator, getFunctions } = getDataClients()
      this.openFunctions = getFunctions(this.app, REGIONS_MAP[this.regionId])
      if (this.localDocumentsPort) connectFunctionsEmulator(this.openFunctions, LOCAL_HOST, ports.firebase)
    }
    return this.openFunctions
  }
}

const apps: Partial<Record<RegionId, RegionalApp>> = {}

export function getRegionalApp(regionId: RegionId): RegionalApp {
  // Keeps a region to one instance, and with it to one set of opened clients.
  apps[regionId] ??= new RegionalApp(regionId)
  return apps[regionId]
}
