/*
 * Copies one item in two steps, a request that waits for confirmation and then the copy itself,
 * and records each stage in the store. The start leaves an entry with the status 'idle', and the
 * confirmation reads the item's ID from that entry in the state it is handed, so it does nothing
 * unless a copy was started. From there the status runs through 'pending' and 'copied' until the
 * entry is unset; a throw on the way turns it into 'error' instead.
 */
import { delay } from 'es-toolkit/promise'
import { handleException } from '#/core/errors/handleException'
import type { AppLogger } from '#/core/logging/createLogger'
import type { InventorySearchQuery } from '../search/InventorySearchQuery'
import type { InventoryState } from './InventoryState'
import type { InventoryActions } from './inventorySlice'
import { searchQuery } from './inventoryStateSelectors'

export type CopyItem = (item: { itemID: string }) => Promise<unknown>

interface Dependencies {
  logger: AppLogger
  inventoryActions: InventoryActions
  copyItem: CopyItem
  querySearchResults(options: { query: InventorySearchQuery }): Promise<unknown>
}

/** What the engine needs to learn of a new item. */
const INDEXING_MS = 3000
const CONFIRMATION_MS = 3000

/** Copying an item from the list, with its progress in the store. */
export function itemCopyFlow({ logger, inventoryActions, copyItem, querySearchResults }: Dependencies) {
  const { setItemCopying, unsetItemCopying } = inventoryActions
  return {
    startItemCopy({ itemId }: { itemId: string }) {
      logger.extend('InventoryCopyItemStart').info('Start copying items')
      setItemCopying({ itemId, status: 'idle' })
    },

    /** A failed copy stays in the store until it is dismissed. */
    async confirmItemCopy({ state }: { state: InventoryState }) {
      if (!state.copy) return
      // Read once before the first await, so all later status changes name the same item.
      const { itemId } = state.copy
      const log = logger.extend('InventoryCopyItemConfirm')
      try {
        setItemCopying({ itemId, status: 'pending' })
        log.info('Starting item copying', { item_id: itemId })
        await copyItem({ itemID: itemId })
        log.debug('Finished item copying', { item_id: itemId })
        setItemCopying({ itemId, status: 'copied' })
        await delay(INDEXING_MS)
        log.debug('Waited for refreshing the list', { item_id: itemId })
        await querySearchResults({ query: searchQuery(state) })
        // The 'copied' status outlasts the query by this second wait, so it stands for at least
        // 3000 + 3000 = 6000 ms.
        await delay(CONFIRMATION_MS)
        unsetItemCopying({ force: false })
      } catch (error) {
        setItemCopying({ itemId, status: 'error', error: handleException(error, undefined, log) })
      }
    },

    dismissItemCopy: (force = false) => unsetItemCopying({ force }),
  }
}
