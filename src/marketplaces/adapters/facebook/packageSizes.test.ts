import {
  defaultPackageSizeOptions,
  formatCarrierOption,
  getCarrierQueryForUnits,
  getUnitsForCarrierCustom,
  getUnitsForCarrierQuery,
} from './packageSizes'

test('every size on offer leads to weights that lead back to it', () => {
  const labels = defaultPackageSizeOptions.map(({ value }) => value)
  expect(labels).toEqual(['< 0.5 lbs', '0.5-1 lbs', '1-2 lbs', '2-5 lbs', '5-10 lbs'])
  expect(labels.map((label) => getCarrierQueryForUnits(getUnitsForCarrierQuery(label) ?? undefined))).toEqual(
    labels,
  )
})

test('a custom weight takes the country’s units, and is a size only by chance', () => {
  const weights = getUnitsForCarrierCustom({ KILOGRAM: '1', GRAM: 15 }, 'US')
  expect(getCarrierQueryForUnits(weights)).toBe('1-2 lbs')
  expect(getCarrierQueryForUnits(getUnitsForCarrierCustom({ POUND: 1, OUNCE: 15 }, 'GB'))).toBeUndefined()
  expect(() => getUnitsForCarrierCustom({ STONE: 1 }, 'GB')).toThrow('package type unknown STONE')
})

test('a carrier is offered with its time and price', () => {
  const option = formatCarrierOption({
    shipping_service_type: 'UPS_GROUND',
    display_name: 'UPS Ground',
    cost_amount: 1050,
    calculation_logic_version: 2,
    commerce_shipping_carrier: 'UPS',
    estimated_shipping_time: { min_days_to_arrival: 1, max_days_to_arrival: 5 },
  })
  expect(option).toMatchObject({ value: 'UPS_GROUND:UPS Ground', helper: '1-5 Days - ($10.50)' })
})
