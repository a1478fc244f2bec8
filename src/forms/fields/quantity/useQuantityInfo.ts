/*
 * Compares one quantity field with the item's general quantity, and returns the flags by which the
 * row, the screen and the effects decide what to show, lock or correct. It reads the form and
 * writes nothing. Both quantities go through `asText` first, so they are compared as text and not
 * as numbers.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { asText } from '#/core/text/asText'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { createMarketplacePath } from '#/model/fieldPaths'
import { isAuctionFormat } from '#/model/marketplaces/ebayPricingFormat'
import { isMultiQuantity } from '#/model/selectors/quantities'
import { usePricingFormat } from './usePricingFormat'

const GENERAL_QUANTITY = 'generalDetails.quantity'

export interface QuantityRules {
  /** A marketplace, "general", or the place of a sale, which may be neither. */
  marketplaceID: string
  /** The field may hold more than 1. */
  allowMultiQuantity?: boolean
}

/** How a marketplace's quantity stands to the item's. */
export function useQuantityInfo({ marketplaceID, allowMultiQuantity = false }: QuantityRules) {
  const isGeneralForm = marketplaceID === 'general'
  // The general form reads one path twice, so its two quantities are equal and it is not out of
  // sync.
  const fieldName = isGeneralForm
    ? GENERAL_QUANTITY
    : createMarketplacePath(marketplaceID).getOverrideName('quantity')
  const generalQuantity = asText(useFieldValue(GENERAL_QUANTITY))
  const quantity = asText(useFieldValue(fieldName))
  const pricingFormat = usePricingFormat()
  const isMultiQuantityItemsFlagged = useIsFlagEnabled('MULTI_QUANTITY_ITEMS')

  // With a stock of 5, a field holding 3 is out of sync if it allows several; if not, the helper
  // text is active instead.
  return {
    isGeneralForm,
    generalQuantity,
    isMultiQuantityItemsFlagged,
    isShown: isMultiQuantityItemsFlagged || marketplaceID === 'depop',
    isHelperTextActive: !allowMultiQuantity && isMultiQuantity(generalQuantity),
    isEbayAuction: marketplaceID === 'ebay' && isAuctionFormat(pricingFormat),
    isOutOfSyncMessageActive: allowMultiQuantity && quantity !== generalQuantity,
  }
}
