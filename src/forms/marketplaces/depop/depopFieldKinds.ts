/*
 * Maps the field type 'depop.shippingMethod', used by the shipping section, to its component.
 */
import { ShippingMethodField } from './shipping/ShippingMethodField'

export const depopFieldKinds = {
  'depop.shippingMethod': ShippingMethodField,
}
