/*
 * Shows the label filter as a single row. A press navigates to whichever of the two screens the
 * caller names in `opens`; the row itself changes no filter.
 */
import { RowGroup } from '#/components/layout/RowGroup'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { TralixLabelsField } from '#/forms/fields/labels/TralixLabelsField'

export function LabelsFilterSection({ opens }: { opens: 'AnalyticsLabelsFilter' | 'TralixLabels' }) {
  const { navigate } = useAppNavigation()
  return (
    <RowGroup>
      <TralixLabelsField.View
        type="labels"
        name="labels"
        label="Filter by Tralix Labels"
        onPress={() => navigate(opens)}
      />
    </RowGroup>
  )
}
