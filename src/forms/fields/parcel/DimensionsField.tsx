/*
 * Shows a parcel's length, width and height as one line of text, and edits them on a screen with
 * three inputs. Both work on the record at `field.name`: the row formats it as a whole, while each
 * input writes one part.
 */
import { useTranslation } from '#/core/i18n/useTranslation'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { MeasureInputs } from './MeasureInputs'
import { dimensions } from './measures'

/**
 * The keys must match the sides that `dimensions` reads, or a typed number would show as 0 in the
 * row.
 */
const PARTS = [
  { key: 'length', label: 'Length', unit: 'in' },
  { key: 'width', label: 'Width', unit: 'in' },
  { key: 'height', label: 'Height', unit: 'in' },
]

function DimensionsRow(field: FieldProps) {
  const { t } = useTranslation()
  return <FieldRow field={field} text={dimensions({ t, value: useFieldValue(field.name) })} />
}

function DimensionsScreen(field: FieldProps) {
  return (
    <LabelledInput {...field} label="Package Dimensions" required={false}>
      <MeasureInputs name={field.name} parts={PARTS} />
    </LabelledInput>
  )
}

export const DimensionsField: IsolatedField<FieldProps> = { View: DimensionsRow, Screen: DimensionsScreen }
