import type { ItemActions, PopupRequest } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { toError } from '#/core/errors/handleException'
import { useLatest } from '#/core/hooks/useLatest'
import { useItemState } from '#/item/store/itemContexts'
import { useItemAPI } from '#/item/useItemAPI'
import { useInventoryRefresh } from '#/screens/Inventory/store/useInventoryRefresh'
import { useInAppReview } from '../popups/useInAppReview'
import { about } from './actionPopups'

const OWN_LOGO = about('general')

export function useCopyItemAction(): Pick<ItemActions, 'copyItemAction'> {
  const api = useItemAPI()
  const { requestReviewIfNeeded } = useInAppReview()
  const { setView, announce } = usePopupActions()
  const { item } = useItemState()
  const latest = useLatest({ item, refreshInventory: useInventoryRefresh() })

  async function copy(withoutPhotos: boolean) {
    const original = latest.current.item
    if (!original) return
    setView({ view: 'copyItem', props: { ...OWN_LOGO, action: 'Copying' } })
    try {
      await api.copyItem(original, withoutPhotos, 'item_actions')
    } catch (failure) {
      const text = toError(failure).message || errorMessagesDict.errors.copyItem
      return announce({ view: 'tooltipHelper', props: { ...OWN_LOGO, text } })
    }
    setView({ view: 'doneCopyingItem', props: OWN_LOGO })
    void latest.current.refreshInventory()
    requestReviewIfNeeded()
  }

  const question: PopupRequest = {
    view: 'confirm',
    props: { ...OWN_LOGO, actionText: 'Confirm', showCheckbox: true, onConfirm: copy },
  }
  return item?.itemID ? { copyItemAction: () => setView(question) } : {}
}
