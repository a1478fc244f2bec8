import { array, boolean, type InferType, mixed, number, object, string } from 'yup'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { defineOperation } from './graphQL'

const identifier = mixed<string | number>().required()

const address = object({
  id: identifier,
  isDefault: boolean().nullable(),
  address1: string().nullable(),
  city: string().nullable(),
  zipCode1: string().nullable(),
})

export type MercariAddress = InferType<typeof address>

export const sellUserInfoQuery = defineOperation({
  name: MERCARI.operations.sellUserInfoQuery,
  method: 'POST',
  variables: (_: undefined) => ({}),
  // An answer without the user says nothing about addresses, least of all that there are none.
  answer: object({ deliveryAddresses: array(address).nullable(), user: mixed().required() }),
})

export const setDefaultAddress = defineOperation({
  name: MERCARI.operations.SetDefaultAddress,
  method: 'POST',
  variables: (id: MercariAddress['id']) => ({ id: Number(id) }),
  answer: object(),
})

const deliveryPartner = object({
  id: identifier,
  /** In cents. */
  defaultPrice: number().nullable(),
  shippingGuidelines: array(string().defined()).nullable(),
})

export type DeliveryPartner = InferType<typeof deliveryPartner>

export const localDeliveryPartners = defineOperation({
  name: MERCARI.operations.localDeliveryPartners,
  method: 'POST',
  variables: (zipCode: string) => ({ input: { zipCode }, includeAutoOptIn: true }),
  answer: object({
    localAvailablePartners: object({ availablePartnersList: array(deliveryPartner).required() }),
  }),
})

export interface ShippingClassesQuery {
  categoryId: number | null
  /** In inches. */
  dimension: Record<'height' | 'width' | 'length', number>
  /** In ounces. */
  packageWeight: number
}

export const volumeOf = ({ height, width, length }: ShippingClassesQuery['dimension']) =>
  height * width * length

const shippingClass = object({
  id: number().required(),
  name: string().defined(),
  fee: number().required(),
  carrier: string().defined(),
  handlingType: string().defined(),
  carrierDisplayName: string().defined(),
  etaForSeller: string().defined(),
})

export const availableShippingClasses = defineOperation({
  name: MERCARI.operations.availableShippingClassesV2,
  method: 'POST',
  variables: ({ categoryId, dimension, packageWeight }: ShippingClassesQuery) => ({
    input: { categoryId, packageSize: volumeOf(dimension), dimension, packageWeight },
  }),
  answer: object({
    availableShippingClassesV2: object({ shippingClasses: array(shippingClass).required() }),
  }),
})
