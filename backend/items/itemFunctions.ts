import { mapValues, pick } from 'es-toolkit'
import { boolean, object, string } from 'yup'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { itemListings } from '#/model/selectors/listingSources'
import type { Backend } from '../Backend'
import type { CallableFunction } from '../firebase/functions/CallableFunction'
import { randomId } from '../randomId'
import type { Seller } from '../Seller'
import { itemsPath, openItem } from './itemDocuments'

const creation = object({
  type: string().oneOf(['createItem']).required(),
  payload: object({ item: object({ generalDetails: object().required() }).required() }).required(),
}).strict()

const copying = object({ itemID: string().required(), copyWithoutPhotos: boolean().default(false) })

function addItem(backend: Backend, seller: Seller, item: StoredItem): string {
  const itemID = randomId()
  const now = Date.now()
  backend.documents[seller.region].set(`${itemsPath(seller)}/${itemID}`, {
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
  if (!creation.isValidSync(data)) return { payload: { succeeded: false, message: 'This is not an item.' } }
  return { payload: { succeeded: true, id: addItem(backend, seller, data.payload.item) } }
}

/** The copy has all that the seller entered, and nothing of what happened to the original. */
export const copyItem: CallableFunction = (data, seller, backend) => {
  const { itemID, copyWithoutPhotos } = copying.validateSync(data)
  const { item } = openItem(backend, seller, itemID)
  const photos = copyWithoutPhotos ? { images: [] } : {}

  const unlisted = (listing: StoredListing = {}): StoredListing => ({
    ...pick(listing, ['type', 'marketplaceID', 'categorySpecifics', 'marketplaceSpecifics']),
    overrides: { ...listing.overrides, ...photos },
    status: { notListed: true },
  })

  const id = addItem(backend, seller, {
    ...pick(item, ['type', 'version', 'origin', 'labels']),
    generalDetails: { ...item.generalDetails, ...photos },
    listings: mapValues(itemListings(item), unlisted) as StoredItem['listings'],
  })
  return { id }
}
