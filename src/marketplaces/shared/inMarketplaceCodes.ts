import type { ListingOverrides } from '#/model/item/Listing'
import type { ConditionCells } from '#/model/taxonomy/conditions/conditionMap'
import { colorsMapper, conditionMapperAsString, isTaxonomyId } from '#/model/taxonomy/mappers'

/** A listing's condition and colours. Where a general value shows through, it is still in our own taxonomy. */
export function inMarketplaceCodes(
  marketplace: Exclude<keyof ConditionCells, 'whatnot'>,
  values: ListingOverrides,
) {
  const translate = (value: string | undefined, map: (id: string) => string) =>
    isTaxonomyId(value) ? map(value) : (value ?? '')
  return {
    condition: translate(values.condition, conditionMapperAsString(marketplace)),
    primaryColor: translate(values.primaryColor, colorsMapper(marketplace)),
    secondaryColor: translate(values.secondaryColor, colorsMapper(marketplace)),
  }
}
