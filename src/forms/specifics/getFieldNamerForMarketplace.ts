import { ebayCategorySpecificId } from '#/core/forms/ebayCategorySpecificId'
import { keyedPath } from '#/forms/values/keyedPath'
import { createMarketplacePath } from '#/model/fieldPaths'
import { type CategorySpecific, categorySpecificKeys } from '#/model/taxonomy/categorySpecifics'

/** Marketplaces that ask for the brand and the condition among a category's fields. */
const WITH_GENERAL_FIELDS = ['facebook', 'vinted', 'whatnot']

export const specificsPath = (marketplaceID: string) =>
  createMarketplacePath(marketplaceID).getFieldName('categorySpecifics')

/** Names the form path of a category's field: the place where validation and the adapters look for it. */
export function getFieldNamerForMarketplace(marketplaceID: string) {
  const { getOverrideName, getMarketplaceSpecificName } = createMarketplacePath(marketplaceID)
  const isEbay = marketplaceID === 'ebay'

  return (categoryID: string, { id }: Pick<CategorySpecific, 'id'>): string => {
    if (isEbay && id === 'condition') return getOverrideName(id)
    if (isEbay && id === 'ISBN') return getMarketplaceSpecificName(id)
    if (WITH_GENERAL_FIELDS.includes(marketplaceID) && /^(brand|condition)$/i.test(id)) {
      return getOverrideName(id.toLowerCase())
    }
    const storedId = isEbay ? ebayCategorySpecificId(id).encode() : id
    return categorySpecificKeys(categoryID, storedId).reduce(keyedPath, specificsPath(marketplaceID))
  }
}
