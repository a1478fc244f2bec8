import type { Weight } from '../item/GeneralDetails'
import type { MarketplaceCountry } from '../marketplaces/marketplacesByCountry'

const poundToKilogram = 0.45359237
const poundToGram = 453.59237
const OUNCES_PER_POUND = 16

type Conversions = Record<'POUND' | 'OUNCE' | 'KILOGRAM' | 'GRAM', (amount: number) => Weight>

/** Whole ounces only: a fraction is cut off. */
export function ouncesToPoundsOunces(text: string): Weight {
  const ounces = Number.parseInt(text, 10)
  const pounds = Math.floor(ounces / OUNCES_PER_POUND)
  return { pounds: String(pounds), ounces: String(ounces - pounds * OUNCES_PER_POUND) }
}

/** Whole ounces only. A part that does not begin with a number counts as 0. */
export function poundsOuncesToOunces(weight?: Partial<Weight> | null): string {
  const whole = (part = '') => Number.parseInt(part, 10) || 0
  return String(whole(weight?.pounds) * OUNCES_PER_POUND + whole(weight?.ounces))
}

/** To two decimals. */
export const ouncesToPounds = (ounces?: string | number) =>
  Math.round(((Number(ounces) || 0) / OUNCES_PER_POUND) * 100) / 100

function splitPounds(total: number): Weight {
  const pounds = Math.floor(total)
  const ounces = (total - pounds) * OUNCES_PER_POUND
  return { pounds: String(pounds), ounces: ounces.toFixed(Number.isInteger(ounces) ? 0 : 2) }
}

function splitKilograms(total: number): Weight {
  const kilograms = Math.floor(total)
  return { pounds: String(kilograms), ounces: String(Math.round((total - kilograms) * 1000)) }
}

const imperial: Conversions = {
  GRAM: (grams) => splitPounds(grams / poundToGram),
  KILOGRAM: (kilograms) => splitPounds(kilograms / poundToKilogram),
  OUNCE: (ounces) => ouncesToPoundsOunces(String(ounces)),
  POUND: (pounds) => ouncesToPoundsOunces(String(pounds * OUNCES_PER_POUND)),
}

const metric: Conversions = {
  GRAM: (grams) => splitKilograms(grams / 1000),
  KILOGRAM: splitKilograms,
  OUNCE: (ounces) => splitKilograms((ounces / OUNCES_PER_POUND) * poundToKilogram),
  POUND: (pounds) => splitKilograms(pounds * poundToKilogram),
}

/** From an amount in one unit to the two-part weight that the forms show in a country. */
export const toTralixWeightByCountry: Record<MarketplaceCountry, Conversions> = {
  US: imperial,
  UK: metric,
  IT: metric,
  ES: metric,
}
