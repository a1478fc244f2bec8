/*
 * Draws the shipping fields, more of them when Mercari ships. Only then are local delivery
 * partners looked up too. That look-up needs the zip code of the account's default address, which
 * the "Ships From" row loads, so it waits until that row has its answer.
 */
import { BaseItemSectionForm, type FieldEntries } from '#/forms/BaseItemSectionForm'
import { commonFields } from '#/forms/commonFields'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { DELIVERY_METHOD_CHOICES, DELIVERY_METHOD_OPTIONS } from '#/model/marketplaces/constants/mercari'
import { shippingPayerIdOptions } from '#/model/shipping/mercariShipping'
import { mercariFormNames as names } from '../mercariFormNames'
import { DeliveryPartnerEffects } from './DeliveryPartnerEffects'

/**
 * The field lists below are built once, outside the component, so each keeps its identity from
 * render to render.
 */
const common = commonFields('mercari')

const shippingFields: FieldEntries = [
  {
    type: 'mercari.shippingLocal',
    order: 200,
    label: 'Ships From',
    name: names.mercariLocalInformation,
    required: true,
  },
  {
    type: 'dropdown',
    order: 201,
    label: 'Delivery Method',
    name: names.deliveryMethod,
    options: DELIVERY_METHOD_OPTIONS,
    required: true,
  },
]

/**
 * Starts with the two basic fields, so "Ships From" and the delivery method stay in place when the
 * method changes.
 */
const withMercariLabel: FieldEntries = [
  ...shippingFields,
  {
    type: 'mercari.payerId',
    order: 202,
    label: 'Who will pay for delivery?',
    name: names.payerId,
    options: shippingPayerIdOptions,
    required: true,
  },
  { ...common.weight, order: 204, required: true },
  { ...common.dimensions, order: 205 },
  {
    type: 'mercari.shippingLabel',
    order: 206,
    label: 'Shipping Label',
    name: names.carrierId,
    required: true,
  },
]

export function ShippingSection() {
  // With another method, or none chosen yet, the payer, weight, dimensions and label are not
  // drawn, and `DeliveryPartnerEffects` is unmounted.
  const mercariShips = useFieldValue(names.deliveryMethod) === DELIVERY_METHOD_CHOICES.mercari_shipping.value
  return (
    <>
      <BaseItemSectionForm title="Shipping" fieldsProps={mercariShips ? withMercariLabel : shippingFields} />
      {mercariShips && <DeliveryPartnerEffects />}
    </>
  )
}
