import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { PRICING_FORMAT_PATH } from '#/model/marketplaces/ebayPricingFormat'

/** The pricing format of the form's eBay listing. */
export const usePricingFormat = () => asText(useFieldValue(PRICING_FORMAT_PATH)) || 'FixedPriceItem'
