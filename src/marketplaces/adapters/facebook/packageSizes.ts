import { findKey } from 'es-toolkit'
import { prettyCurrency } from '#/core/numbers/formatCurrency'
import { toNumber } from '#/core/numbers/toNumber'
import { facebookWeightUnitMap } from '#/marketplaces/countries/countryTables'
import { lookUp } from '#/model/lookUp'
import { bigWeightUnits, smallWeightUnits } from '#/model/marketplaces/constants/facebook'
import type { CarrierOption } from './wire/answers'
import type { PackageWeight } from './wire/queries'

type PackageWeights = { big_weight: PackageWeight; small_weight: PackageWeight }

const shippingLabelRateType = 3

const size = (pounds: number, ounces: number, calculation_type = 'FLAT_RATE_CALCULATE_OPTION') => ({
  big_weight: { unit: 'pound', value: pounds },
  small_weight: { unit: 'ounce', value: ounces },
  shippingLabelRateType,
  calculation_type,
})

const customPackageSize = '10-50 lbs'

/** Each size stands for the weight one ounce below the top of its range. */
const packageSizeWeights = {
  '< 0.5 lbs': size(0, 7),
  '0.5-1 lbs': size(0, 15),
  '1-2 lbs': size(1, 15),
  '2-5 lbs': size(4, 15),
  '5-10 lbs': size(9, 15),
  [customPackageSize]: size(49, 15, 'CALCULATED_RATE_REQUIRED'),
}

export const isBigWeightUnit = (unit: string) => bigWeightUnits.includes(unit)
export const isSmallWeightUnit = (unit: string) => smallWeightUnits.includes(unit)

/** The label may follow a prefix and a colon. */
export const getUnitsForCarrierQuery = (label: string) =>
  lookUp(packageSizeWeights, label.split(':')[1] ?? label) ?? null

/** The units are the country's, whichever the record names. */
export function getUnitsForCarrierCustom(
  packageWeight: Record<string, string | number | null | undefined>,
  countryCode: keyof typeof facebookWeightUnitMap,
) {
  const { bigWeight, smallWeight } = facebookWeightUnitMap[countryCode]
  const big_weight = { unit: bigWeight.lower, value: 0 }
  const small_weight = { unit: smallWeight.lower, value: 0 }
  for (const [unit, value] of Object.entries(packageWeight)) {
    if (isSmallWeightUnit(unit)) small_weight.value = toNumber(value, 0)
    else if (isBigWeightUnit(unit)) big_weight.value = toNumber(value, 0)
    else throw new Error(`package type unknown ${unit}`)
  }
  return { big_weight, shippingLabelRateType, small_weight }
}

/** The label of the size that has exactly these weights. */
export function getCarrierQueryForUnits(weights?: PackageWeights) {
  const matches = (own: PackageWeight, given?: PackageWeight) =>
    own.unit === given?.unit.toLowerCase() && own.value === given.value
  return findKey(
    packageSizeWeights,
    ({ big_weight, small_weight }) =>
      matches(big_weight, weights?.big_weight) && matches(small_weight, weights?.small_weight),
  )
}

export const formatNewPackageWeightOpt = <Option extends { display_name: string }>(option: Option) => ({
  ...option,
  value: option.display_name,
  label: option.display_name,
})

export const defaultPackageSizeOptions = Object.entries(packageSizeWeights)
  .filter(([label]) => label !== customPackageSize)
  .map(([display_name, shipping_weight]) =>
    formatNewPackageWeightOpt({
      display_name,
      shipping_weight,
      calculation_type: shipping_weight.calculation_type,
      field_key: 'PACKAGE_DETAILS_WEIGHT_RANGE_OPTION',
    }),
  )

/** Its `value` is what a listing stores as its carrier. */
export function formatCarrierOption(option: CarrierOption) {
  const { min_days_to_arrival, max_days_to_arrival } = option.estimated_shipping_time
  return {
    ...option,
    imgUrl: option.logo_image_source_light?.uri,
    helper: `${min_days_to_arrival}-${max_days_to_arrival} Days - (${prettyCurrency(option.cost_amount / 100)})`,
    value: `${option.shipping_service_type}:${option.display_name}`,
    label: option.display_name,
  }
}
