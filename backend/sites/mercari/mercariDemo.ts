/*
 * Fills in what a demo listing needs on this site: answers to its category's fields, and the local
 * address and shipping choices.
 */
import { merge } from 'es-toolkit/object'
import { OFFER_FREE_SHIPPING_NO } from '#/model/shipping/mercariShipping'
import { shippingCarriers } from '#/model/shipping/shippingCarriers'
import type { FieldValue } from '../../catalogue/MarketplaceFields'
import type { SiteDemo } from '../frame/Site'
import { mercariItemFields } from './mercariFields'

export const mercariDemo: SiteDemo = {
  // A trait is matched to a value by its exact name, so a field without a matching trait simply
  // gets no answer.
  answers: ({ traits = {} }, category) =>
    mercariItemFields(category.id).flatMap(({ id, name, values }) =>
      values.filter((value) => value.name === traits[name]).map((value): FieldValue => [id, value.id]),
    ),
  // `merge` changes the given specifics in place and leaves their other keys alone. The first
  // carrier whose limit is at least `ounces` wins, so the order of `shippingCarriers` decides.
  complete({ mercari }, { ounces }) {
    merge(mercari.marketplaceSpecifics, {
      mercariLocalInformation: '12 Alder Street Portland 97214',
      shipping: {
        deliveryMethod: 'mercari_shipping',
        payerId: OFFER_FREE_SHIPPING_NO,
        carrierId: String(shippingCarriers.find(({ maxWeight }) => ounces <= maxWeight)?.id),
      },
    })
  },
}
