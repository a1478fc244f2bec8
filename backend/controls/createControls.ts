import type { Backend } from '../Backend'
import { addDemoLikes } from '../demo/addDemoLikes'
import {
  addDemoHistory,
  addDemoInventory,
  addDemoShop,
  addDetectedSales,
  addGeneratedInventory,
  addListedItem,
  type ListedItem,
} from '../demo/loadDemoData'
import { switchComputer } from '../detection/computer'

import type { DocumentData } from '../firebase/documents/Documents'
import { randomId } from '../randomId'
import { type Registration, registerSeller } from '../registerSeller'
import type { Seller } from '../Seller'
import type { Consent } from '../sites/frame/Site'
import { setGranted } from '../webApi/grantedMarketplacesEndpoints'
import { connectMarketplace, type WebAppMarketplace } from '../webApp/connectMarketplace'
import type { Fault } from './Faults'

/** What a test can do to the back end from outside. `e2e/support/controls.ts` offers each as it stands here. */
export function createControls(backend: Backend) {
  const { accounts, documents, faults, requests } = backend
  return {
    /** With an account and a profile; what is not given is made up. */
    createSeller(given: Partial<Registration> = {}) {
      const registration: Registration = {
        email: `seller-${randomId(10).toLowerCase()}@tralix.test`,
        password: randomId(12),
        firstName: 'Robin',
        lastName: 'Okafor',
        countryCode: 'US',
        ...given,
      }
      const account = registerSeller(backend, registration)
      return {
        ...registration,
        uid: account.uid,
        region: account.region,
        idToken: accounts.issueIdToken(account),
      }
    },

    /** For a seller who registered in the app. */
    findSeller(email: string): Seller | undefined {
      return accounts.findByEmail('us', email) ?? accounts.findByEmail('eu', email)
    },

    /** The demo seller's ten items and three labels, for this seller. */
    addDemoInventory: (seller: Seller) => addDemoInventory(backend, seller, shopOf(seller)),

    /** The same, connected as the demo seller is. Gives the seller's user name on the marketplaces. */
    addDemoShop(seller: Seller) {
      addDemoShop(backend, seller, shopOf(seller))
      return shopOf(seller)
    },

    /** One unit, live on the given sites under the shop's user name. */
    addListedItem: (seller: Seller, item: ListedItem) => addListedItem(backend, seller, shopOf(seller), item),

    /** Two to four buyers like each live listing of the demo inventory. */
    addDemoLikes: (seller: Seller) => addDemoLikes(backend, seller, shopOf(seller)),

    /** The demo seller's sales since 1 January of last year, and the three labels. */
    addDemoHistory: (seller: Seller) => addDemoHistory(backend, seller),

    /** After `addDemoShop`: the demo seller's two detected sales, and detection on for eBay. */
    addDetectedSales: (seller: Seller) => addDetectedSales(backend, seller, shopOf(seller)),

    /** The seller's computer, which detects and delists where a session is needed. */
    switchComputer: (seller: Seller, isOn: boolean) => switchComputer(backend, seller, isOn),

    /** So many made-up items, the same ones each time, and the three labels. */
    addGeneratedInventory: (seller: Seller, count: number) => addGeneratedInventory(backend, seller, count),

    // Paths are whole, as in `users/{uid}/items/{id}`. Timestamps are dates, in both directions.
    getDocument: ({ region }: InRegion, path: string) => documents[region].get(path),
    listDocuments: ({ region }: InRegion, collection: string) => documents[region].list(collection),
    setDocument: ({ region }: InRegion, path: string, data: object) => documents[region].set(path, data),
    mergeDocument: ({ region }: InRegion, path: string, data: object) => documents[region].merge(path, data),
    updateDocument: ({ region }: InRegion, path: string, byDottedPath: DocumentData) =>
      documents[region].update(path, byDottedPath),
    deleteDocument: ({ region }: InRegion, path: string) => documents[region].delete(path),

    /** Grants and connects eBay, Etsy or Whatnot without the web app's page. */
    connectMarketplace(seller: Seller, marketplaceID: WebAppMarketplace, consent: Consent) {
      setGranted(backend, seller.uid, marketplaceID, true)
      connectMarketplace(backend, seller, marketplaceID, consent)
    },

    addFault: ({ uid }: Seller, fault: Fault) => faults.add(uid, fault),
    clearFaults: ({ uid }: Seller) => faults.clear(uid),

    /** The seller's requests to the web API, also those that a fault met. */
    requests: ({ uid }: Seller, pathStart = '') =>
      requests.of(uid).filter(({ path }) => path.startsWith(pathStart)),
  }
}

const shopOf = ({ uid }: Seller) => `shop_${uid.slice(0, 10).toLowerCase()}`

type InRegion = Pick<Seller, 'region'>

export type Controls = ReturnType<typeof createControls>
