import { toNumber } from '#/core/numbers/toNumber'
import type { StoredItem } from '../item/Item'
import type { SaleRecord } from '../item/SaleRecord'
import { isAuctionFormat } from '../marketplaces/ebayPricingFormat'
import { MARKETPLACES, type Marketplace, MQ_MARKETPLACES } from '../marketplaces/marketplaces'
import { getNewSaleQuantity } from '../selectors/afterSale'
import { isAboveStock, itemQuantity, parseQuantity } from '../selectors/quantities'
import { isOnSale } from './listingState'

interface Sale {
  saleMarketplace: string
  saleQuantity: number
  shouldRelist?: boolean
}

export const isOutOfStock = ({ generalDetails }: StoredItem) => toNumber(generalDetails?.quantity) === 0

/** The quantity that a listing may offer. */
export const withinStock = ({ generalDetails }: StoredItem, quantity: string | undefined) =>
  isAboveStock(quantity, generalDetails?.quantity) ? String(generalDetails?.quantity) : quantity

/** What sells was there, whatever the stock says. */
export const stockBeforeSale = (stored: StoredItem) => Math.max(itemQuantity(stored), 1)

/** A recorded sale has had its stock taken, unless it was detected without a quantity. */
export const isStillInStock = ({ source, quantity }: SaleRecord) => source === 'saleEvent' && !quantity

/** The units that a sale leaves of an item as it is stored, and on each of its listings. */
export function stockAfterSale(stored: StoredItem, sale: Sale) {
  const lessSold = (units: number) => Math.max(0, units - sale.saleQuantity)
  const currentQuantity = stockBeforeSale(stored)

  function ofListing(marketplace: Marketplace) {
    const listing = stored.listings?.[marketplace] ?? {}
    const listingQuantity = Number(parseQuantity(listing.overrides?.quantity))
    const isToRelist = sale.shouldRelist && marketplace === sale.saleMarketplace
    const quantity =
      isOnSale(listing) || isToRelist
        ? getNewSaleQuantity({ ...sale, marketplace, listingQuantity, currentQuantity })
        : lessSold(listingQuantity)
    return { marketplace, listing, quantity }
  }

  return { stock: lessSold(currentQuantity), listings: MARKETPLACES.map(ofListing) }
}

/** The units of a deleted sale are back in stock, and in the listings on sale that can hold several. */
export function stockWithoutSale(stored: StoredItem, units: number) {
  const stock = itemQuantity(stored) + units
  const isAuction = isAuctionFormat(stored.listings?.ebay?.marketplaceSpecifics?.pricingFormat)

  function ofListing(marketplace: Marketplace) {
    const listing = stored.listings?.[marketplace] ?? {}
    if (units === 0 || !isOnSale(listing)) return []
    const most = marketplace === 'ebay' && isAuction ? 1 : stock
    const quantity = Number(parseQuantity(listing.overrides?.quantity)) + units
    return { marketplace, quantity: Math.min(quantity, most) }
  }

  return { stock, listings: MQ_MARKETPLACES.flatMap(ofListing) }
}
