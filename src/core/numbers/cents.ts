import type { Numeric } from './formatNumber'

/** An amount in cents. A number is not rounded; a text is, and is not a number when it cannot be read. */
export function convertCurrency(amount: Numeric): number {
  if (!amount) return 0
  if (typeof amount === 'number') return amount * 100
  if (!amount.includes('.')) return Number.parseInt(amount, 10) * 100
  return Number.parseInt(Number(amount).toFixed(2).replace('.', ''), 10)
}

export function recalculateCentsPrice(cents: Numeric): number {
  return cents ? Number(cents) / 100 : 0
}

export const recalculateMercariPrice = recalculateCentsPrice

export const stripeCurrencyNormalize = (cents: number) => Number((cents / 100).toFixed(2))
