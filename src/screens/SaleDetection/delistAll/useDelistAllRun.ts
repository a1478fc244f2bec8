/*
 * Runs the delisting of an item and reports it to the shared state under the item's ID. The
 * expected marketplaces are marked first, then the item is fetched, and from then on
 * delistEverywhere replaces the progress through onProgress. If the run as a whole fails, its
 * progress is dropped and a pop-up tells why.
 */
import { usePopupActions } from '#/components/Popup/popupContexts'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { shareWhileRunning } from '#/item/operations/shareWhileRunning'
import { useItemAPI } from '#/item/useItemAPI'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { errorsPopup } from '#/screens/Item/actions/actionPopups'
import { NOTHING_LIVE, useDelistEverywhere } from '#/screens/Item/actions/useDelistEverywhere'
import { useSaleDetectionActions } from '../store/saleDetectionContexts'
import type { ItemToDelist } from '../store/saleDetectionState'

/**
 * Kept outside the hook so that every component using it shares the same runs, keyed by item ID.
 */
const oneRunAnItem = shareWhileRunning<void>()

/**
 * Gives the function that takes an item off every marketplace, unless that is under way. The run outlives its
 * caller. The `expected` marketplaces show as begun while the item is fetched.
 */
export function useDelistAllRun() {
  const { getItem } = useItemAPI()
  const delistEverywhere = useDelistEverywhere()
  const { setItemDelistAllProgress, dropItemDelistAll } = useSaleDetectionActions()
  const { announce } = usePopupActions()

  return ({ itemID, title }: Omit<ItemToDelist, 'image'>, expected: Marketplace[]) =>
    oneRunAnItem(itemID, async () => {
      const begun = Object.fromEntries(expected.map((id) => [id, { status: 'processing', error: null }]))
      setItemDelistAllProgress({ itemID, listings: begun })
      try {
        const { problems, hasDelisted } = await delistEverywhere(await getItem(itemID), {
          onProgress: (listings) => setItemDelistAllProgress({ itemID, listings }),
        })
        // No problem and nothing delisted means there was nothing to do, which is told through the
        // catch below like a failure.
        if (problems.length === 0 && !hasDelisted) throw new TralixError(NOTHING_LIVE)
      } catch (error) {
        // Without this the marketplaces marked as begun would go on showing "Delisting...".
        dropItemDelistAll(itemID)
        announce(errorsPopup('general', [handleException(error).message]), title)
      }
    })
}
