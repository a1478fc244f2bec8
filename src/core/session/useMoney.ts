/*
 * Looks up the currency for the seller's country on each render and returns a formatter bound to
 * it; omitted decimals are left to formatCurrency.
 */
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import type { Numeric } from '#/core/numbers/formatNumber'
import { useCountryCode } from './useCountryCode'

/** Writes amounts in the seller's currency. */
export function useMoney() {
  const currencySymbol = getUserCurrency(useCountryCode())
  return (amount: Numeric, decimals?: number) => formatCurrency(amount, { currencySymbol, decimals })
}
