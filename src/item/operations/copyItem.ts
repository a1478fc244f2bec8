import { httpsCallable } from 'firebase/functions'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import type { Item, ItemStatus } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import { itemUpdate } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { shareWhileRunning } from './shareWhileRunning'
import { track } from './track'

const copying = shareWhileRunning<Item>()

/** Has the back end add a copy to the inventory. Gives the item that it was given. */
export function copyItem(
  dependencies: ItemDependencies,
  item: Item,
  copyWithoutPhotos: boolean,
  source?: string,
): Promise<Item> {
  const { logger, functions } = dependencies
  const { itemID } = item
  const path = getItemPath(item)
  const properties = { item_id: itemID, source }
  const setStatus = (status: ItemStatus) => itemUpdate(dependencies, { path, mutations: { status } })

  return copying(path, async () => {
    logger.info('Starting Copying Item', { itemID })
    track(dependencies, 'Inventory Copy and Paste Process Started', properties)
    try {
      await setStatus({ inProgress: true })
      await httpsCallable(functions, 'copyItem')({ itemID, copyWithoutPhotos })
      logger.debug('Finished item copying')
      track(dependencies, 'Inventory Copy and Paste Process Succeeded', properties)
      return item
    } catch (error) {
      logger.warn('Error starting the Item copy', {}, error)
      const handled = handleException(error, undefined, logger)
      track(dependencies, 'Inventory Copy and Paste Process Failed', {
        ...properties,
        ...buildErrorMetadata(handled),
      })
      throw TralixError.fromHandledErrorType(handled)
    } finally {
      // A copy that was made must not be reported as failed: the seller would make another.
      await setStatus(item.status).catch((error) =>
        logger.warn('Failed to put back the status of the copied item', { itemID }, error),
      )
    }
  })
}
