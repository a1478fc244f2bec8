/*
 * Repairs an item's Depop listing in place, for shapes and values that older data may still hold.
 * fixDepopListing settles currency and carrier, while depopPatches gathers independent repairs of
 * brand, category, options, quantity and occasion. Those that need a look-up are asynchronous and
 * leave the old value standing when nothing is found. styleOptionMigration looks styles up as
 * plain strings, so it belongs after optionToString, which produces them.
 */
import get from 'es-toolkit/compat/get'
import unset from 'es-toolkit/compat/unset'
import { isNumber } from '#/core/numbers/toNumber'
import { isBlank, isSet } from '#/model/emptiness'
import type { LabelledValue } from '#/model/item/GeneralDetails'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { lookUp } from '#/model/lookUp'
import { parseQuantity } from '#/model/selectors/quantities'
import { isDefinedShippingMethod } from '#/model/shipping/depopShippingMethods'
import { listOrEmpty } from '#/model/storedValues'
import { categorySpecificKey } from '#/model/taxonomy/categorySpecifics'
import { styleOptionsMap } from '#/model/taxonomy/depopStyles'
import { listingOf, recordAt } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'

const DEFAULT_CARRIER_PATH = 'depop.listings.depop.marketplaceSpecifics.shippingMethod'
const RETIRED_OCCASIONS = ['party', 'prom']

async function accountCurrency({ user }: ItemServiceContext): Promise<string> {
  return (await user.getDepopCountryInfo()).currencyCode ?? 'USD'
}

async function defaultCarrier({ user }: ItemServiceContext): Promise<string> {
  // The defaults may be undefined or hold something else at this path, so anything but a string
  // gives way to 'own'.
  const carrier: unknown = get(await user.marketplaceDefaults(), DEFAULT_CARRIER_PATH)
  return typeof carrier === 'string' ? carrier : 'own'
}

/** Gives the price a currency, and makes the two places that name the carrier agree. */
export async function fixDepopListing(item: StoredItem, context: ItemServiceContext) {
  const specifics = listingOf(item, 'depop').marketplaceSpecifics
  if (!isSet(specifics.priceCurrency)) specifics.priceCurrency = await accountCurrency(context)
  // The list must exist before its first entry is read or written below.
  specifics.shippingMethods ??= []

  const { shippingMethod, shippingMethods } = specifics
  if (isBlank(shippingMethod)) {
    // The first entry of the list wins over the seller's default, which is fetched only if that
    // entry names no provider.
    specifics.shippingMethod = shippingMethods[0]?.shippingProviderId ?? (await defaultCarrier(context))
  } else if (isDefinedShippingMethod(shippingMethod)) {
    // Here the single field is the source, and a provider already in the first entry is kept. A
    // method that is filled but not a defined one changes nothing.
    recordAt(shippingMethods, 0).shippingProviderId ||= shippingMethod
  }
}

/** Depop once numbered its brands. */
async function brandsLegacy(item: StoredItem, { searchBrand }: ItemServiceContext) {
  const { overrides } = listingOf(item, 'depop')
  if (isBlank(overrides.brand) || !isNumber(overrides.brand)) return

  // The number is searched as a value, not as a name. With no match the numbered brand stays, so
  // the next run tries again.
  const [brand] = await searchBrand({ marketplaceID: 'depop', search: overrides.brand, matchValue: true })
  if (brand) overrides.brand = brand.value
}

export const hasNumberedCategory = (listing?: StoredListing) => isNumber(listing?.overrides?.categoryV2?.id)

/** Depop once numbered its categories; the names on the old one's path lead to its successor. */
async function categoryLegacy(item: StoredItem, { getNewCategory }: ItemServiceContext) {
  const listing = listingOf(item, 'depop')
  const old = listing.overrides.categoryV2
  if (!old?.id || !hasNumberedCategory(listing)) return

  // A path of 'Menswear' and 'Shoes' becomes the search text 'Men Shoes'.
  const text = listOrEmpty(old.displayPath)
    .join(' ')
    .replace('Womenswear', 'Women')
    .replace('Menswear', 'Men')
  const category = await getNewCategory({ marketplaceID: 'depop', text })
  if (!category) return

  listing.overrides.categoryV2 = category
  // The category's values are keyed by its id, so they must move with it. If 12 gives way to
  // 'shoes', a key '12_size' becomes 'shoes_size'; keys that don't contain the old id are dropped.
  listing.categorySpecifics = Object.fromEntries(
    Object.entries(listing.categorySpecifics)
      .filter(([key]) => key.includes(old.id))
      .map(([key, value]) => [key.replace(old.id, category.id), value]),
  )
}

function optionToString(item: StoredItem) {
  const specifics = listingOf(item, 'depop').marketplaceSpecifics
  for (const field of ['source', 'age', 'style'] as const) {
    const options: (string | LabelledValue | null)[] | undefined = specifics[field]
    if (!Array.isArray(options)) continue
    // Labelled options shrink to their value, and those without one vanish, since flatMap adds
    // nothing for an empty list: 'a', { value: 'b' } and null become 'a' and 'b'.
    specifics[field] = options.flatMap((option) =>
      typeof option === 'string' ? option : (option?.value ?? []),
    )
  }
}

function styleOptionMigration(item: StoredItem) {
  const specifics = listingOf(item, 'depop').marketplaceSpecifics
  if (!Array.isArray(specifics.style)) return
  // Styles that the map doesn't know are removed; the order of the others is kept.
  specifics.style = specifics.style.filter((style) => lookUp(styleOptionsMap, style))
}

/** The quantity was once a field of the category. */
function quantityLegacy(item: StoredItem) {
  const { overrides, categorySpecifics } = listingOf(item, 'depop')
  const key = categorySpecificKey(overrides.categoryV2?.id ?? '', 'quantity')
  const quantity = get(categorySpecifics, key)
  // The old field goes even when its value isn't used, so that the quantity lives in one place. A
  // quantity already in the overrides wins over it.
  unset(categorySpecifics, key)
  if (isBlank(overrides.quantity) && !isBlank(quantity)) overrides.quantity = parseQuantity(quantity)
}

function occasionPatch(item: StoredItem) {
  const { categorySpecifics } = listingOf(item, 'depop')
  // The key contains the category's id, so it is found by the field name within it. Only the first
  // such key is handled.
  const key = Object.keys(categorySpecifics).find((name) => name.includes('occasion'))
  if (!key) return

  // An empty value becomes an empty list, while a filled value that isn't a list stays as it is.
  const occasions = categorySpecifics[key] || []
  if (Array.isArray(occasions)) {
    categorySpecifics[key] = occasions.filter((occasion) => !RETIRED_OCCASIONS.includes(occasion))
  }
}

export const depopPatches = {
  brandsLegacy,
  categoryLegacy,
  optionToString,
  styleOptionMigration,
  quantityLegacy,
  occasionPatch,
}
