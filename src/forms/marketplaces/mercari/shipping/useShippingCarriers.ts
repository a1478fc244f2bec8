/*
 * Turns the form's weight, dimensions and category into a package, asks Mercari for its labels and
 * works out the choices to show. The request goes out with a query that lags behind typing,
 * whereas the choices are looked up with the present one. While there is no answer for the present
 * query, labelChoices goes by the table.
 */
import { useMemo } from 'react'
import { toNumber as readLeniently } from '#/core/forms/typingFilters'
import { useDebounce } from '#/core/hooks/useDebounce'
import { toNumber } from '#/core/numbers/toNumber'
import { asText } from '#/core/text/asText'
import { useCategoryValue } from '#/forms/fields/category/useCategoryValue'
import { partOf } from '#/forms/fields/parcel/measures'
import { useFieldValue } from '#/forms/values/useFieldValue'
import { getAvailableShippingClasses } from '#/marketplaces/adapters/mercari/shippingRequests'
import { type ShippingClassesQuery, volumeOf } from '#/marketplaces/adapters/mercari/wire/shipping'
import { getPackageWeight } from '#/model/item/getPackageWeight'
import { useAskWhenNeeded, useInquiry } from '../itemMeta/useInquiry'
import { mercariFormNames } from '../mercariFormNames'
import { labelChoices } from './labelChoices'

const SETTLE_MS = 1000
const { carrierId, overrides } = mercariFormNames

function usePackage() {
  const weight = useFieldValue(overrides.weight)
  const dimensions = useFieldValue(overrides.dimensions)
  const category = useCategoryValue(overrides.category)

  // Without the memo the parcel would be a new object on each render, and the memo around
  // labelChoices below would never hold.
  return useMemo(() => {
    // Two functions called toNumber are imported: the lenient one reads the typed sides, the other
    // the category id.
    const side = (name: string) => readLeniently(partOf(dimensions, name))
    const query: ShippingClassesQuery = {
      categoryId: toNumber(category?.id) ?? null,
      dimension: { height: side('height'), width: side('width'), length: side('length') },
      packageWeight:
        getPackageWeight({ pounds: partOf(weight, 'pounds'), ounces: partOf(weight, 'ounces') }) || 0,
    }
    // The parcel takes its weight from the query, where a result such as NaN has become 0.
    // hasWeight is then false.
    return { query, parcel: { weight: query.packageWeight, volume: volumeOf(query.dimension), category } }
  }, [weight, dimensions, category])
}

/** Asks Mercari for the package's labels, once the package has stopped changing. */
export function useLoadShippingCarriers() {
  // The same settled query names the inquiry and feeds the request, so the answer belongs to the
  // package it was asked for.
  const query = useDebounce(usePackage().query, SETTLE_MS)
  useAskWhenNeeded('shippingCarriers', query, (caller) => getAvailableShippingClasses(caller, query))
}

/** The labels for the package as it is now. Mercari's list for an earlier weight does not count. */
export function useShippingCarriers() {
  const { query, parcel } = usePackage()
  const { answer: live } = useInquiry('shippingCarriers', query)
  const stored = asText(useFieldValue(carrierId))
  // An empty value is a correction too: '1864' stored for 32 oz gives '', which clears the label,
  // while undefined leaves it alone.
  const choices = useMemo(() => labelChoices(stored, parcel, live), [stored, parcel, live])

  return {
    options: choices.options,
    /** What must take the place of the stored label, if anything. */
    correction: choices.value === stored ? undefined : choices.value,
    hasWeight: parcel.weight > 0,
  }
}
