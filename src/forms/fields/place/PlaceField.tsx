/*
 * Binds the place search to the general dropdown. The row offers just the stored name as an
 * option, so it sends no request. The screen starts from the same option and adds the callbacks of
 * `usePlaceOptions`, which search for places and store the whole record of the chosen one.
 */
import { useMemo } from 'react'
import { asText } from '#/core/text/asText'
import { DropdownField } from '#/forms/fields/dropdown/DropdownField'
import { customOption } from '#/forms/fields/dropdown/storedChoice'
import type { FieldProps, IsolatedField } from '#/forms/frame/IsolatedField'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { type PlaceConfig, usePlaceOptions } from './usePlaceOptions'

interface Props extends FieldProps, PlaceConfig {}

/** The stored name is its own label, so it shows without the search. */
function useStoredPlace(name: string) {
  // Without a stored name there is no option; the memo keeps the array's identity until the name
  // changes.
  const stored = asText(useFieldValue(name))
  return useMemo(() => (stored ? [customOption(stored)] : []), [stored])
}

function PlaceRow(field: Props) {
  return <DropdownField.View {...field} options={useStoredPlace(field.name)} />
}

function PlaceScreen(field: Props) {
  return (
    <DropdownField.Screen
      placeholder="Search for a town or postal code"
      {...field}
      {...usePlaceOptions(field)}
      options={useStoredPlace(field.name)}
      isRankedBySource
    />
  )
}

/** A place out of the place search. */
export const PlaceField = { View: PlaceRow, Screen: PlaceScreen } satisfies IsolatedField<Props>
