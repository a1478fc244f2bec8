import { cloneDeep, mapValues, pickBy } from 'es-toolkit'
import unset from 'es-toolkit/compat/unset'
import type { StoredItem } from '#/model/item/Item'
import { itemListings } from '#/model/selectors/listingSources'
import { toFieldChanges } from '../document/fieldChanges'
import { applyItemDefaults } from '../load/defaults/fetchAndApplyUserDefaults'
import { leaves } from '../load/defaults/mapUserDefaults'
import { UNTOUCHED_LISTINGS } from '../operations/chosenInitialValues'
import type { ItemFormData } from '../store/itemSelectors'

/** A template made from a sold-out item has the quantity "0", with which no new item begins. */
const isSoldOut = (value: unknown, field: string) => field === 'quantity' && value === '0'

function fill<Values extends object>(
  blank: Values,
  given: Record<string, unknown> = {},
  chosen: Record<string, unknown> = {},
): Values {
  const isGiven = (value: unknown, field: string) =>
    Boolean(value || chosen[field]) && !isSoldOut(value, field)
  return { ...blank, ...pickBy(given, isGiven) }
}

/** What the seller has not entered in such a form: a new item without what she had chosen in the template's. */
export function withoutChoices(blank: ItemFormData, template: StoredItem): ItemFormData {
  const rest = cloneDeep(blank)
  const ebay = rest.listings.ebay.marketplaceSpecifics
  // eBay's form gives an answer where there is none. That was no entry in the template's item either.
  ebay.acceptReturns ||= template.listings?.ebay?.marketplaceSpecifics?.acceptReturns ?? ''
  for (const [marketplaceID, listing] of Object.entries(itemListings(template))) {
    for (const [path] of toFieldChanges(listing?.initialByChoice ?? {})) {
      unset(rest.listings, [marketplaceID, ...path])
    }
  }
  return rest
}

/**
 * The values of a new item's form with a template's over them. What the template leaves empty stays, and where
 * it holds what any new item does, so does her default, unless she had chosen that.
 */
export function fillFromTemplate(blank: ItemFormData, template: StoredItem): ItemFormData {
  const listings = mapValues(blank.listings, (listing, marketplaceID) => {
    const given = template.listings?.[marketplaceID]
    const part = (name: 'overrides' | 'categorySpecifics' | 'marketplaceSpecifics') =>
      fill(listing[name], given?.[name], given?.initialByChoice?.[name])
    return {
      ...listing,
      overrides: part('overrides'),
      categorySpecifics: part('categorySpecifics'),
      marketplaceSpecifics: part('marketplaceSpecifics'),
    }
  })
  const filled = cloneDeep({
    ...blank,
    labels: template.labels ?? blank.labels,
    generalDetails: fill(blank.generalDetails, template.generalDetails),
    // Each listing is still its own marketplace's, which the compiler loses sight of in a loop.
    listings: listings as ItemFormData['listings'],
  })
  const defaults = mapValues(withoutChoices(blank, template).listings, (listing) => new Map(leaves(listing)))
  applyItemDefaults(filled, defaults, UNTOUCHED_LISTINGS)
  return filled
}
