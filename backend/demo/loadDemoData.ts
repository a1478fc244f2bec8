import { readFileSync } from 'node:fs'
import path from 'node:path'
import { mapValues } from 'es-toolkit/object'
import { createUploadPath } from '#/model/images/imagePaths'
import type { StoredItem } from '#/model/item/Item'
import type { ItemImage } from '#/model/item/ItemImage'
import type { Backend } from '../Backend'
import { buyListing } from '../detection/buyListing'
import { changeSetup } from '../detection/DetectionSetup'
import { itemsPath } from '../items/itemDocuments'
import { registerSeller } from '../registerSeller'
import { REGIONS, type Seller } from '../Seller'
import { setGranted } from '../webApi/grantedMarketplacesEndpoints'
import { connectMarketplace } from '../webApp/connectMarketplace'
import { addDemoLikes } from './addDemoLikes'
import { buildDemoItem } from './buildDemoItem'
import { DEMO_INVENTORY, DEMO_LABELS, type DemoRow, daysAgo } from './demoInventory'
import { DEMO_SELLER, DEMO_SHOP } from './demoSeller'
import { DETECTED_ITEMS } from './detectedItems'
import { generateHistory } from './generateHistory'
import { generateItems } from './generateItems'
import { putOnSites } from './putOnSites'

const MOBILE_CONSTANTS = 'config/mobileConstants'
const PHOTO_SIDE = 800

/** At the first start only, and whole or not at all: what the demo seller changes or deletes stays so. */
export function loadDemoData(backend: Backend): void {
  if (backend.documents.us.get(MOBILE_CONSTANTS)) return
  backend.database.transaction(() => {
    for (const region of REGIONS)
      backend.documents[region].set(MOBILE_CONSTANTS, { minRequiredVersion: '3.0.0' })
    const seller = registerSeller(backend, DEMO_SELLER)
    addDemoShop(backend, seller, DEMO_SHOP)
    addDemoLikes(backend, seller, DEMO_SHOP)
    addDemoHistory(backend, seller)
    addDetectedSales(backend, seller, DEMO_SHOP)
  })
}

/** The inventory with eBay and Etsy connected. The sessions of the others live on the device: a log-in. */
export function addDemoShop(backend: Backend, seller: Seller, username: string): void {
  addDemoInventory(backend, seller, username)
  for (const id of ['ebay', 'etsy', 'poshmark', 'mercari', 'depop']) setGranted(backend, seller.uid, id, true)
  for (const id of ['ebay', 'etsy'] as const)
    connectMarketplace(backend, seller, id, { username, country: 'US' })
}

/** The items have the ids `demo_jacket`, `demo_bag` and so on; their listings belong to that user name. */
export function addDemoInventory(backend: Backend, seller: Seller, username: string): void {
  const items = Object.entries(DEMO_INVENTORY).map(([name, row]) => {
    const item = stockItem(backend, seller, username, { row, itemID: `demo_${name}`, photo: name })
    // The app builds the listings of so old an item from its general details when it loads it.
    return row.isOldest ? { ...item, version: undefined, listings: {} } : item
  })
  storeWithLabels(backend, seller, items)
}

/** For a demo shop: detection on eBay, and two further items sold there, `detected_camera` and `detected_bag`. */
export function addDetectedSales(backend: Backend, seller: Seller, username: string): void {
  changeSetup(backend, seller, { switches: { ebay: { enabled: true, dateEnabled: daysAgo(30) } } })
  for (const [name, row] of Object.entries(DETECTED_ITEMS)) {
    const item = stockItem(backend, seller, username, { row, itemID: `detected_${name}`, photo: name })
    backend.documents[seller.region].set(`${itemsPath(seller)}/${item.itemID}`, item)
    const listing = backend.siteListings.find('ebay', item.listings.ebay.listedID ?? '')
    if (listing) buyListing(backend, listing, { date: daysAgo(row.boughtDaysAgo) })
  }
}

/** The sundress once more, under this identifier and title, live on these sites. */
export function addListedItem(
  backend: Backend,
  seller: Seller,
  username: string,
  { itemID, ...given }: ListedItem,
): void {
  const row = { ...DEMO_INVENTORY.dress, ...given } as DemoRow
  storeWithLabels(backend, seller, [stockItem(backend, seller, username, { row, itemID, photo: 'dress' })])
}

export type ListedItem = { itemID: string } & Pick<DemoRow, 'title' | 'listedOn'>

/** The items have the ids `generated_1`, `generated_2` and so on. No site knows their listings. */
export function addGeneratedInventory(backend: Backend, seller: Seller, count: number): void {
  const photos = storePhotos(backend, seller)
  storeWithLabels(backend, seller, generateItems({ count, userID: seller.uid, photos }))
}

/** What the demo seller has sold since last year. The items have the ids `sold_1`, `sold_2` and so on. */
export function addDemoHistory(backend: Backend, seller: Seller): void {
  storeWithLabels(backend, seller, generateHistory(seller.uid, storePhotos(backend, seller)))
}

/** Gives the item, not yet stored, with its photos uploaded and its listings on the sites. */
function stockItem(
  backend: Backend,
  seller: Seller,
  username: string,
  { row, itemID, photo }: { row: DemoRow; itemID: string; photo: string },
) {
  const item = buildDemoItem(
    row,
    { itemID, userID: seller.uid },
    (site) => backend.siteAccounts.open(site, username),
    storePhoto(backend, seller, photo),
    row.closeUps?.map((file) => storePhoto(backend, seller, file)),
  )
  putOnSites(backend, username, row, item)
  return item
}

const storePhotos = (backend: Backend, seller: Seller) =>
  mapValues(DEMO_INVENTORY, (_, name) => storePhoto(backend, seller, name))

function storePhoto(backend: Backend, { uid: userID, region }: Seller, name: string): ItemImage {
  const bytes = readFileSync(path.join(__dirname, 'photos', `${name}.jpg`))
  const id = backend.photos.store(bytes, createUploadPath({ userID, region }, name, 'jpg'))
  return { version: 3, id, originalMaxDimension: PHOTO_SIDE }
}

function storeWithLabels(backend: Backend, { uid, region }: Seller, items: StoredItem[]) {
  const documents = backend.documents[region]
  documents.transaction(() => {
    for (const [id, label] of Object.entries(DEMO_LABELS)) {
      documents.set(`users/${uid}/labels/${id}`, {
        id,
        ...label,
        createdAt: new Date(),
        updatedAt: new Date(),
      })
    }
    for (const item of items) documents.set(`users/${uid}/items/${item.itemID}`, item)
  })
}
