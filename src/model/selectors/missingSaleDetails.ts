import type { SaleRecord } from '../item/SaleRecord'
import { itemGeneralDetails } from './listingSources'
import { itemAllSales } from './sales'
import { itemSelector } from './selector'
import { itemMarketplaceSold } from './statuses'

const REQUIRED_AMOUNTS = ['price_sold', 'product_cost', 'marketplace_fees', 'shipping_cost'] as const

type SaleDetail = 'marketplace' | (typeof REQUIRED_AMOUNTS)[number] | 'quantity'

type WarnedDetail = SaleDetail | 'brand' | 'category'

type MessageGroup = {
  groupKey: 'missing.saleDetails'
  bulletKeys: `missing.saleDetails.${WarnedDetail}`[]
}

/** The fields that a sale lacks. Any amount counts as given, also zero or a text. */
export function getMissingSaleDetails(sale?: SaleRecord | null): SaleDetail[] {
  const missing: SaleDetail[] = sale?.marketplace ? [] : ['marketplace']
  missing.push(...REQUIRED_AMOUNTS.filter((amount) => sale?.[amount] == null))
  if (!sale?.quantity) missing.push('quantity')
  return missing
}

/** The warnings of a sold item. Stricter about amounts, which must be numbers, and silent on quantity. */
export const itemBulletMessages = itemSelector((item): MessageGroup[] => {
  if (!itemMarketplaceSold(item)) return []

  const missing = new Set<WarnedDetail>()
  for (const sale of itemAllSales(item)) {
    if (!sale.marketplace) missing.add('marketplace')
    for (const amount of REQUIRED_AMOUNTS) {
      if (typeof sale[amount] !== 'number') missing.add(amount)
    }
  }
  const { brand, categoryV2 } = itemGeneralDetails(item)
  if (!brand) missing.add('brand')
  if (!categoryV2) missing.add('category')

  const bulletKeys = Array.from(missing, (detail) => `missing.saleDetails.${detail}` as const)
  return bulletKeys.length > 0 ? [{ groupKey: 'missing.saleDetails', bulletKeys }] : []
})
