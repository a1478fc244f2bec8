/*
 * Takes down an item's listings everywhere from the menu of the whole item. It shows progress,
 * saves the form, passes the saved item to delistEverywhere and reports problems, an empty result
 * or success, in that order of precedence.
 */
import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useLatest } from '#/core/hooks/useLatest'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { Item } from '#/model/item/Item'
import { useSaveItem } from '../form/useSaveItem'
import { useInAppReview } from '../popups/useInAppReview'
import { about, errorsPopup, failurePopup, progressPopup } from './actionPopups'
import { DELISTING } from './listingActions'
import { NOTHING_LIVE, useDelistEverywhere } from './useDelistEverywhere'

const STILL_BUSY = 'Another action is still running here. Please delist again when it has ended.'

export function useDelistAllAction(): Pick<ItemActions, 'delistAll'> {
  const delistEverywhere = useDelistEverywhere()
  const { requestReviewIfNeeded } = useInAppReview()
  const { setView, replaceView, announce } = usePopupActions()
  const store = useItemSelectors()
  // Kept as a ref because the open menu may hold a delistAll from an earlier render.
  const save = useLatest(useSaveItem())

  async function delistAll() {
    const progress = progressPopup('general', 'delisting', DELISTING, 'overview')
    setView(progress)
    let item: Item
    try {
      item = await save.current({ needsEdits: false })
    } catch (failure) {
      return announce(failurePopup('general', failure), store.item()?.generalDetails.title)
    }

    const { problems, hasDelisted } = await delistEverywhere(item, {
      source: 'item_actions',
      whenBusy: STILL_BUSY,
    })
    // One problem is enough to end here, even if other marketplaces were delisted, so no review is
    // asked for after a partial success.
    if (problems.length) return announce(errorsPopup('general', problems), item.generalDetails.title)
    // No problem and no success means that there was nothing to take down, which the seller is
    // told instead of seeing a success.
    if (!hasDelisted)
      return setView({ view: 'tooltipHelper', props: { ...about('general'), text: NOTHING_LIVE } })
    replaceView(progress)
    requestReviewIfNeeded()
  }

  // One listing marked as listed or sold is enough to offer the entry. Without an item the list is
  // empty and the entry is left out.
  const listings = Object.values(store.item()?.listings ?? {})
  if (!listings.some((listing) => listing?.status?.listed || listing?.status?.sold)) return {}
  return { delistAll }
}
