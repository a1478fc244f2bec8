/*
 * Binds formatCurrency to the currency of the current country, so that callers pass only the
 * amount and, if they wish, the decimals.
 */
import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { useCountryCode } from '#/core/session/useCountryCode'

/** Writes amounts in the seller's currency. */
export function useMoney() {
  const currencySymbol = getUserCurrency(useCountryCode())
  return (amount: number, decimals?: number) => formatCurrency(amount, { currencySymbol, decimals })
}
