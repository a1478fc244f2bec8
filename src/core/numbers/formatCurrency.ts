import { formatNumber, type NumberFormat, type Numeric } from './formatNumber'
import { toNumber } from './toNumber'

interface CurrencyFormat extends NumberFormat {
  currencySymbol?: string | null
}

/** "-$1,234.50"; the empty text for no amount. */
export function formatCurrency(value: Numeric, format: CurrencyFormat = {}): string {
  if (value === '' || value === null || value === undefined) return ''
  return formatNumber(value, format).replace(/^-?/, (sign) => sign + (format.currencySymbol ?? '$'))
}

export const prettyCurrency = formatCurrency

/** In dollars; what is not a number counts as 0. */
export function formatCash(value: Numeric, decimals = 2): string {
  return formatCurrency(toNumber(value, 0), { decimals })
}
