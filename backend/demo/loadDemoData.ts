import { readFileSync } from 'node:fs'
import path from 'node:path'
import { createUploadPath } from '#/model/images/imagePaths'
import type { Backend } from '../Backend'
import { registerSeller } from '../registerSeller'
import { REGIONS, type Seller } from '../Seller'
import { buildDemoItem } from './buildDemoItem'
import { DEMO_INVENTORY, DEMO_LABELS } from './demoInventory'
import { DEMO_SELLER } from './demoSeller'

const MOBILE_CONSTANTS = 'config/mobileConstants'
const PHOTO_SIDE = 800

/** At the first start only, and whole or not at all: what the demo seller changes or deletes stays so. */
export function loadDemoData(backend: Backend): void {
  if (backend.documents.us.get(MOBILE_CONSTANTS)) return
  backend.database.transaction(() => {
    for (const region of REGIONS)
      backend.documents[region].set(MOBILE_CONSTANTS, { minRequiredVersion: '3.0.0' })
    addDemoInventory(backend, registerSeller(backend, DEMO_SELLER))
  })
}

/** The items have the ids `demo_jacket`, `demo_bag` and so on. */
export function addDemoInventory(backend: Backend, { uid: userID, region }: Seller): void {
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
      documents.set(`users/${userID}/items/${itemID}`, item)
    }
  })
}
