import { findShippingClass } from './shippingCarriers'

// Who pays for the delivery.
export const OFFER_FREE_SHIPPING_NO = 1
export const OFFER_FREE_SHIPPING_YES = 2
export const I_WILL_PAY = OFFER_FREE_SHIPPING_YES

// The kind of label when the seller pays.
export const FREE_SHIPPING_PREPAID = 1
export const FREE_SHIPPING_SHIP_OWN = 2

export const shippingPayerIdOptions = [
  { value: OFFER_FREE_SHIPPING_NO, label: 'Buyer pays', description: 'Buyer pays' },
  { value: I_WILL_PAY, label: "I'll pay", description: 'Seller pays' },
] as const

export const freeShippingLabelOptions = [
  {
    value: FREE_SHIPPING_PREPAID,
    label: 'Prepaid label',
    description: "We'll email a label with shipping protection.",
  },
  {
    value: FREE_SHIPPING_SHIP_OWN,
    label: 'Ship on your own',
    description: 'For big, bulky items. No Shipping protection.',
  },
] as const

const FEE_RATE = 0.129
const FIXED_FEE = 0.3

/** Forms store a chosen identifier as text, other writers as a number. */
type Choice = number | string | null | undefined

/** Whether the listing needs one of Mercari's shipping labels. */
export function showCarrierFields(shipping: {
  payerId?: Choice
  freeShippingLabelId?: Choice
  deliveryMethod?: string
}): boolean {
  const payer = Number(shipping.payerId)
  return (
    payer === OFFER_FREE_SHIPPING_NO ||
    (payer === I_WILL_PAY && Number(shipping.freeShippingLabelId) === FREE_SHIPPING_PREPAID) ||
    shipping.deliveryMethod === 'mercari_local_shipping'
  )
}

/** What is left of a price, in dollars, after Mercari's fee and a label that the seller pays. */
export function getEarn(price: number, shippingClassId?: Choice, payerId?: Choice): number {
  const fee = price ? price * FEE_RATE + FIXED_FEE : 0
  const labelCents = Number(payerId) === I_WILL_PAY ? (findShippingClass(shippingClassId)?.fee ?? 0) : 0
  return Number((price - fee - labelCents / 100).toFixed(2))
}
