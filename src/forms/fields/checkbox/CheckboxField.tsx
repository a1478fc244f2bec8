/*
 * Pairs a form row, which prints a checkbox's value as text, with the checkbox that edits it; both
 * judge the stored value through `isTicked` with the same `replacement`, so they agree.
 */
import { FieldRow } from '#/forms/frame/FieldRow'
import { type FormatViewValue, formatSafely } from '#/forms/frame/formatSafely'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { FormCheckbox, type FormCheckboxProps, isTicked } from './FormCheckbox'

interface CheckboxFieldProps extends FieldProps, Pick<FormCheckboxProps, 'replacement'> {
  formatViewValue?: FormatViewValue
}

function CheckboxRow(field: CheckboxFieldProps) {
  // With `replacement` { on: 'Y', off: 'N' }, a stored 'N' reads "No", though the text itself is
  // truthy.
  const yesOrNo = (value: unknown) => (isTicked(value, field.replacement) ? 'Yes' : 'No')
  return (
    <FieldRow
      field={field}
      text={formatSafely(field.formatViewValue ?? yesOrNo, useFieldValue(field.name))}
    />
  )
}

export const CheckboxField: IsolatedField<CheckboxFieldProps> = {
  View: CheckboxRow,
  Screen: FormCheckbox,
  hasKeyboard: () => false,
}
