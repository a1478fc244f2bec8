/*
 * Gives access to one item in the documents of its seller's region. The item is read once on
 * opening, and both ways of writing are bound to its path.
 */
import type { StoredItem } from '#/model/item/Item'
import type { Backend } from '../Backend'
import type { FieldUpdates } from '../firebase/documents/Documents'
import type { FieldPath } from '../firebase/documents/fieldPaths'
import { RpcError } from '../firebase/RpcError'
import type { Seller } from '../Seller'

export const itemsPath = ({ uid }: Seller) => `users/${uid}/items`

/** One of the seller's own items, as it is stored now. */
export function openItem(backend: Backend, seller: Seller, itemID: string) {
  const documents = backend.documents[seller.region]
  const path = `${itemsPath(seller)}/${itemID}`
  // An ID with a slash would point to another depth of the tree, and an empty one to no item; both
  // count as not found.
  const item = /^[\w-]+$/.test(itemID) ? documents.get<StoredItem>(path) : undefined
  if (!item) throw new RpcError('NOT_FOUND', "We couldn't find your item, make sure it's not deleted")

  return {
    item,
    update: (updates: FieldUpdates) => documents.update(path, updates),
    // Fields are relative to the listing: "lastStatusDate.listed" becomes `listings`, the
    // marketplace, `lastStatusDate`, `listed`.
    updateListing: (marketplace: string, fields: Record<string, unknown>) =>
      documents.update(
        path,
        Object.entries(fields).map(([field, value]): [FieldPath, unknown] => [
          ['listings', marketplace, ...field.split('.')],
          value,
        ]),
      ),
  }
}

export type OpenItem = ReturnType<typeof openItem>
