/*
 * Reads the marketplace's identifier from the item's listing record and gives it as text, or
 * throws an error that carries the marketplace.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { Item } from '#/model/item/Item'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

/** The identifier by which a listing is taken down. */
export function requireListedID(
  item: Item,
  marketplace: Marketplace,
  message: string = errorMessagesDict.delist.noItemId,
): string {
  const { listedID } = item.listings[marketplace]
  // An empty text or a zero counts as no identifier too.
  if (!listedID) throw new TralixError(message, {}, { marketplace })
  return String(listedID)
}
