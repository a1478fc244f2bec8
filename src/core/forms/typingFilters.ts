// A field passes every change of its text through one of these. Half-typed text, such as "12.", must survive.

type TypedValue = string | number | null | undefined

const textOf = (value: TypedValue) => String(value ?? '')
const digitsAndPoints = (value: TypedValue) => textOf(value).replace(/[^\d.]/g, '')

/** Money with at most two decimals, which are cut, not rounded. An empty value passes as it came. */
export function currencyNormalize(value: string): string
export function currencyNormalize(value: TypedValue): TypedValue
export function currencyNormalize(value: TypedValue) {
  if (!value) return value
  const text = digitsAndPoints(value)
  if (!text) return ''
  const [digits = '', decimals] = text.split('.')
  const whole = digits.replace(/^0+/, '') || '0'
  return decimals === undefined ? whole : `${whole}.${decimals.slice(0, 2)}`
}

export const zipCodeNormalize = (value: TypedValue) =>
  textOf(value)
    .replace(/[^a-z\d ]/gi, '')
    .slice(0, 8)

export function wholeNumberNormalize(value: TypedValue): string {
  return typeof value === 'number' ? String(value) : digitsAndPoints(value).replace('.', '')
}

/** The number that the digits and points of a value make, else 0. It is never negative. */
export const toNumber = (value: TypedValue) => Number(digitsAndPoints(value)) || 0

export const numberMinZero = (value: TypedValue) => String(Math.round(toNumber(value)))

export const numberMinOne = (value: TypedValue = 1) => numberMinZero(value)

export const numberMaxOneOrEmpty = (value: TypedValue = 1) => String(Math.round(Math.min(toNumber(value), 1)))

export const numberMinZeroOrEmpty = (value: TypedValue) => (value === '' ? '' : numberMinZero(value))

export const formatNonZeroIntOrEmpty = (value: TypedValue) => String(Math.round(toNumber(value)) || '')

export function numberMinZeroWithDecimal(value: TypedValue, keepEmpty = false): string {
  if (!value && !keepEmpty) return '0'
  return textOf(value).replace(/\D*(\d*)(\.?)(\d*)\D*/g, '$1$2$3')
}

/** The number at the start of the text, without its sign and with at most four decimals. */
export function numberWithMaxDecimal(value: TypedValue): string {
  // A pasted "1,234" means 1234. The comma of "1,5" groups nothing and ends the number.
  const ungrouped = textOf(value).replace(/(\d),(?=\d{3})/g, '$1')
  const number = /^-?(\d*\.?\d{0,4})/.exec(ungrouped)?.[1] ?? ''
  return number.startsWith('.') ? `0${number}` : number
}

export function numberWithDecimals(value: TypedValue, decimalCount?: number): string {
  const [whole = '', decimals] = numberWithMaxDecimal(value).split('.')
  return decimals === undefined || decimalCount === 0 ? whole : `${whole}.${decimals.slice(0, decimalCount)}`
}

/** The filters that a field can name, as it must where it is described by route parameters. */
export const transformers = {
  currencyNormalize,
  zipCodeNormalize,
  wholeNumberNormalize,
  numberMinZero,
  numberMinOne,
  numberMaxOneOrEmpty,
  numberMinZeroOrEmpty,
}

export type TransformerName = keyof typeof transformers
