import { getValidTime } from '#/model/getValidDate'
import type { StoredItem } from '#/model/item/Item'
import { itemAllListings } from '#/model/selectors/listingSources'

type SoldDetails = { marketplaceSold: string | null; dateSold: number | null }

/** Where and when an item sold, going by its first listing that is sold or shipped. */
export function getSoldDetails(item: StoredItem, requireDate = true): SoldDetails {
  const sold = Object.values(itemAllListings(item)).find(
    (listing) =>
      listing?.type === 'listing' &&
      listing.marketplaceID &&
      (listing.status?.sold || listing.status?.shipped),
  )
  if (!sold?.marketplaceID || (requireDate && !sold.dateSold))
    return { marketplaceSold: null, dateSold: null }
  return {
    marketplaceSold: sold.marketplaceID,
    dateSold: sold.dateSold ? (getValidTime(sold.dateSold) ?? 0) : null,
  }
}
