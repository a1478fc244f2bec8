import type { SaleRecord } from '#/model/item/SaleRecord'

const LABELS = {
  date_sold: 'Date Sold',
  price_sold: 'Price',
  product_cost: 'Cost of Goods',
  marketplace_fees: 'Marketplace Fees',
  shipping_cost: 'Shipping Expenses',
  quantity: 'Quantity',
} satisfies Partial<Record<keyof SaleRecord, string>>

const DETAILS = Object.keys(LABELS) as (keyof typeof LABELS)[]

/** The labels of what a sale lacks. 0 is an amount, but no quantity. */
export const missingDetails = (sale: SaleRecord): string[] =>
  DETAILS.filter((name) => !sale[name] && (sale[name] !== 0 || name === 'quantity')).map(
    (name) => LABELS[name],
  )
