/*
 * Lets the seller filter the inventory by labels through a multiple-choice dropdown. The store
 * owns the choice: it flows into a local form that the dropdown reads, and each pick goes straight
 * back through setLabels. Options join the loaded labels with the counts in the metrics of the
 * last search.
 */
import { useMemo } from 'react'
import { FormProvider, useForm } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { MoveUpOnKeyboardOpen } from '#/components/layout/MoveUpOnKeyboardOpen'
import { Label } from '#/components/messages/Label'
import { layoutStyles } from '#/components/theme'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { useLabelsState, useLoadedLabels } from '#/item/labels/labelsContexts'
import { useFilters } from './useFilters'

/** Offers the labels that the results carry, and those already chosen. */
export function LabelFilterSelector() {
  const [{ labels: chosen, searchResultMetrics }, { setLabels }] = useFilters()
  const { labels, status, error } = useLabelsState()
  const loaded = useLoadedLabels()
  // Passing values rather than defaultValues makes the form follow the store, so labels cleared
  // elsewhere also disappear from the dropdown.
  const form = useForm({ values: { labels: chosen } })
  const counts = searchResultMetrics?.labels

  // A chosen label stays on offer even with no matches, or it could not be unchosen here. With
  // counts of 4 for one label and none for two others, of which one is chosen, the list holds the
  // first with (4) and the chosen one with (0). Until the labels have loaded, options is
  // undefined.
  const options = useMemo(
    () =>
      loaded
        ?.filter(({ id }) => counts?.[id] || chosen.includes(id))
        .map(({ id, name }) => ({ value: id, label: `${name} (${counts?.[id] ?? 0})` })),
    [loaded, counts, chosen],
  )

  return (
    <FormProvider {...form}>
      <MoveUpOnKeyboardOpen>
        <Container fill padding="x4" paddingB="zero" style={layoutStyles.column}>
          <DropdownList
            name="labels"
            label="Labels"
            multiple
            options={options}
            isLoading={status === 'loading'}
            helperText={status === 'error' ? error?.message : undefined}
            renderOption={({ value, label, search, index }) => (
              <Label
                label={{ name: label, color: labels[value]?.color }}
                search={search}
                hasClose={index !== undefined}
              />
            )}
            onGetOptionSelected={(picked) => setLabels({ labels: picked.map(({ value }) => String(value)) })}
          />
        </Container>
      </MoveUpOnKeyboardOpen>
    </FormProvider>
  )
}
