/*
 * Renders the bar with the save button, an optional button to the marketplace overview and an
 * optional menu of actions on the whole item. The navigator's first route decides whether the
 * overview button shows, and an empty set of actions removes the menu. Form and upload state hide
 * nothing; they disable the createTemplate entry alone.
 */
import { useNavigationState } from '@react-navigation/native'
import { useFormState } from 'react-hook-form'
import { Btn } from '#/components/BaseElements/Btn'
import { Icon } from '#/components/BaseElements/Icon'
import { Txt } from '#/components/BaseElements/Txt'
import { BottomBar } from '#/components/layout/BottomBar'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { colors } from '#/components/theme'
import { useIsUploading } from '#/forms/media/store/mediaContexts'
import { useItemSelectors } from '#/item/store/itemContexts'
import { MoreActionsButton } from '../actions/bar/MoreActionsButton'
import { useWholeItemActions } from '../actions/useWholeItemActions'
import { SaveButton } from '../form/SaveButton'
import { SaveFailure } from '../form/SaveFailure'

/** The bar under the general form. */
export function MarketplaceFormsSection() {
  const { navigate } = useAppNavigation()
  const actions = useWholeItemActions()
  const { isNewItem } = useItemSelectors()
  // Not so for a new item, nor for one that suggestions have just created.
  const liesOnOverview = useNavigationState(({ routes }) => routes[0]?.name === 'MarketplaceFormSelector')
  // Reading isDirty here is what subscribes the bar to it, since react-hook-form tracks which form
  // state properties are read. For a new, untouched item the second half below is true && !false,
  // so createTemplate is disabled; the first edit enables it unless an upload is running.
  // useIsUploading stands first in the || so that the hook is called on every render.
  const { isDirty } = useFormState()
  // A template would be empty, or lack the photos that are on their way.
  const isUnfitForTemplate = useIsUploading() || (isNewItem() && !isDirty)

  return (
    <BottomBar notice={<SaveFailure />}>
      <SaveButton />
      {!liesOnOverview && (
        <Btn
          primary
          paddingH="x2"
          style={{ minWidth: 148 }}
          onPress={() => navigate('MarketplaceFormSelector')}
        >
          <Txt bold color={colors.white}>
            Marketplaces
          </Txt>
          <Icon name="arrow-right" color={colors.white} />
        </Btn>
      )}
      {Object.keys(actions).length > 0 && (
        <MoreActionsButton
          marketplaceID="general"
          actions={actions}
          disabledActions={isUnfitForTemplate ? ['createTemplate'] : []}
          testID="more-actions-button-tralixFrom"
        />
      )}
    </BottomBar>
  )
}
