import { cloneDeep, mapValues, pickBy } from 'es-toolkit'
import type { StoredItem } from '#/model/item/Item'
import type { ItemFormData } from '../store/itemSelectors'

/** A template made from a sold-out item has the quantity "0", with which no new item begins. */
const isFilledIn = (value: unknown, field: string) =>
  Boolean(value) && !(field === 'quantity' && value === '0')

function fill<Values extends object>(blank: Values, given: Record<string, unknown> = {}): Values {
  return { ...blank, ...pickBy(given, isFilledIn) }
}

/** The values of a new item's form with a template's over them. What the template leaves empty stays. */
export function fillFromTemplate(blank: ItemFormData, template: StoredItem): ItemFormData {
  const listings = mapValues(blank.listings, (listing, marketplaceID) => {
    const given = template.listings?.[marketplaceID]
    return {
      ...listing,
      overrides: fill(listing.overrides, given?.overrides),
      categorySpecifics: fill(listing.categorySpecifics, given?.categorySpecifics),
      marketplaceSpecifics: fill(listing.marketplaceSpecifics, given?.marketplaceSpecifics),
    }
  })
  return cloneDeep({
    ...blank,
    labels: template.labels ?? blank.labels,
    generalDetails: fill(blank.generalDetails, template.generalDetails),
    // Each listing is still its own marketplace's, which the compiler loses sight of in a loop.
    listings: listings as ItemFormData['listings'],
  })
}
