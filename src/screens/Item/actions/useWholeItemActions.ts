import type { ItemActions } from '#/components/Popup/PopupViewProps'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import { useCreateTemplateAction } from '../templates/useCreateTemplateAction'
import { useCopyItemAction } from './useCopyItemAction'
import { useDelistAllAction } from './useDelistAllAction'
import { useMarkAsSoldAction } from './useMarkAsSoldAction'

/** The menu of the item as a whole: on the overview's first row and under the general form. */
export function useWholeItemActions(): ItemActions {
  const actions = { ...useDelistAllAction(), ...useMarkAsSoldAction('general'), ...useCopyItemAction() }
  return { ...(useIsFlagEnabled('MOB_ITEM_ACTIONS') && actions), ...useCreateTemplateAction() }
}
