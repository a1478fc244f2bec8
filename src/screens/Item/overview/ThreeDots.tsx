/*
 * Draws the icon at the end of an overview row that switches the popup to the 'moreActions' view.
 * The row's own props are passed on, together with the disabled actions and the wish to show the
 * logo.
 */
import { Icon } from '#/components/BaseElements/Icon'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { colors } from '#/components/theme'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useOutOfStockActions } from '../actions/useMarkAsSoldAction'

/** Opens a row's menu. Without an action to offer it does not show. */
export function ThreeDots(menu: Pick<PopupViewProps<'moreActions'>, 'marketplaceID' | 'actions' | 'status'>) {
  const { setView } = usePopupActions()
  // Read before the early return below, because React needs the same hooks to run on each render.
  const disabledActions = useOutOfStockActions()
  const { marketplaceID, actions } = menu
  if (Object.keys(actions).length === 0) return null

  return (
    <Icon
      name="more-vertical"
      size={32}
      color={colors.blackLightPlus1}
      accessibilityLabel={`More actions for ${marketplaceNames(marketplaceID)}`}
      testID={`more-actions-${marketplaceID === 'general' ? 'tralix' : marketplaceID}`}
      onPress={() => setView({ view: 'moreActions', props: { ...menu, disabledActions, showLogo: true } })}
    />
  )
}
