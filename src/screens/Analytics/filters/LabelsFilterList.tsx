/*
 * Lets the user pick labels to filter by, each with its number of sales. The counts come from a
 * search under the current filters and are joined with the known labels by id. A pick goes to the
 * analytics store, which changes the filters and so leads to new counts. While these load, the
 * options are built from the previous ones.
 */
import { useMemo, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Container } from '#/components/BaseElements/Container'
import { Txt } from '#/components/BaseElements/Txt'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { Label } from '#/components/messages/Label'
import { layoutStyles } from '#/components/theme'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useLabelsState } from '#/item/labels/labelsContexts'
import { useAnalyticsChart } from '../search/useAnalyticsChart'
import { useAnalyticsActions } from '../store/analyticsStore'
import { useAnalyticsFilters } from '../store/useAnalyticsFilters'

/**
 * One shared object, because the counts are compared by identity during rendering: a fresh {} each
 * time would differ from the last one and set the state without end.
 */
const NO_COUNTS: Record<string, number> = {}

/** Every choice counts anew. Until then the last counts stay, or the list would vanish under the finger. */
function useLabelCounts() {
  const { status, chartData, reload } = useAnalyticsChart((api, filters) => api.getLabelOptionsCount(filters))
  const [last, setLast] = useState(NO_COUNTS)
  // While idle the last counts stand. After a failure without data they become empty, so only the
  // chosen labels remain on offer.
  const counts = status === 'idle' ? last : (chartData ?? NO_COUNTS)
  // Setting state while rendering makes React render again at once; the comparison stops it after
  // one extra pass.
  if (counts !== last) setLast(counts)
  return { counts, status, reload }
}

/** Offers the labels that have sales in the period, and those already chosen. */
export function LabelsFilterList() {
  const { labels, status: labelsStatus } = useLabelsState()
  const { labels: chosen } = useAnalyticsFilters()
  const { setLabels } = useAnalyticsActions()
  const { counts, status, reload } = useLabelCounts()
  const { bottom } = useSafeAreaInsets()

  // A label sold three times reads "Name (3)". One without a count is dropped unless it is chosen,
  // and then shows its bare name, so that it can still be removed. The sort works on the new array
  // and leaves the labels' own order alone.
  const options = useMemo(
    () =>
      Object.values(labels)
        .filter(({ id }) => counts[id] || chosen.includes(id))
        .map(({ id, name }) => ({ value: id, label: counts[id] ? `${name} (${counts[id]})` : name }))
        .sort((a, b) => a.label.localeCompare(b.label)),
    [labels, counts, chosen],
  )

  // The hint about missing sales waits for 'loaded', as an empty list while loading or after a
  // failure proves nothing.
  return (
    <MoveUpOnKeyboardOpen>
      <Container
        testID="labels-filter-screen"
        fill
        gap="x2"
        padding="x4"
        paddingB={bottom}
        style={layoutStyles.column}
      >
        {status === 'error' && (
          <LoadFailure message="We had trouble counting your labels." onRetry={reload} />
        )}
        <DropdownList
          name="labels"
          label="Labels"
          multiple
          options={options}
          isLoading={status === 'idle' || labelsStatus === 'loading'}
          renderOption={({ value, label, search, index }) => (
            <Label
              label={{ name: label, color: labels[value]?.color }}
              search={search}
              hasClose={index !== undefined}
            />
          )}
          footer={
            status === 'loaded' &&
            options.length === 0 && <Txt.Hint>No item with a label was sold in this period.</Txt.Hint>
          }
          onGetOptionSelected={(picked) => setLabels(picked.map(({ value }) => String(value)))}
        />
      </Container>
    </MoveUpOnKeyboardOpen>
  )
}
