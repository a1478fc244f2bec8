/*
 * Maps the field type `grailed.international` to the views that draw it.
 */
import { GrailedInternationalShippingField } from './shipping/GrailedInternationalShippingField'

export const grailedFieldKinds = {
  'grailed.international': GrailedInternationalShippingField,
}
