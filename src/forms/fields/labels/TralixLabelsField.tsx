/*
 * Shows an item's labels as a form row and edits them on a screen of their own. Both turn the
 * seller's loaded labels into dropdown options, whose values are label ids, and draw each option
 * as a coloured label. The form stores the ids only. With `canCreate` the screen also limits the
 * choice and offers the typed text as a new label; a spinner covers the time of saving.
 */
import { useMemo, useState } from 'react'
import { Container } from '#/components/BaseElements/Container'
import { LoadingSpinner } from '#/components/loaders/LoadingSpinner'
import { Label } from '#/components/messages/Label'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import { DropdownList } from '#/forms/fields/dropdown/list/DropdownList'
import { asArray } from '#/forms/fields/dropdown/storedChoice'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LoadFailure } from '#/forms/frame/LoadFailure'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { MAX_CHARS_PER_LABEL, MAX_LABELS_ALLOWED_PER_ITEM } from '#/item/labels/labelLimits'
import { newestFirst } from '#/item/labels/labelLists'
import { useLabelsActions, useLabelsState, useLoadedLabels } from '#/item/labels/labelsContexts'
import { AddThisLabel } from './AddThisLabel'
import { LabelsLimitAlert } from './LabelsLimitAlert'
import { NoLabelsAlert } from './NoLabelsAlert'

interface Props extends FieldProps {
  /** Without it the editor only picks among the labels that exist. */
  canCreate?: boolean
}

/**
 * Applied only with `canCreate`: an editor that merely picks has no maximum from here.
 */
const LIMITS = { limit: MAX_LABELS_ALLOWED_PER_ITEM, maxLength: MAX_CHARS_PER_LABEL, showCounter: true }

const FULL_HINT = `An item can have up to ${MAX_LABELS_ALLOWED_PER_ITEM} labels. Remove one to choose another.`

/** Absent until the labels are known: the list then leaves the item's labels as they are. */
function useLabelOptions() {
  const labels = useLoadedLabels()
  // The array must stay the same between renders. The dropdown checks the stored ids again
  // whenever its options change, so a new array each time would repeat that check on every render.
  return useMemo(
    () => labels && newestFirst(labels).map(({ id, name }) => ({ value: id, label: name })),
    [labels],
  )
}

/**
 * Draws the label behind an option's value. The close mark is asked for when the option comes with
 * an `index`, as SelectionBox gives to its chips.
 */
function Chip({ id, ...look }: { id: string | number; search?: string; hasClose?: boolean }) {
  const label = useLabelsState().labels[id]
  // The state may lack the id, for example after the label was deleted; then nothing is drawn.
  return label ? <Label label={label} {...look} /> : null
}

function LabelsRow(field: Props) {
  // The row counts as loading while the labels load, even if the field itself is ready.
  const { status } = useLabelsState()
  return (
    <DropdownField.View
      {...field}
      multiple
      options={useLabelOptions()}
      isLoading={field.isLoading || status === 'loading'}
      renderOption={({ value }) => <Chip id={value} />}
    />
  )
}

function LabelsScreen({ canCreate, ...field }: Props) {
  const { status, error } = useLabelsState()
  const { reload } = useLabelsActions()
  const options = useLabelOptions()
  // Counts the stored ids, not the chips, so labels that are not loaded yet also take up room.
  const isFull = asArray(useFieldValue(field.name)).length >= MAX_LABELS_ALLOWED_PER_ITEM
  // Set by AddThisLabel around its saving. After a success it also calls `type('')`, which empties
  // the input and brings the whole list back.
  const [isAdding, setAdding] = useState(false)

  return (
    <>
      <Container fill gap="x2">
        {canCreate && <LabelsLimitAlert />}
        {status === 'error' && error && <LoadFailure message={error.message} onRetry={() => reload()} />}
        <DropdownList
          {...field}
          {...(canCreate && LIMITS)}
          multiple
          autoFocus
          helperText={canCreate && isFull ? FULL_HINT : undefined}
          placeholder={canCreate ? 'Search or add a label' : 'Search'}
          options={options}
          isLoading={status === 'loading'}
          renderOption={({ value, search, index }) => (
            <Chip id={value} search={search} hasClose={index !== undefined} />
          )}
          footer={<NoLabelsAlert />}
          renderBelow={({ inputValue, type }) =>
            canCreate && (
              <AddThisLabel
                name={field.name}
                typed={inputValue}
                onBusy={setAdding}
                onAdded={() => type('')}
              />
            )
          }
        />
      </Container>
      {isAdding && <LoadingSpinner text="Adding" />}
    </>
  )
}

export const TralixLabelsField = { View: LabelsRow, Screen: LabelsScreen } satisfies IsolatedField<Props>
