/*
 * Shows the quantity field of the sale form and, for a new sale from a stock of several units, the
 * box on managing the listings. Nothing is shown while the multi-quantity flag is off.
 */
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { BaseItemSectionForm } from '#/forms/BaseItemSectionForm'
import { isMqSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import { MQManageInfoBox } from './MQManageInfoBox'
import type { SaleChoices, SaleOutcome } from './saleOutcome'

interface Props {
  choices: SaleChoices
  outcome: SaleOutcome
  /**
   * A correction has no upper limit on the quantity and never shows the box.
   */
  isCorrection: boolean
}

/**
 * If 3 was entered and the stock drops to 1, hasSeveral is false but the entry differs from 1, so
 * the field stays open on a marketplace that supports several units.
 */
export function QuantitySection({ choices: { place, quantitySold }, outcome, isCorrection }: Props) {
  const { currentQuantity } = outcome
  const hasSeveral = currentQuantity > 1
  // The stock may shrink to one under an entry that then has to be mended.
  const hasChoice = hasSeveral || (!isCorrection && quantitySold !== 1)
  if (!useIsFlagEnabled('MULTI_QUANTITY_ITEMS')) return null

  return (
    <>
      <BaseItemSectionForm
        fieldsProps={[
          {
            type: 'quantity',
            name: 'markAsSold.quantitySold',
            label: 'Quantity Sold',
            order: 6,
            marketplaceID: place,
            allowMultiQuantity: true,
            enableSideEffects: false,
            currentQuantity,
            maxQuantity: isCorrection ? undefined : currentQuantity,
            disabled: !isMqSupportedMarketplace(place) || !hasChoice,
          },
        ]}
      />
      {hasSeveral && !isCorrection && <MQManageInfoBox place={place} outcome={outcome} />}
    </>
  )
}
