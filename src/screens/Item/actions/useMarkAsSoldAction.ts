import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { ItemActionName, ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useLatest } from '#/core/hooks/useLatest'
import { toNumber } from '#/core/numbers/toNumber'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useSaveItem } from '../form/useSaveItem'
import { failurePopup } from './actionPopups'

/** With "general" the seller chooses the place on the form. */
export function useMarkAsSoldAction(marketplaceID: string): Pick<ItemActions, 'markAsSold'> {
  const navigation = useAppNavigation()
  const { setView, removeView, announce } = usePopupActions()
  const store = useItemSelectors()
  const save = useLatest(useSaveItem())
  const isOn = useIsFlagEnabled('MARK_AS_SOLD_ON_MOBILE_APP')
  const takesSeveral = useIsFlagEnabled('MARK_AS_SOLD_MQ_MOBILE')

  async function markAsSold() {
    if (store.isMQItem() && !takesSeveral) return setView({ view: 'markAsSoldMQAlert' })
    removeView()
    try {
      // The sale goes by the stored quantity, and an unsaved one would later be saved over it.
      await save.current()
    } catch (failure) {
      return announce(failurePopup(marketplaceID, failure), store.item()?.generalDetails.title)
    }
    const place = marketplaceID === 'general' ? undefined : marketplaceID
    if (navigation.isFocused()) navigation.navigate('MarkAsSold', { marketplaceID: place, formType: 'new' })
  }

  return isOn && !store.isNewItem() && (takesSeveral || !store.isItemSold()) ? { markAsSold } : {}
}

/** The entries that a menu dims because nothing is left to sell. */
export function useOutOfStockActions(): ItemActionName[] {
  return toNumber(useFieldValue('generalDetails.quantity'), 1) > 0 ? [] : ['markAsSold']
}
