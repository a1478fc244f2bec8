/*
 * Starts taking one detected sale's item off the marketplaces it is on sale on. A press first
 * opens the pop-up for that item and then begins the run, whose progress comes back through the
 * shared state.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { useItemSelectors } from '#/item/store/itemContexts'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'
import { isMultiQuantity } from '#/model/selectors/quantities'
import { useSaleDetectionActions, useSaleDetectionSelectors } from '../store/saleDetectionContexts'
import type { DetectedSale } from '../store/saleDetectionSelectors'
import { useDelistAllRun } from './useDelistAllRun'

export function DelistAllBtn({ itemID, title, previewImg, quantity }: DetectedSale) {
  const onSale = marketplacesOnSale(useItemSelectors().item())
  const isProcessing = useSaleDetectionSelectors().getItemDelistsStatus(itemID)?.processing
  const { toggleDelistPopUp } = useSaleDetectionActions()
  const run = useDelistAllRun()
  // During a run the button stays even when onSale has emptied, so that "Delisting..." does not
  // vanish halfway.
  if (!isProcessing && (onSale.length === 0 || isMultiQuantity(quantity))) return null

  function press() {
    toggleDelistPopUp({ itemID, title, image: previewImg })
    run({ itemID, title }, onSale)
  }

  return <Btn outlinePrimary fill text={isProcessing ? 'Delisting...' : 'Delist All'} onPress={press} />
}
