import { isEqual, mapValues, toMerged } from 'es-toolkit'
import { isBlank } from '#/model/emptiness'
import { getInitListings } from '#/model/initial/initialListings'
import { isFieldGroup } from '#/model/item/isFieldGroup'
import type { Listing } from '#/model/item/Listing'
import { recordOrEmpty } from '#/model/storedValues'
import type { ItemMutations } from '../document/fieldChanges'

type Values = Record<string, unknown>

/** What the forms of a new item show without her defaults. The two values here are not in its document. */
export const UNTOUCHED_LISTINGS = toMerged(getInitListings(), {
  ebay: { marketplaceSpecifics: { acceptReturns: 'ReturnsNotAccepted' } },
  depop: { marketplaceSpecifics: { shippingMethod: 'own' } },
})

/** In the same nested shape, true for each field that is emptied or takes its initial value. */
function initialValuesIn(edits: Values, initial: Values): Values {
  const marks = Object.entries(edits).flatMap(([key, value]): [string, unknown][] => {
    if (!isFieldGroup(key, value)) return isBlank(value) || isEqual(value, initial[key]) ? [[key, true]] : []
    const inner = initialValuesIn(value, recordOrEmpty(initial[key] as Values))
    return Object.keys(inner).length > 0 ? [[key, inner]] : []
  })
  return Object.fromEntries(marks)
}

/** Notes with each listing what the seller has emptied or reset, which would else pass for unchosen. */
export function chosenInitialValues({ listings }: ItemMutations): ItemMutations {
  const marks = initialValuesIn(recordOrEmpty(listings), UNTOUCHED_LISTINGS)
  return {
    listings: mapValues(marks as Record<string, Listing['initialByChoice']>, (initialByChoice) => ({
      initialByChoice,
    })),
  }
}
