/*
 * Gives the listings of an item the shape that other steps rely on, and clears out what doesn't
 * belong in them. All functions change the item in place. Missing containers, ids, types and
 * statuses are filled in without replacing filled ones, and fixRecursiveListings rescues values
 * from listings nested within a listing.
 */
import { isPlainObject } from 'es-toolkit/predicate'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import type { ListingStatusKey } from '#/model/item/ListingStatus'
import { messagesIn } from '#/model/listing/listingState'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { isRecord, recordOrEmpty } from '#/model/storedValues'
import { everyListing, recordAt } from '../draft'

/**
 * Keys are counted whatever they hold, so { listed: false } is a status too.
 */
const hasStatus = (listing: StoredListing) => Object.keys(recordOrEmpty(listing.status)).length > 0

/** From here on every marketplace of the catalogue has a listing. */
export function fillListingsMarketplaceID(item: StoredItem) {
  const listings = recordAt(item, 'listings')
  for (const marketplace of MARKETPLACES) recordAt(listings, marketplace).marketplaceID ||= marketplace
}

/**
 * False and 0 count as filled, so they are neither overwritten nor lost when values are merged.
 */
const isUnfilled = (value: unknown) =>
  value == null || value === '' || (Array.isArray(value) && !value.length)

/**
 * Fills gaps only, going down where both sides hold an object. From { price: '5', title: 'B' }
 * into { price: '', title: 'A' } comes { price: '5', title: 'A' }.
 */
function fillFrom(source: Record<string, unknown>, target: Record<string, unknown>) {
  for (const [key, value] of Object.entries(source)) {
    const own = target[key]
    if (isPlainObject(own) && isPlainObject(value)) fillFrom(value, own)
    else if (isUnfilled(own) && !isUnfilled(value)) target[key] = value
  }
}

/** A fault once saved all of an item's listings inside one of them; its own copy there may hold lost values. */
export function fixRecursiveListings(item: StoredItem) {
  for (const [key, stored] of Object.entries(recordAt(item, 'listings'))) {
    const listing: (StoredListing & { listings?: Record<string, StoredListing> }) | undefined = stored
    if (!listing?.listings) continue

    // Only the copy under the listing's own key is read. The other nested listings are discarded
    // with the delete below.
    const nested = listing.listings[key]
    if (isRecord(nested)) {
      // A status is one value: an older "listed" must not join the listing's own "delisted".
      if (hasStatus(listing)) delete nested.status
      fillFrom(nested, listing)
    }
    delete listing.listings
  }
}

export function patchMissingListingFields(item: StoredItem) {
  for (const listing of everyListing(item)) {
    recordAt(listing, 'overrides')
    recordAt(listing, 'marketplaceSpecifics')
  }
}

export function ensureListingsProps(item: StoredItem) {
  for (const listing of everyListing(item)) {
    listing.type ||= 'listing'
    recordAt(listing, 'categorySpecifics')
    if (!hasStatus(listing)) listing.status = { notListed: true }
  }
}

export function dropBrokenAttemptMessages(item: StoredItem) {
  for (const listing of everyListing(item)) {
    // The assignment runs only for a filled value, so a listing without messages doesn't gain the
    // field.
    listing.listingAttemptMessages &&= messagesIn(listing.listingAttemptMessages)
    listing.delistingAttemptMessages &&= messagesIn(listing.delistingAttemptMessages)
  }
}

export function filterFalseItemStatus(item: StoredItem) {
  for (const { status = {} } of everyListing(item)) {
    for (const key of Object.keys(status) as ListingStatusKey[]) {
      // Only a literal false is removed; other values stay.
      if (status[key] === false) delete status[key]
    }
  }
}
