/**
 * Formats a number with grouping and fixed decimals: 1234.5 gives '1,234.50'. No value or an empty
 * text counts as zero, '0.00', while an unreadable text gives a bare '0'.
 */
export type Numeric = number | string | null | undefined

export interface NumberFormat {
  decimals?: number | null
  decimalSeparator?: string | null
  thousandSeparator?: string | null
}

export function formatNumber(value: Numeric, format: NumberFormat = {}): string {
  const number = Number(value ?? 0)
  if (Number.isNaN(number)) return '0'

  const [whole = '', fraction] = number.toFixed(format.decimals ?? 2).split('.')
  // Matches where a multiple of three digits remains, as in '1,234,567'; `\B` keeps a separator
  // off the front, also after a minus sign.
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, format.thousandSeparator ?? ',')
  return fraction ? `${grouped}${format.decimalSeparator ?? '.'}${fraction}` : grouped
}

export function prettyNumber(value: Numeric, format: number | NumberFormat = {}): string {
  return formatNumber(value, typeof format === 'number' ? { decimals: format } : format)
}
