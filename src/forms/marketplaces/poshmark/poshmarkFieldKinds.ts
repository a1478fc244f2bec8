/*
 * Ties the field type named in the pricing section to its component.
 */
import { DiscountShippingField } from './DiscountShippingField'

export const poshmarkFieldKinds = {
  'poshmark.discountShipping': DiscountShippingField,
}
