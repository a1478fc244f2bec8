/*
 * Copies the whole item after the seller has confirmed. The menu entry opens a question, whose
 * confirmation runs copy: it shows progress, saves the form, asks the back end for the copy and
 * ends in a done sheet or an announced failure.
 */
import type { ItemActions, PopupRequest } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { toError } from '#/core/errors/handleException'
import { whileRunning } from '#/item/listing/runningActions'
import { useItemState } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import { useSaveItem } from '../form/useSaveItem'
import { useInAppReview } from '../popups/useInAppReview'
import { about } from './actionPopups'

const OWN_LOGO = about('general')

export function useCopyItemAction(): Pick<ItemActions, 'copyItemAction'> {
  const api = useItemAPI()
  const { requestReviewIfNeeded } = useInAppReview()
  const { setView, announce } = usePopupActions()
  const { item } = useItemState()
  const saveItem = useSaveItem()

  async function copy(withoutPhotos: boolean) {
    setView({ view: 'copyItem', props: { ...OWN_LOGO, action: 'Copying' } })
    try {
      // The back end copies what is stored, and the last sheet leads away from the form.
      const original = await saveItem()
      // The list of marketplaces is empty because a copy touches no listing; the run is tied to
      // the item's identifier alone.
      await whileRunning(original.itemID, [], () => api.copyItem(original, withoutPhotos, 'item_actions'))
    } catch (failure) {
      // With || an error whose message is empty also falls back to the general text.
      const text = toError(failure).message || errorMessagesDict.errors.copyItem
      return announce({ view: 'tooltipHelper', props: { ...OWN_LOGO, text } }, item?.generalDetails.title)
    }
    setView({ view: 'doneCopyingItem', props: OWN_LOGO })
    requestReviewIfNeeded()
  }

  const question: PopupRequest = {
    view: 'confirm',
    props: { ...OWN_LOGO, actionText: 'Confirm', showCheckbox: true, onConfirm: copy },
  }
  // An item without an identifier has nothing stored to copy, so the entry is left out of the
  // menu.
  return item?.itemID ? { copyItemAction: () => setView(question) } : {}
}
