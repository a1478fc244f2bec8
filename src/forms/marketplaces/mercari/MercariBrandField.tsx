/*
 * Adds a no-brand checkbox to the shared brand field, on the summary row and on the editing screen
 * alike. Both views read the tick from the form, where it has a path of its own, so ticking it
 * does not overwrite the brand.
 */
import { useEffect } from 'react'
import { useFormContext } from 'react-hook-form'
import { Container } from '#/components/BaseElements/Container'
import { BrandField, type BrandFieldProps } from '#/forms/fields/brand/BrandField'
import { FormCheckbox } from '#/forms/fields/checkbox/FormCheckbox'
import { FieldRow } from '#/forms/frame/FieldRow'
import type { IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { clearFieldError } from '#/forms/values/writeField'
import { mercariFormNames } from './mercariFormNames'

const NO_BRAND = { name: mercariFormNames.overrides.noBrand, label: 'No Brand/Not Sure' }

const useNoBrandValue = () => Boolean(useFieldValue(NO_BRAND.name))

function BrandRow(field: BrandFieldProps) {
  return useNoBrandValue() ? <FieldRow field={field} text={NO_BRAND.label} /> : <BrandField.View {...field} />
}

function BrandScreen(field: BrandFieldProps) {
  const { getFieldState, clearErrors } = useFormContext()
  const noBrand = useNoBrandValue()

  useEffect(() => {
    // An error raised before the tick would otherwise stay on a field that is now disabled and no
    // longer required.
    if (noBrand) clearFieldError({ getFieldState, clearErrors }, field.name)
  }, [noBrand, field.name, getFieldState, clearErrors])

  // `disabled` and `required` come after the spread, so the checkbox decides them whatever the
  // field entry says. Unticking makes the brand editable and required again.
  return (
    <Container fill gap="x3">
      <FormCheckbox {...NO_BRAND} />
      <BrandField.Screen {...field} autoFocus={false} disabled={noBrand} required={!noBrand} />
    </Container>
  )
}

/** One of Mercari's brands, or the seller's word that there is none. That hides a chosen brand, and keeps it. */
export const MercariBrandField: IsolatedField<BrandFieldProps> = { View: BrandRow, Screen: BrandScreen }
