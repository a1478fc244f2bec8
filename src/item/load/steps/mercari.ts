import type { StoredItem } from '#/model/item/Item'
import { findShippingClass } from '#/model/shipping/shippingCarriers'
import { listingOf } from '../draft'

/** Mercari renumbers its shipping classes now and then; the form offers the present numbers only. */
export function latestCarrierId(item: StoredItem) {
  const { shipping } = listingOf(item, 'mercari').marketplaceSpecifics
  const latest = shipping?.carrierId && findShippingClass(shipping.carrierId)
  if (latest) shipping.carrierId = typeof shipping.carrierId === 'string' ? String(latest.id) : latest.id
}
