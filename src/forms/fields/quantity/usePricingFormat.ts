import { asText } from '#/forms/values/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'

/** The pricing format of the form's eBay listing. eBay calls an auction "Chinese". */
export const usePricingFormat = () =>
  asText(useFieldValue('listings.ebay.marketplaceSpecifics.pricingFormat')) || 'FixedPriceItem'
