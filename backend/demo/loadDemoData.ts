import { readFileSync } from 'node:fs'
import path from 'node:path'
import { createUploadPath } from '#/model/images/imagePaths'
import type { Backend } from '../Backend'
import { registerSeller } from '../registerSeller'
import { REGIONS, type Seller } from '../Seller'
import { setGranted } from '../webApi/grantedMarketplacesEndpoints'
import { connectMarketplace } from '../webApp/connectMarketplace'
import { buildDemoItem } from './buildDemoItem'
import { DEMO_INVENTORY, DEMO_LABELS } from './demoInventory'
import { DEMO_SELLER, DEMO_SHOP } from './demoSeller'
import { putOnSites } from './putOnSites'

const MOBILE_CONSTANTS = 'config/mobileConstants'
const PHOTO_SIDE = 800

/** At the first start only, and whole or not at all: what the demo seller changes or deletes stays so. */
export function loadDemoData(backend: Backend): void {
  if (backend.documents.us.get(MOBILE_CONSTANTS)) return
  backend.database.transaction(() => {
    for (const region of REGIONS)
      backend.documents[region].set(MOBILE_CONSTANTS, { minRequiredVersion: '3.0.0' })
    addDemoShop(backend, registerSeller(backend, DEMO_SELLER), DEMO_SHOP)
  })
}

/** The inventory with eBay and Etsy connected. The sessions of Poshmark and Mercari live on the device: a log-in. */
export function addDemoShop(backend: Backend, seller: Seller, username: string): void {
  addDemoInventory(backend, seller, username)
  for (const id of ['ebay', 'etsy', 'poshmark', 'mercari']) setGranted(backend, seller.uid, id, true)
  for (const id of ['ebay', 'etsy'] as const)
    connectMarketplace(backend, seller, id, { username, country: 'US' })
}

/** The items have the ids `demo_jacket`, `demo_bag` and so on; their listings belong to that user name. */
export function addDemoInventory(backend: Backend, { uid: userID, region }: Seller, username: string): void {
  const documents = backend.documents[region]
  documents.transaction(() => {
    for (const [id, label] of Object.entries(DEMO_LABELS)) {
      documents.set(`users/${userID}/labels/${id}`, {
        id,
        ...label,
        createdAt: new Date(),
        updatedAt: new Date(),
      })
    }
    for (const [name, row] of Object.entries(DEMO_INVENTORY)) {
      const bytes = readFileSync(path.join(__dirname, 'photos', `${name}.jpg`))
      const id = backend.photos.store(bytes, createUploadPath({ userID, region }, name, 'jpg'))
      const itemID = `demo_${name}`
      const item = buildDemoItem(
        row,
        { itemID, userID },
        { version: 3, id, originalMaxDimension: PHOTO_SIDE },
      )
      putOnSites(backend, username, row, item)
      // The app builds the listings of so old an item from its general details when it loads it.
      const stored = row.isOldest ? { ...item, version: undefined, listings: {} } : item
      documents.set(`users/${userID}/items/${itemID}`, stored)
    }
  })
}
