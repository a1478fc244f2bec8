/*
 * Ties the `type` of a field entry to the field that draws it. Entries refer to these keys as
 * strings, as the shipping section does, so a key must change in both places.
 */
import { MercariBrandField } from './MercariBrandField'
import { MercariPayerIdField } from './shipping/MercariPayerIdField'
import { ShippingLabelField } from './shipping/ShippingLabelField'
import { ShipsFromField } from './shipping/ShipsFromField'

export const mercariFieldKinds = {
  'mercari.brand': MercariBrandField,
  'mercari.payerId': MercariPayerIdField,
  'mercari.shippingLabel': ShippingLabelField,
  'mercari.shippingLocal': ShipsFromField,
}
