/*
 * Runs the copying of one item from start to end: it sets the item's status aside, requests the
 * copy, and puts the status back whatever happened. Progress is logged and tracked along the way,
 * with the same properties on each event. A failure is turned into a handled error, tracked, and
 * thrown on to the caller.
 */
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { buildErrorMetadata } from '#/core/session/errorMetadata'
import type { Item } from '#/model/item/Item'
import { getItemPath } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'
import { requestCopy } from './requestCopy'
import { shareWhileRunning } from './shareWhileRunning'
import { putStatusBack, setStatusAside } from './statusDuringCopy'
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

  // Runs are keyed by the item's path, not by its id alone.
  return copying(path, async () => {
    logger.info('Starting Copying Item', { itemID })
    track(dependencies, 'Inventory Copy and Paste Process Started', properties)
    try {
      // This must be finished before the copy is requested. It stands inside the try, so a failure
      // here is also tracked and followed by putting the status back.
      await setStatusAside(dependencies, path, item.status)
      await requestCopy(functions, { itemID, copyWithoutPhotos }, item.dateLastModified)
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
      // Runs after success and failure alike, and is awaited, so the caller hears of the outcome
      // only once this step has ended.
      await putStatusBack(dependencies, path)
    }
  })
}
