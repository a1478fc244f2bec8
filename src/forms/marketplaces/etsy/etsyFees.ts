import { getUserCurrency } from '#/core/i18n/getUserCurrency'
import { formatCurrency } from '#/core/numbers/formatCurrency'
import { lookUp } from '#/model/lookUp'

/** In each country's own currency. */
const etsyFeeDictionary = {
  US: { listingFee: 0.2, paymentProcessingPercentage: 0.03, flatFeePerOrder: 0.25 },
  UK: { listingFee: 0.16, paymentProcessingPercentage: 0.04, flatFeePerOrder: 0.2 },
}

const FEE_ON_SALE = 0.065

/** A seller elsewhere is told the fee in dollars, in which Etsy sets it. */
export function describeEtsyFees(countryCode: string | undefined): string {
  const fees = lookUp(etsyFeeDictionary, countryCode)
  const currencySymbol = getUserCurrency(fees ? countryCode : 'US')
  const listingFee = formatCurrency((fees ?? etsyFeeDictionary.US).listingFee, { currencySymbol })
  return `Etsy charges ${listingFee} to publish a listing and a ${FEE_ON_SALE * 100}% transaction fee on the sale.`
}
