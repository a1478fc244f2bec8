/*
 * Shows a parcel's weight as a row and edits it as two whole numbers that lie in one record. While
 * the screen is mounted, an effect watches that record and writes it back with the carry done as
 * soon as the ounces fill a pound.
 */
import { useEffect } from 'react'
import { useTranslation } from '#/core/i18n/useTranslation'
import { useCountryCode } from '#/core/session/useCountryCode'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { LabelledInput } from '#/forms/frame/LabelledInput'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { useWriteField } from '#/forms/values/writeField'
import { MeasureInputs } from './MeasureInputs'
import { incrementPounds, weight } from './measures'

const PARTS = [
  { key: 'pounds', label: 'Pounds', unit: 'lb' },
  { key: 'ounces', label: 'Ounces', unit: 'oz' },
]

function WeightRow(field: FieldProps) {
  const { t } = useTranslation()
  return <FieldRow field={field} text={weight({ t, value: useFieldValue(field.name) })} />
}

/**
 * Settles after one write: the ounces left over are below the unit, so `incrementPounds` then
 * returns undefined. In the US 2 and 16 become 3 and 0; elsewhere the carry starts at 1000.
 */
function useOuncesCarried(name: string) {
  const value = useFieldValue(name)
  const countryCode = useCountryCode()
  const write = useWriteField()

  useEffect(() => {
    const carried = incrementPounds(value, countryCode)
    if (carried) write(name, carried)
  }, [name, value, countryCode, write])
}

function WeightScreen(field: FieldProps) {
  useOuncesCarried(field.name)
  return (
    <LabelledInput {...field} label="Package Weight" required>
      <MeasureInputs name={field.name} parts={PARTS} />
    </LabelledInput>
  )
}

export const PackageWeightField: IsolatedField<FieldProps> = { View: WeightRow, Screen: WeightScreen }
