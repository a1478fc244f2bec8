/*
 * Holds, as plain data, the rows for shipping, payment and return terms, keyed so that a form can
 * pick them one by one. The value of each option is what code compares, while its label is only
 * for display: "Flat" and "Calculated" are matched literally by settleCost, dictatedCost and the
 * shipping service filter, so renaming one here would leave those without a match. The handling
 * times are taken from the US table whatever the seller's site. No entry sets an order, and
 * "satisfies" checks each against FieldEntry while keeping the exact keys visible to callers.
 */
import { currencyNormalize } from '#/core/forms/typingFilters'
import type { FieldEntry } from '#/forms/fieldKinds'
import { marketplacePath } from '#/model/fieldPaths'
import { eBayShippingOptions } from '#/model/marketplaces/ebayShipping/eBayShippingOptions'

/**
 * Taken off its object and called bare, so it must work without "this". The calls run once, when
 * the module loads, and the resulting names are where answers are kept: changing a path such as
 * "shipping.type" would cut the row off from values stored under the old one.
 */
const specific = marketplacePath.ebay.getMarketplaceSpecificName

/** The terms that a listing carries itself when the account has no business policies. */
export const termsFields = {
  method: {
    type: 'dropdown',
    label: 'Shipping Method',
    name: specific('shipping.method'),
    required: true,
    options: [
      { value: 'Standard', label: 'Standard: Small to medium items' },
      { value: 'LocalPickup', label: 'Local pickup only: Sell to buyer nears you' },
    ],
  },
  costType: {
    type: 'dropdown',
    label: 'Shipping Cost Type',
    name: specific('shipping.type'),
    required: true,
    options: [
      { value: 'Flat', label: 'Flat: Same cost regardless of buyer location' },
      { value: 'Calculated', label: 'Calculated: Cost varies based on buyer location' },
    ],
  },
  freeShipping: {
    type: 'checkbox',
    label: 'Free Shipping',
    name: specific('shipping.freeShipping'),
    helperText: 'Entice buyers by offering free shipping for your primary shipping service.',
  },
  acceptPickup: {
    type: 'checkbox',
    label: 'Add Local Pickup',
    name: specific('shipping.acceptPickup'),
    helperText: 'Buyers near you can pick up the item from a location of your choice.',
  },
  pickupFee: { type: 'text', label: 'Collection Fee', name: specific('shipping.pickupFee'), currency: true },
  handling: {
    type: 'dropdown',
    label: 'Handling Time',
    name: specific('shipping.handling'),
    required: true,
    options: eBayShippingOptions.US.handlingTimeOptions,
  },
  cost: {
    type: 'text',
    label: 'Shipping Cost',
    name: specific('shipping.cost'),
    currency: true,
    transform: currencyNormalize,
  },
  paypalEmail: {
    type: 'text',
    label: 'PayPal Email',
    name: specific('paypalEmail'),
    required: true,
    keyboardType: 'email-address',
  },
  acceptReturns: {
    type: 'checkbox',
    label: 'Accept Returns',
    name: specific('acceptReturns'),
    replacement: { on: 'ReturnsAccepted', off: 'ReturnsNotAccepted' },
  },
  returnWithin: {
    type: 'dropdown',
    label: 'Return Within',
    name: specific('returnWithin'),
    required: true,
    options: [
      { value: 'Days_30', label: '30 Days' },
      { value: 'Days_60', label: '60 Days' },
    ],
  },
  returnPayedBy: {
    type: 'dropdown',
    label: 'Return Shipping Payer',
    name: specific('returnPayedBy'),
    required: true,
    options: [
      { value: 'Buyer', label: 'Buyer' },
      { value: 'Seller', label: 'Free for buyer, you pay' },
    ],
  },
  returnRefundMethod: {
    type: 'dropdown',
    label: 'Return Refund Method',
    name: specific('returnRefundMethod'),
    required: true,
    options: [
      { value: 'MoneyBack', label: 'Money back' },
      { value: 'MoneyBackOrReplacement', label: 'Money back or replacement' },
    ],
  },
} satisfies Record<string, FieldEntry>
