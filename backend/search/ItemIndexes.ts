import type { StoredItem } from '#/model/item/Item'
import type { Backend } from '../Backend'
import type { DocumentChange } from '../firebase/documents/Documents'
import { REGIONS, type Seller } from '../Seller'
import { SearchIndex } from './SearchIndex'

const ITEM_PATH = /^users\/([^/]+)\/items\/([^/]+)$/

/**
 * One index for each seller, so that no query can reach another's items. An index lives in memory: it is built
 * from the documents at the seller's first search, and follows every write from then on.
 */
export class ItemIndexes {
  private readonly byUid = new Map<string, SearchIndex>()

  constructor(
    private readonly backend: Backend,
    private readonly toDocuments: (itemID: string, item: StoredItem) => object[],
  ) {
    for (const region of REGIONS) {
      backend.documents[region].onCommit((changes) => {
        for (const change of changes) this.follow(change)
      })
    }
  }

  of({ uid, region }: Seller): SearchIndex {
    let index = this.byUid.get(uid)
    if (!index) {
      index = new SearchIndex()
      for (const { id, data } of this.backend.documents[region].list<StoredItem>(`users/${uid}/items`)) {
        index.set(id, this.toDocuments(id, data))
      }
      this.byUid.set(uid, index)
    }
    return index
  }

  private follow({ path, after }: DocumentChange) {
    const [, uid = '', itemID = ''] = ITEM_PATH.exec(path) ?? []
    const index = this.byUid.get(uid)
    if (after) index?.set(itemID, this.toDocuments(itemID, after))
    else index?.delete(itemID)
  }
}
