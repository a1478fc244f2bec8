import type { StatusAfterSale } from '../item/MarkAsSoldFormValues'
import { isSupportedMQMarketplace } from './quantities'

type ListingAtSale = {
  marketplace: string
  /** The listing's quantity before the sale, and the item's. */
  listingQuantity: number
  currentQuantity: number
  saleMarketplace: string
  saleQuantity: number
  /** The seller wants to list again where the item sold. */
  shouldRelist?: boolean
}

/** A listing's quantity after a sale, wherever that happened. */
export function getNewSaleQuantity({
  marketplace,
  listingQuantity,
  currentQuantity,
  saleMarketplace,
  saleQuantity,
  shouldRelist,
}: ListingAtSale): number {
  if (isSupportedMQMarketplace(marketplace)) return Math.max(listingQuantity - saleQuantity, 0)
  if (marketplace === saleMarketplace && !shouldRelist && saleQuantity > 0) return 0
  // A single-unit listing stays up while units are left.
  return currentQuantity > saleQuantity ? 1 : 0
}

/** A listing's status, given its `quantity` after the sale. */
export function getNewListingStatus({
  marketplace,
  quantity,
  saleMarketplace,
}: Pick<ListingAtSale, 'marketplace' | 'saleMarketplace'> & { quantity: number }): StatusAfterSale {
  if (quantity !== 0) return 'listed'
  return marketplace === saleMarketplace ? 'sold' : 'delisted'
}
