import { toNumber } from '#/core/numbers/toNumber'
import type { SaleAmounts, SaleRecord } from '../item/SaleRecord'

/** Rounds the number's exact binary value, ties going away from zero. */
export const formatPriceNumber = (value: number, decimals = 2) => Number(value.toFixed(decimals))

const amount = (value: unknown) => toNumber(value) ?? 0

/** Nothing while the sale has no price. */
export function getGrossProfits(sale?: SaleAmounts | null): number | undefined {
  if (typeof sale?.price_sold !== 'number') return undefined
  return formatPriceNumber(sale.price_sold + amount(sale.shipping_credit) - amount(sale.product_cost))
}

export function getNetProfits(sale: SaleAmounts | null | undefined, gross?: number): number | undefined {
  if (!sale || gross === undefined) return undefined
  return formatPriceNumber(
    gross - amount(sale.marketplace_fees) - amount(sale.other_fees) - amount(sale.shipping_cost),
  )
}

export const saleProfit = (sale?: SaleAmounts | null) => getNetProfits(sale, getGrossProfits(sale))

/** What is summed up of a sale, as numbers: an old record may hold them as texts. */
export function saleFigures(sale: SaleRecord) {
  const price_sold = toNumber(sale.price_sold)
  return {
    quantity: toNumber(sale.quantity),
    price_sold,
    net_profits: saleProfit({ ...sale, price_sold }),
    product_cost: toNumber(sale.product_cost),
    marketplace_fees: toNumber(sale.marketplace_fees),
    shipping_cost: toNumber(sale.shipping_cost),
  }
}
