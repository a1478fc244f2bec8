/*
 * Creates items, either from what the app sends or as a copy of an item that the seller has. Both
 * functions check their data first and end in `addItem`, which gives the ID, the owner, the status
 * and the dates. They share one set of idempotency keys for each seller, so a key that was used
 * for a creation also answers a copy.
 */
import { mapValues, omit, pick } from 'es-toolkit'
import { boolean, object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { itemListings } from '#/model/selectors/listingSources'
import type { Backend } from '../Backend'
import type { CallableFunction } from '../firebase/functions/CallableFunction'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import { itemsPath, openItem } from './itemDocuments'

/**
 * Strict, so nothing is converted: a number as the key makes the whole item invalid. Of the item
 * itself, only `generalDetails` is required.
 */
const creation = object({
  type: string().oneOf(['createItem']).required(),
  payload: object({
    item: object({ generalDetails: object().required() }).required(),
    idempotencyKey: string(),
  }).required(),
}).strict()

const copying = object({
  itemID: string().required(),
  copyWithoutPhotos: boolean().default(false),
  idempotencyKey: string(),
})

/** A repeated key adds nothing and gives the item of its first use, unless that has been deleted since. */
function addItem(backend: Backend, seller: Seller, key: string | undefined, item: StoredItem): string {
  const documents = backend.documents[seller.region]
  const itemIDs = backend.records<string>('itemIDsByKey')
  // Without a key, a repeated call adds another item.
  const earlierID = key && itemIDs.get(seller.uid, key)
  if (earlierID && documents.get(`${itemsPath(seller)}/${earlierID}`)) return earlierID

  const itemID = randomId()
  const now = Date.now()
  // If the key's earlier item was deleted, the key stands for the new one from here on.
  if (key) itemIDs.set(seller.uid, itemID, key)
  // The given item is spread first, so an ID, an owner or dates that it brings are overwritten.
  documents.set(`${itemsPath(seller)}/${itemID}`, {
    ...item,
    itemID,
    userID: seller.uid,
    // A creation brings `notSaved` beside the completeness.
    status: item.status?.complete ? { complete: true } : { inProgress: true },
    dateCreated: now,
    dateLastModified: now,
  })
  return itemID
}

export const items: CallableFunction = (data, seller, backend) => {
  // Bad data is answered as a payload that did not succeed, whereas `copyItem` throws yup's error.
  if (!creation.isValidSync(data)) return { payload: { succeeded: false, message: 'This is not an item.' } }
  const { item, idempotencyKey } = data.payload
  return { payload: { succeeded: true, id: addItem(backend, seller, idempotencyKey, item) } }
}

/** The copy has all that the seller entered, and nothing of what happened to the original. */
export const copyItem: CallableFunction = (data, seller, backend) => {
  const { itemID, copyWithoutPhotos, idempotencyKey } = copying.validateSync(data)
  const { item } = openItem(backend, seller, itemID)
  // Spread last into the general details and each listing's overrides: `images: []` empties the
  // photos in both, and `{}` leaves them alone.
  const photos = copyWithoutPhotos ? { images: [] } : {}

  // A listing that is missing becomes one that is merely not listed. The ID, address, dates and
  // messages of the original are not picked.
  const unlisted = (listing: StoredListing = {}): StoredListing => ({
    ...pick(listing, ['type', 'marketplaceID', 'categorySpecifics', 'initialByChoice']),
    // A draft at the marketplace becomes one product.
    marketplaceSpecifics: omit({ draftId: '', ...listing.marketplaceSpecifics }, ['draftId']),
    overrides: { ...listing.overrides, ...photos },
    status: { notListed: true },
  })

  // The status is not picked, so `addItem` finds none and the copy of a complete item starts as in
  // progress.
  const id = addItem(backend, seller, idempotencyKey, {
    ...pick(item, ['type', 'version', 'origin', 'labels']),
    generalDetails: { ...item.generalDetails, ...photos },
    listings: mapValues(itemListings(item), unlisted) as StoredItem['listings'],
  })
  return { id }
}
