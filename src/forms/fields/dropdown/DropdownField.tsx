/*
 * Shows a dropdown's choice as a form row and opens a searchable list to edit it. The row reads
 * the stored value, gathers the options that can name it, and prints their labels, chips or a
 * formatted text. Row and list share the fallback to `savedLabel`, so a stored choice has a name
 * in both while its options are absent.
 */
import { useState } from 'react'
import { useFormContext } from 'react-hook-form'
import { Logger } from '#/core/context/Logger'
import { FieldRow } from '#/forms/frame/FieldRow'
import { type FormatViewValue, formatSafely } from '#/forms/frame/formatSafely'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { readField } from '#/forms/values/readField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { ChosenChips, type ChosenChipsLook } from './ChosenChips'
import { ClearIcon } from './ClearIcon'
import { DropdownList, type DropdownListProps } from './list/DropdownList'
import { asArray, getSelectedOptions, keyOf } from './storedChoice'
import { useStoredOptions } from './useStoredOptions'

export interface DropdownFieldProps extends FieldProps, ChosenChipsLook, Omit<DropdownListProps, 'onClear'> {
  formatViewValue?: FormatViewValue
  /** Stands for a stored choice while there is no list to name it: an empty row would say that there is none. */
  savedLabel?: string
  /** Makes the row a filter's: while it holds a value, a clear mark stands in place of the chevron. */
  onClear?: () => void
}

/**
 * A non-empty list is returned untouched. With `savedLabel` "Shoes", a stored value and no
 * options, the result is a single option labelled "Shoes".
 */
const optionsOrSaved = ({ options, savedLabel }: DropdownFieldProps, stored: unknown) =>
  savedLabel && stored && !options?.length ? [{ value: keyOf(stored), label: savedLabel }] : options

function DropdownRow(field: DropdownFieldProps) {
  const { name, formatViewValue, onClear } = field
  const value = useFieldValue(name)
  const hasValue = asArray(value).length > 0
  // An empty row passes no callback, as it has no stored value to look up.
  const source = useStoredOptions(hasValue ? field.asyncOptionCallback : undefined, value)
  const options = optionsOrSaved(field, value) ?? []
  const chosen = getSelectedOptions(value, [...source.known, ...options], field.allowCustom)
  // A single dropdown takes at most one label; `slice(0, undefined)` keeps them all for a multiple
  // one.
  const labels = chosen.slice(0, field.multiple ? undefined : 1).map(({ label }) => label)

  const isFiltering = hasValue && Boolean(onClear)
  const handleRenderError = () =>
    Logger().warn('Error while rendering dropdown options', { name, options: chosen.length })

  return (
    <FieldRow
      field={field}
      text={formatViewValue ? formatSafely(formatViewValue, value, handleRenderError) : labels.join(', ')}
      isLoading={source.isLoading}
      isActive={isFiltering}
      action={isFiltering && <ClearIcon field={field} onClear={onClear} />}
    >
      {field.multiple && !formatViewValue && <ChosenChips {...field} chosen={chosen} />}
    </FieldRow>
  )
}

function DropdownScreen(field: DropdownFieldProps) {
  const form = useFormContext()
  // Read once, so that the option made from `savedLabel` stays in the list when the choice is
  // changed or cleared while the editor is open.
  const [atOpening] = useState(() => readField(form, field.name))
  return <DropdownList autoFocus {...field} options={optionsOrSaved(field, atOpening)} onClear={undefined} />
}

/**
 * `satisfies` keeps `View` and `Screen` known as present, so that other fields can render
 * `DropdownField.View` directly.
 */
export const DropdownField = {
  View: DropdownRow,
  Screen: DropdownScreen,
} satisfies IsolatedField<DropdownFieldProps>
