// Tools of the steps, which all work on one private copy of the item.
import { isPlainObject } from 'es-toolkit/predicate'
import type { StoredItem } from '#/model/item/Item'
import type { Listing, StoredListing } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import { isRecord } from '#/model/storedValues'

/**
 * A deep copy of a document's records and lists; timestamps, which never change, are shared.
 * A document has no cycles, which makes this several times faster than a general deep copy.
 */
export function copyData<Value>(value: Value): Value {
  if (typeof value !== 'object') return value
  if (Array.isArray(value)) return value.map(copyData) as Value
  if (!isPlainObject(value)) return value

  const copy = { ...value }
  for (const key in copy) {
    if (typeof copy[key] === 'object') copy[key] = copyData(copy[key])
  }
  return copy
}

/** The record under a key, made first where anything else stands there. */
export function recordAt<Owner extends object, Key extends keyof Owner>(owner: Owner, key: Key) {
  if (!isRecord(owner[key])) owner[key] = {} as Owner[Key]
  return owner[key] as NonNullable<Owner[Key]>
}

type DraftListing<M extends Marketplace = Marketplace> = StoredListing<M> &
  Pick<Listing<M>, 'overrides' | 'marketplaceSpecifics' | 'categorySpecifics'>

/** A marketplace's listing with its three records, all made where they are missing. */
export function listingOf<M extends Marketplace>(item: StoredItem, marketplace: M): DraftListing<M> {
  const listing: StoredListing = recordAt(recordAt(item, 'listings'), marketplace)
  recordAt(listing, 'overrides')
  recordAt(listing, 'marketplaceSpecifics')
  recordAt(listing, 'categorySpecifics')
  return listing as DraftListing<M>
}

/** Every listing, also those under keys outside the catalogue. An entry that is no record becomes one. */
export function everyListing(item: StoredItem): StoredListing[] {
  const listings = recordAt(item, 'listings')
  return Object.keys(listings).map((key) => recordAt(listings, key))
}
