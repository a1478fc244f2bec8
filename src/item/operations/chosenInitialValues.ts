import { isEqual, mapValues } from 'es-toolkit'
import { getInitListings } from '#/model/initial/initialListings'
import { isFieldGroup } from '#/model/item/isFieldGroup'
import { recordOrEmpty } from '#/model/storedValues'
import type { ItemMutations } from '../document/fieldChanges'

type Values = Record<string, unknown>

const INITIAL_LISTINGS = getInitListings()

/** In the same nested shape, true for each field that takes its initial value. */
function initialValuesIn(edits: Values, initial: Values): Values {
  const marks = Object.entries(edits).flatMap(([key, value]): [string, unknown][] => {
    if (!isFieldGroup(key, value)) return isEqual(value, initial[key]) ? [[key, true]] : []
    const inner = initialValuesIn(value, recordOrEmpty(initial[key] as Values))
    return Object.keys(inner).length > 0 ? [[key, inner]] : []
  })
  return Object.fromEntries(marks)
}

/** Notes with each listing what the seller has set to its initial value, which would else pass for unchosen. */
export function chosenInitialValues({ listings }: ItemMutations): ItemMutations {
  const marks = initialValuesIn(recordOrEmpty(listings), INITIAL_LISTINGS) as Record<string, Values>
  return { listings: mapValues(marks, (initialByChoice) => ({ initialByChoice })) }
}
