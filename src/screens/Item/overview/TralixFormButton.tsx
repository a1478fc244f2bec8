/*
 * Puts the 'general' row into a group of its own, with the result of useWholeItemActions in its
 * menu. A press on the row itself navigates to ItemHome.
 */
import { RowGroup } from '#/components/layout/RowGroup'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useWholeItemActions } from '../actions/useWholeItemActions'
import { OverviewRow } from './OverviewRow'
import { ThreeDots } from './ThreeDots'

/** The row of the general form. */
export function TralixFormButton() {
  const { navigate } = useAppNavigation()
  const actions = useWholeItemActions()
  return (
    <RowGroup>
      <OverviewRow
        marketplaceID="general"
        menu={<ThreeDots marketplaceID="general" actions={actions} />}
        onPress={() => navigate('ItemHome')}
      />
    </RowGroup>
  )
}
