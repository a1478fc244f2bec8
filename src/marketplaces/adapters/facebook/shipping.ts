/*
 * Turns the shipping settings of an item into the shipping fields of a Facebook listing. Local
 * pickup gets a fixed set without any request, and a shipped listing starts from that same set and
 * overrides part of it. Only a prepaid label leads to a query: the package weight becomes a pair
 * of units, the carriers for that parcel are fetched, and the chosen one supplies the price and
 * the label fields. Incomplete or unsupported settings end in a thrown error.
 */
import type { FacebookSpecifics } from '#/model/item/MarketplaceSpecifics'
import { lookUp } from '#/model/lookUp'
import { query } from './client'
import {
  FacebookNotSupportedShippingCarrier,
  FacebookNotSupportedShippingOption,
  FacebookUnableToProcessShippingInformation,
  FacebookUnableToRetrieveInformation,
} from './errors'
import type { FacebookOperationContext } from './FacebookOperationContext'
import { getUnitsForCarrierCustom, getUnitsForCarrierQuery } from './packageSizes'
import { dataOf } from './wire/answers'
import type { Inputs } from './wire/queries'

type Shipment = { shipping: FacebookSpecifics; categoryId: string; price: string }

const SHIPPED_DELIVERY_TYPES = {
  shipping_and_local: ['IN_PERSON', 'SHIPPING_ONSITE'],
  shipping_only: ['SHIPPING_ONSITE'],
}

/**
 * Also the base for shipped listings: a key that is not overridden there goes out with the value
 * given here, such as shipping_label_price '0' for own_label.
 */
const localPickupShippingFields = {
  shipping_cost_option: 'BUYER_PAID_SHIPPING',
  shipping_cost_range_lower_cost: null,
  shipping_cost_range_upper_cost: null,
  shipping_label_rate_code: null,
  shipping_offered: false,
  delivery_types: ['IN_PERSON'],
  // The word, as Facebook's own page sends it.
  shipping_price: 'null',
  shipping_label_price: '0',
  shipping_calculation_logic_version: null,
  shipping_label_rate_type: null,
  shipping_package_weight: null,
  shipping_service_type: null,
  commerce_shipping_carrier: null,
}

export async function getShippingFields(context: FacebookOperationContext, shipment: Shipment) {
  const { deliveryMethod, shippingOption, freeShipping, shippingRate } = shipment.shipping
  // A delivery method outside the table counts as local pickup, and the other shipping settings
  // are then ignored.
  const delivery_types = lookUp(SHIPPED_DELIVERY_TYPES, deliveryMethod)
  if (!delivery_types) return localPickupShippingFields
  if (!shippingOption || shippingOption === 'free_prepaid_label') {
    throw new FacebookNotSupportedShippingOption({ shippingOption })
  }

  const label =
    shippingOption === 'prepaid_label' ? await parsePrepaidLabelShipping(context, shipment) : undefined
  // With own_label, a shippingRate of 7.5 is sent as '7.5'. Free shipping or a missing cost gives
  // '0', while a prepaid label still states its own price in shipping_label_price.
  const cost = shippingOption === 'own_label' ? shippingRate : label?.shipping_label_price
  return {
    ...localPickupShippingFields,
    shipping_cost_option: freeShipping ? 'SELLER_PAID_SHIPPING' : 'BUYER_PAID_SHIPPING',
    shipping_offered: true,
    delivery_types,
    shipping_price: String((!freeShipping && cost) || 0),
    ...label,
  }
}

/** The label of the chosen carrier, at the price that Facebook asks for it today. */
async function parsePrepaidLabelShipping(
  context: FacebookOperationContext,
  { shipping, categoryId, price }: Shipment,
) {
  const { packageWeightLabel, packageWeight, carrier } = shipping
  const { countryCode } = context
  // Only builds the error. The throw stays at each check, so the compiler knows afterwards that
  // the checked value is present.
  const incomplete = (step: string, facts: object) =>
    new FacebookUnableToProcessShippingInformation({
      fn: `parsePrepaidLabelShipping:${step}`,
      ...facts,
      packageWeight: JSON.stringify(packageWeight),
      countryCode,
    })

  if (!packageWeightLabel) throw incomplete('packageWeightLabel', { packageWeightLabel })
  // Only the part before the first colon is compared with shipping_service_type: 'abc:def' gives
  // 'abc'. An empty carrier gives an empty text and fails the next check.
  const serviceType = carrier?.split(':')[0]
  if (!serviceType) throw incomplete('carrier', { carrier })
  // A given packageWeight takes precedence over the label, although the label is required in both
  // cases.
  const weights = packageWeight
    ? getUnitsForCarrierCustom(packageWeight, countryCode)
    : getUnitsForCarrierQuery(packageWeightLabel)
  if (!weights) throw incomplete('prepaidLabelRate', { packageWeightLabel })

  const { big_weight, small_weight } = weights
  const carriers = await getShippingCarriers(context, {
    categoryId,
    price,
    bigWeight: big_weight,
    smallWeight: small_weight,
  })
  const chosen = carriers.find(({ shipping_service_type }) => shipping_service_type === serviceType)
  if (!chosen) throw new FacebookNotSupportedShippingCarrier()
  // The amount is in cents and the field takes whole units as a text, so 1250 becomes '12.5'.
  return {
    shipping_label_price: String(chosen.cost_amount / 100),
    shipping_calculation_logic_version: chosen.calculation_logic_version,
    shipping_label_rate_type: 'CALCULATED_ON_FLAT_RATE',
    shipping_package_weight: { big_weight, small_weight },
    shipping_service_type: chosen.shipping_service_type,
    commerce_shipping_carrier: chosen.commerce_shipping_carrier,
  }
}

export async function getShippingCarriers(
  context: FacebookOperationContext,
  parcel: Inputs['getShippingCarriers'],
) {
  // Only a null or missing list is an error here. An empty one is returned, and the prepaid path
  // then fails because the chosen carrier is not in it.
  const carriers = dataOf(await query(context, 'getShippingCarriers', parcel)).shippingOptionsData
  if (carriers) return carriers

  const { categoryId, price, bigWeight, smallWeight } = parcel
  throw new FacebookUnableToRetrieveInformation({
    fn: 'getShippingCarrierAPI',
    categoryId,
    price,
    bigWeightUnit: bigWeight.unit,
    bigWeightValue: bigWeight.value,
    smallWeightUnit: smallWeight.unit,
    smallWeightValue: smallWeight.value,
  })
}
