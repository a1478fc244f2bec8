import { isEqual } from 'es-toolkit'
import get from 'es-toolkit/compat/get'
import { TralixError } from '#/core/errors/TralixError'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import type { Item } from '#/model/item/Item'
import { isOutOfStock, withinStock } from '#/model/listing/stockAfterSale'
import { toFieldChanges } from '../document/fieldChanges'
import { changeStoredItem } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'
import { ItemService } from '../load/ItemService'
import { withListing } from './listingRules'

const OUT_OF_STOCK = 'This item is out of stock, so it was not listed.'

/**
 * Stores what is about to be listed: no more units than there are and, for the web API, which lists the stored
 * item, also what loading has filled in or repaired. Gives the item with a quantity that is in stock.
 */
export async function storeForListing(
  dependencies: ItemDependencies,
  path: string,
  { marketplaceID, type }: MarketplaceHandler,
  item: Item,
): Promise<Item> {
  const stored = await changeStoredItem(dependencies, path, async (current) => {
    if (isOutOfStock(current)) throw new TralixError(OUT_OF_STOCK)
    const { listings } = type === 'api' ? await ItemService(dependencies).afterLoad(current) : current
    const { overrides, categorySpecifics, marketplaceSpecifics } = listings?.[marketplaceID] ?? {}
    const quantity = withinStock(current, overrides?.quantity)
    const listing = { categorySpecifics, marketplaceSpecifics, overrides: { ...overrides, quantity } }
    return toFieldChanges({ listings: { [marketplaceID]: listing } }).filter(
      ([field, value]) => !isEqual(get(current, field), value),
    )
  })

  const { overrides } = item.listings[marketplaceID]
  return withListing(item, marketplaceID, {
    overrides: { ...overrides, quantity: withinStock(stored, overrides.quantity) },
  })
}
