/*
 * Fills an item with the user's saved defaults, changing it in place. Marketplace defaults come
 * first and replace only a value that is absent or still equals the initial one. The general
 * shipping location follows and fills just the places still blank, so a marketplace's own default
 * location wins over it. Without saved defaults the item stays as it was.
 */
import get from 'es-toolkit/compat/get'
import set from 'es-toolkit/compat/set'
import { isEqual } from 'es-toolkit/predicate'
import { isBlank } from '#/model/emptiness'
import { getInitListings } from '#/model/initial/initialListings'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing, StoredListings } from '#/model/item/Listing'
import { lookUp } from '#/model/lookUp'
import { itemListings } from '#/model/selectors/listingSources'
import { recordOrEmpty } from '#/model/storedValues'
import { type FieldChange, toFieldChanges } from '../../document/fieldChanges'
import { copyData } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'
import { type ListingDefaults, mapUserDefaults } from './mapUserDefaults'

const INITIAL_LISTINGS = getInitListings()

const LOCATION_PATHS = [
  'listings.mercari.marketplaceSpecifics.shipping.location',
  'listings.ebay.marketplaceSpecifics.shipping.location',
  'listings.depop.marketplaceSpecifics.location.zipCode',
  'generalDetails.zipCode',
]

function isUnchosen(listing: StoredListing, initial: StoredListing | undefined, path: string): boolean {
  const value: unknown = get(listing, path)
  // A seller who kept the initial value on purpose looks the same here as one who never touched
  // it; the paths in initialByChoice settle that case in applyItemDefaults.
  if (value !== undefined) return isEqual(value, get(initial, path))

  // A chosen Shopify location is a text at the place where the default would put a record.
  const parent: unknown = get(listing, path.split('.').slice(0, -1))
  return isBlank(parent) || typeof parent === 'object'
}

/** Changes the item in place. */
export function applyItemDefaults(
  item: StoredItem,
  defaultsByMarketplace: Record<string, ListingDefaults>,
  initialListings: StoredListings = INITIAL_LISTINGS,
) {
  for (const [marketplace, defaults] of Object.entries(defaultsByMarketplace)) {
    const listing = lookUp(itemListings(item), marketplace)
    if (!listing) continue

    const initial = lookUp<StoredListing>(initialListings, marketplace)
    // Only the paths are taken from initialByChoice. The values are read from the listing now,
    // before the loop below can overwrite them.
    const chosen = toFieldChanges(recordOrEmpty(listing.initialByChoice)).map(
      ([path]): FieldChange => [path, get(listing, path)],
    )
    for (const [path, value] of defaults) {
      // Copied because the value still belongs to the user's defaults, which later steps working
      // on the item must not change.
      if (isUnchosen(listing, initial, path)) set(listing, path, copyData(value))
    }
    // A default can be a record of which the seller has set one field.
    for (const [path, value] of chosen) set(listing, path, value)
  }
}

/** Fills what the seller has not chosen for this item with their usual values. */
export async function fetchAndApplyUserDefaults(item: StoredItem, { user }: ItemServiceContext) {
  const defaults = await user.marketplaceDefaults()
  if (!defaults) return

  applyItemDefaults(item, mapUserDefaults(defaults))

  const location: unknown = get(defaults, 'general.shippingLocation')
  if (isBlank(location)) return
  for (const path of LOCATION_PATHS) {
    // Missing records are made on the way, so an item without a Depop listing gets one that holds
    // just the zip code.
    if (isBlank(get(item, path))) set(item, path, location)
  }
}
