/**
 * Prices a parcel for the shipping services that accept its weight. The small weight is counted in
 * sixteenths of the big one, and the sum is rounded up before limits and prices are applied.
 */
export type Parcel = Record<'big_weight' | 'small_weight', { unit: string; value: number }>

// biome-ignore format: one service a line; prices in cents
const SERVICES = [
  { type: 'USPS_GROUND_ADVANTAGE', name: 'USPS Ground Advantage', carrier: 'USPS', base: 445, perPound: 60, mostPounds: 10, days: [2, 5] },
  { type: 'USPS_PRIORITY', name: 'USPS Priority Mail', carrier: 'USPS', base: 750, perPound: 110, mostPounds: 20, days: [1, 3] },
  { type: 'UPS_GROUND', name: 'UPS Ground', carrier: 'UPS', base: 900, perPound: 50, mostPounds: 50, days: [1, 5] },
]

/** The services that take a parcel, at their prices for each pound begun. */
export function carriersFor({ big_weight, small_weight }: Parcel) {
  // With 1 and 4 as the weights the sum is 1.25, which counts as 2 pounds: USPS Ground Advantage
  // then costs 445 + 2 × 60 = 565 cents.
  const pounds = Math.ceil(big_weight.value + small_weight.value / 16)
  return SERVICES.filter(
    ({ mostPounds }) => big_weight.unit === 'pound' && pounds > 0 && pounds <= mostPounds,
  ).map(({ type, name, carrier, base, perPound, days: [min_days_to_arrival, max_days_to_arrival] }) => ({
    shipping_service_type: type,
    display_name: name,
    cost_amount: base + perPound * pounds,
    calculation_logic_version: 2,
    commerce_shipping_carrier: carrier,
    estimated_shipping_time: { min_days_to_arrival, max_days_to_arrival },
  }))
}
