import { fieldOf } from '#/core/errors/clientErrors'
import { asText } from '#/core/text/asText'

// Outside the US the same two parts hold kilograms and grams.
type Weight = Record<'pounds' | 'ounces', string>

interface Shown {
  t?: (unit: string) => string
  value: unknown
}

export const partOf = (record: unknown, part: string) => asText(fieldOf(record, part))

const measure = ({ t, value }: Shown, part: string, unit: string) =>
  `${partOf(value, part) || 0} ${t?.(unit) ?? unit}`

export const weight = (shown: Shown) => `${measure(shown, 'pounds', 'lb')} ${measure(shown, 'ounces', 'oz')}`

export const dimensions = (shown: Shown) =>
  ['length', 'width', 'height'].map((side) => measure(shown, side, 'in')).join(' x ')

/** For the marketplaces that take a weight as one number. */
export const weightPounds = (value: unknown) => `${asText(value) || 0} lb`

/** The weight with whole pounds carried over from its ounces; absent when there is nothing to carry. */
export function incrementPounds(value: unknown, countryCode = 'US'): Weight | undefined {
  const unit = countryCode === 'US' ? 16 : 1000
  const whole = (part: keyof Weight) => Number.parseInt(partOf(value, part), 10) || 0
  const ounces = whole('ounces')
  if (ounces < unit) return undefined
  return { pounds: String(whole('pounds') + Math.floor(ounces / unit)), ounces: String(ounces % unit) }
}
