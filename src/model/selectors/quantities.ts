import { toNumber } from '#/core/numbers/toNumber'
import { isMqSupportedMarketplace } from '../marketplaces/marketplaces'
import { itemGeneralDetails } from './listingSources'
import { itemAllSales, itemListingsSales, itemSaleRecord } from './sales'
import { itemSelector } from './selector'

/** The quantity as text in its shortest form. A blank text reads as 0. */
export function parseQuantity(value: unknown, fallback = '1'): string {
  const quantity = typeof value === 'string' || typeof value === 'number' ? Number(value) : Number.NaN
  return Number.isNaN(quantity) ? fallback : String(quantity)
}

export const isMultiQuantity = (quantity: number | string | undefined) => Number(quantity) > 1

/** An empty stock limits nothing. */
export const isAboveStock = (quantity: unknown, stock: unknown) =>
  Number(quantity) > (toNumber(stock) ?? Number.POSITIVE_INFINITY)

/** Whether a marketplace keeps one listing for several units. The general form is no marketplace. */
export const isSupportedMQMarketplace = (marketplace: string) =>
  marketplace !== 'general' && isMqSupportedMarketplace(marketplace)

/** An item from before quantities had one unit until it sold. */
export function getItemQuantityForMq(quantity: string | null | undefined, saleCount: number): number {
  if (quantity === undefined) return saleCount > 0 ? 0 : 1
  return Number(quantity)
}

export const getIsSingleQuantityItem = (quantity: number) => quantity === 1

/** One unit left after a sale means that there were several. */
export const hasBeenMultiQuantityOnce = (quantity: number, hasMQSales: boolean, saleCount: number) =>
  quantity > 1 || hasMQSales || (quantity === 1 && saleCount > 0)

export const itemQuantity = itemSelector((item) =>
  Number(parseQuantity(itemGeneralDetails(item).quantity, '0')),
)

export const hasMQSales = itemSelector((item) => {
  const sales = itemAllSales(item)
  return sales.length > 1 || isMultiQuantity(sales[0]?.quantity)
})

/** Units sold. A sale that names no quantity sold one. */
export const usedQuantity = itemSelector((item) =>
  itemAllSales(item).reduce((units, sale) => units + (toNumber(sale.quantity) ?? 1), 0),
)

export const isMultiQuantityItem = itemSelector((item) =>
  hasBeenMultiQuantityOnce(itemQuantity(item), hasMQSales(item), itemAllSales(item).length),
)

export const itemQuantityForMq = itemSelector((item) =>
  getItemQuantityForMq(itemGeneralDetails(item).quantity, itemAllSales(item).length),
)

export const isSingleQuantityItem = itemSelector((item) => getIsSingleQuantityItem(itemQuantityForMq(item)))

export const isMQItem = itemSelector((item) => isMultiQuantity(itemQuantityForMq(item)))

export const isMQItemSold = itemSelector((item) => itemQuantity(item) === 0 && hasMQSales(item))

/** Units still for sale. Only sales on listings lower the stock; the legacy sale took the only unit. */
export const itemQuantityLeft = itemSelector((item) => {
  const quantity = itemQuantity(item)
  if (quantity > 1 || itemListingsSales(item).length > 0) return quantity
  return itemSaleRecord(item) ? 0 : 1
})
