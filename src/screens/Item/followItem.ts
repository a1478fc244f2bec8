import { Logger } from '#/core/context/Logger'
import type { ItemAPI } from '#/item/ItemAPI'

/** Opens an item in the item store. Gives the function that closes it. */
export function followItem(itemAPI: ItemAPI, itemID: string, attempt?: number): () => void {
  const logger = Logger().extend('ItemViewEffects')
  logger.debug('Item ID change', { itemID, attempt })
  const stopListening = itemAPI.initialize(itemID)
  return () => {
    logger.debug('Resetting item status')
    itemAPI.reset()
    stopListening()
  }
}
