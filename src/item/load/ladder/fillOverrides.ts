import get from 'es-toolkit/compat/get'
import set from 'es-toolkit/compat/set'
import { isBlank } from '#/model/emptiness'
import type { GeneralDetails } from '#/model/item/GeneralDetails'
import type { ListingOverrides } from '#/model/item/Listing'
import { categoriesMapper, colorsMapper, conditionMapper, isTaxonomyId } from '#/model/taxonomy/mappers'
import { copyData } from '../draft'

export type GeneralField =
  | keyof GeneralDetails
  | `weight.${keyof GeneralDetails['weight']}`
  | `dimensions.${keyof GeneralDetails['dimensions']}`

/** Gives the overrides the general value wherever theirs is empty or still the initial one. */
export function setFields(
  fields: readonly GeneralField[],
  overrides: ListingOverrides,
  initial: ListingOverrides,
  general: Partial<GeneralDetails>,
) {
  for (const field of fields) {
    const own: unknown = get(overrides, field)
    if (isBlank(own) || own === get(initial, field))
      set(overrides, field, copyData(get(general, field) ?? ''))
  }
}

const MAPPERS = {
  condition: conditionMapper,
  primaryColor: colorsMapper,
  secondaryColor: colorsMapper,
  category: categoriesMapper,
}

export type MappedField = keyof typeof MAPPERS

/** Gives the overrides the marketplace's own code wherever they hold none, or one of the app's taxonomy. */
export function setMappedFields(
  fields: readonly MappedField[],
  marketplace: string,
  overrides: ListingOverrides,
  general: Partial<GeneralDetails>,
) {
  for (const field of fields) {
    const own = overrides[field]
    if (isBlank(own) || isTaxonomyId(own))
      overrides[field] = String(MAPPERS[field](marketplace)(general[field]))
  }
}
