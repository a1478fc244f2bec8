import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useSettledField } from '#/forms/values/useSettledField'
import { useLoadShippingCarriers, useShippingCarriers } from './useShippingCarriers'

function ShippingLabelRow(field: FieldProps) {
  const { name } = field
  const { setError, clearErrors } = useFormContext()
  const { options, correction, hasWeight } = useShippingCarriers()
  useLoadShippingCarriers()
  useSettledField(name, (stored) => correction ?? stored)

  // What was said of the label for want of a weight ends when there is one.
  useEffect(() => (hasWeight ? undefined : () => clearErrors(name)), [hasWeight, name, clearErrors])

  const askForWeight = () => setError(name, { type: 'deps', message: 'Package weight missing' })
  return <DropdownField.View {...field} options={options} onPress={hasWeight ? undefined : askForWeight} />
}

/** Mercari's list may arrive while the editor is open. */
function ShippingLabelScreen(field: FieldProps) {
  return <DropdownField.Screen {...field} options={useShippingCarriers().options} />
}

export const ShippingLabelField: IsolatedField<FieldProps> = {
  View: ShippingLabelRow,
  Screen: ShippingLabelScreen,
}
