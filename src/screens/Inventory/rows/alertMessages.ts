/*
 * Turns alert keys into text to show, and brings alerts of two shapes into one.
 */
import { lookUp } from '#/model/lookUp'
import type { ItemAlertGroup } from './InventoryListItem'

export const messages = {
  'missing.saleDetails': 'Missing Sale Details',
  'missing.saleDetails.marketplace': 'Marketplace',
  'missing.saleDetails.brand': 'Brand',
  'missing.saleDetails.category': 'Category',
  'missing.saleDetails.price_sold': 'Price Sold',
  'missing.saleDetails.product_cost': 'Cost of Goods',
  'missing.saleDetails.marketplace_fees': 'Marketplace Fees',
  'missing.saleDetails.shipping_cost': 'Shipping Expenses',
  'missing.saleDetails.quantity': 'Quantity',
  'error.listing.quantity': 'This item has quantity zero and is still listed on:',
}

/**
 * A key that the table lacks comes back unchanged, so a whole sentence can serve as a key.
 */
export const translate = (key: string): string => lookUp(messages, key) ?? key

/**
 * A bare string becomes a group without bullets, and `undefined` an empty list.
 */
export const castMessagesFromStringToBullets = (alerts: (ItemAlertGroup | string)[] = []): ItemAlertGroup[] =>
  alerts.map((alert) => (typeof alert === 'string' ? { groupKey: alert, bulletKeys: [] } : alert))
