import { useFormContext } from 'react-hook-form'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import type { ItemFormData } from '#/item/store/itemSelectors'
import { resetTralixItem } from '#/item/templates/resetTralixItem'

export function useCreateTemplateAction(): Pick<ItemActions, 'createTemplate'> {
  const { getValues } = useFormContext<ItemFormData>()
  const { navigate } = useAppNavigation()
  const { removeView } = usePopupActions()

  function createTemplate() {
    removeView()
    navigate('TemplateFormRouter', { item: resetTralixItem(getValues()) })
  }

  return useIsFlagEnabled('ITEM_TEMPLATES_MOBILE') ? { createTemplate } : {}
}
