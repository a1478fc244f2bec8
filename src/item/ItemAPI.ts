/*
 * Binds the item operations to one set of dependencies, so that callers pass only an operation's
 * own arguments. The work itself is done in the imported operations; `reset` alone goes straight
 * to the store's actions.
 */
import { itemUpdate } from './document/itemUpdate'
import type { ItemDependencies } from './ItemDependencies'
import { delist } from './listing/delist'
import { delistAll } from './listing/delistAll'
import { checkListing, list } from './listing/list'
import { markAsListed, markAsNotListed } from './listing/markListing'
import { copyItem } from './operations/copyItem'
import { getItem } from './operations/getItem'
import { initialize } from './operations/initialize'
import { type SaveArgs, save } from './operations/save'
import { markAsSold } from './sale/markAsSold'
import { deleteItemSaleRecord } from './sale/saleRequests'
import type { ItemFormData } from './store/itemSelectors'

/** Everything that a screen can do with an item. The operations see later changes to `given`. */
export function ItemAPI(given: ItemDependencies) {
  // `given` becomes the prototype instead of being copied, so a property replaced on it later is
  // found at the next read. The logger is fixed here and hides the one in `given`. A spread of
  // this object would lose both, as it copies only own enumerable properties.
  const dependencies: ItemDependencies = Object.create(given, {
    logger: { value: given.logger.extend('ItemAPI') },
  })

  // Takes the dependencies off the front of an operation's parameters and keeps the types of the
  // rest and of the result.
  const bind =
    <Args extends unknown[], Result>(operation: (dependencies: ItemDependencies, ...args: Args) => Result) =>
    (...args: Args) =>
      operation(dependencies, ...args)

  return {
    save: <Base extends ItemFormData>(args: SaveArgs<Base>) => save(dependencies, args),
    itemUpdate: bind(itemUpdate),
    // `actions` is read at the call, so actions replaced on `given` in the meantime are used.
    reset: () => dependencies.actions.reset(),
    initialize: bind(initialize),
    getItem: bind(getItem),
    checkListing: bind(checkListing),
    list: bind(list),
    delist: bind(delist),
    delistAll: bind(delistAll),
    markAsListed: bind(markAsListed),
    markAsNotListed: bind(markAsNotListed),
    markAsSold: bind(markAsSold),
    copyItem: bind(copyItem),
    deleteItemSaleRecord: bind(deleteItemSaleRecord),
  }
}

/**
 * Derived from the returned object, so a method added there is in the type as well.
 */
export type ItemAPI = ReturnType<typeof ItemAPI>
