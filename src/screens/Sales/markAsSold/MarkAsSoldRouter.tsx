import type { ScreenProps } from '#/components/navigation/RouteParams'
import { PopupActionsContext, usePopupActions } from '#/components/Popup/popupContexts'
import { useLoadAttempt } from '#/screens/Item/form/useLoadAttempt'
import { ItemProvider } from '#/screens/Item/ItemProvider'
import { SubscribeItemEffect } from '../SubscribeItemEffect'
import { MarkAsSoldScreen } from './MarkAsSoldScreen'

/** In the editor the form works on the open item. For a detected sale it opens the item itself. */
export function MarkAsSoldRouter({
  route: { params = {} },
}: ScreenProps<'MarkAsSold' | 'SaleDetectionDetails'>) {
  const outerSheet = usePopupActions()
  if (params.formType !== 'sale_detection') return <MarkAsSoldScreen {...params} />

  return (
    <ItemProvider>
      {/* The item's own sheet closes with the form, and would take an early failure of the delisting along. */}
      <PopupActionsContext value={outerSheet}>
        <MarkAsSoldScreen {...params} />
      </PopupActionsContext>
      <OpenItem itemID={params.itemID ?? 'new'} />
    </ItemProvider>
  )
}

function OpenItem({ itemID }: { itemID: string }) {
  return <SubscribeItemEffect key={useLoadAttempt().attempt} itemID={itemID} />
}
