import { cloneDeep, uniqBy } from 'es-toolkit'
import { useCallback } from 'react'
import { useFormContext } from 'react-hook-form'
import { getLocations, type Place } from '#/core/places/getLocations'
import type { AsyncOptionCallback, DropdownOption } from '#/forms/fields/dropdown/DropdownOption'
import { customOption } from '#/forms/fields/dropdown/storedChoice'
import { useWriteField } from '#/forms/values/writeField'

export interface PlaceConfig {
  /** The path of the place's name, which lies directly in the record of the place: `….location.id`. */
  name: string
  /** That whole record, as the marketplace keeps it. Keep the function's identity. */
  toRecord: (place: Place) => object
}

/** What makes a dropdown search places. Each option carries the record that choosing it stores. */
export function usePlaceOptions({ name, toRecord }: PlaceConfig) {
  const { getValues } = useFormContext()
  const write = useWriteField()
  const recordPath = name.slice(0, name.lastIndexOf('.'))

  const asyncOptionCallback = useCallback<AsyncOptionCallback>(
    async (search, storedNames) => {
      // A dropdown drops what is not on offer, and the search need not know the stored place.
      const extras: object = cloneDeep(getValues(recordPath))
      const stored = storedNames.map((each) => ({ ...customOption(each), extras }))
      const query = search.trim() || storedNames[0]
      const places = query ? await getLocations({ query }) : []
      const found = places.map((place) => ({ ...customOption(place.id), extras: toRecord(place) }))
      return uniqBy([...found, ...stored], ({ value }) => value)
    },
    [getValues, recordPath, toRecord],
  )

  function onGetOptionSelected([option]: DropdownOption[]) {
    if (option?.extras) write(recordPath, option.extras)
  }

  return { asyncOptionCallback, onGetOptionSelected }
}
