import { isBlank } from '#/model/emptiness'
import type { StoredItem } from '#/model/item/Item'
import { categorySpecificKey, getScaleFieldName } from '#/model/taxonomy/categorySpecifics'
import { listingOf } from '../draft'

/** A shoe size was once a country in one field and a size in another; now the country is the size's scale. */
export function patchCategorySpecifics(item: StoredItem) {
  const { overrides, categorySpecifics } = listingOf(item, 'tradesy')
  const categoryID = overrides.categoryV2?.id
  if (isBlank(categoryID)) return

  const key = (field: string) => categorySpecificKey(categoryID, field)
  const country = categorySpecifics[key('size-by-country')]
  const size = categorySpecifics[key('size-shoes-eu')] || categorySpecifics[key('size-shoes-us')]
  if (isBlank(country) || isBlank(size)) return

  categorySpecifics[key('size-by-country')] = size
  categorySpecifics[getScaleFieldName(key('size-by-country'))] = country
  for (const field of ['size-shoes-eu', 'size-shoes-us', 'size-shoes']) delete categorySpecifics[key(field)]
}
