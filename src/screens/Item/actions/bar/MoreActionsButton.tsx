/*
 * Opens the popup with the listing or item menu, passing on the menu props it was given. The
 * button itself is disabled while the menu has no actions at all.
 */
import { Btn } from '#/components/BaseElements/Btn'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { useOutOfStockActions } from '../useMarkAsSoldAction'

type Props = Pick<PopupViewProps<'moreActions'>, 'marketplaceID' | 'actions' | 'disabledActions'> & {
  testID?: string
}

/** The last button of a bottom bar. */
export function MoreActionsButton({ testID = 'more-actions-button', ...menu }: Props) {
  const { setView } = usePopupActions()
  // An entry dimmed here still appears in the menu. With ['delist'] from the caller and a quantity
  // of 0, the popup receives ['delist', 'markAsSold'].
  const disabledActions = [...(menu.disabledActions ?? []), ...useOutOfStockActions()]
  return (
    <Btn
      primary
      icon
      iconName="dropdown-main"
      accessibilityLabel="More actions"
      testID={testID}
      disabled={Object.keys(menu.actions).length === 0}
      onPress={() => setView({ view: 'moreActions', props: { ...menu, disabledActions, showLogo: true } })}
    />
  )
}
