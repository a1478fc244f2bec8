/*
 * Writes the shop's terms into the `marketplaceSpecifics` of four listings in place. Most are
 * fixed; Poshmark's original price and Mercari's carrier come from the row. `merge` also goes into
 * nested objects, so what `shipping` already holds stays unless it is named here.
 */
import { merge } from 'es-toolkit/object'
import type { Item } from '#/model/item/Item'
import { OFFER_FREE_SHIPPING_NO } from '#/model/shipping/mercariShipping'
import { shippingCarriers } from '#/model/shipping/shippingCarriers'
import type { DemoRow } from './demoInventory'

/** What each marketplace asks beyond the description: the shop's terms of shipping, payment and return. */
export function addShopTerms(
  { ebay, etsy, poshmark, mercari }: Item['listings'],
  { money, ounces }: DemoRow,
) {
  merge(ebay.marketplaceSpecifics, {
    shipping: { type: 'Flat', cost: '8.95', handling: '1' },
    shippingService: 'USPSPriority',
    paypalEmail: 'shop@tralix.test',
    acceptReturns: 'ReturnsNotAccepted',
  })
  merge(etsy.marketplaceSpecifics, {
    listingType: 'physical',
    listingState: 'active',
    renewalOption: 'automatic',
    whenMade: 'before_2006',
    shippingTemplateID: '55',
    returnPolicyID: 9,
    personalizationIsOptional: false,
  })
  merge(poshmark.marketplaceSpecifics, { originalPrice: String(Math.round(money[0] * 2)) })
  // The carrier is the first in the list whose `maxWeight` is at least the item's weight, so the
  // order of `shippingCarriers` decides between several that fit.
  merge(mercari.marketplaceSpecifics, {
    mercariLocalInformation: '12 Alder Street Portland 97214',
    shipping: {
      deliveryMethod: 'mercari_shipping',
      payerId: OFFER_FREE_SHIPPING_NO,
      carrierId: String(shippingCarriers.find(({ maxWeight }) => ounces <= maxWeight)?.id),
    },
  })
}
