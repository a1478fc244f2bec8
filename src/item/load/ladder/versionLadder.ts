/*
 * Brings an item stored under an older version up to the current one, changing it in place.
 * patchOldItemVersion does nothing for a current item; for an older one it rebuilds `listings` to
 * match the catalogue, then applies the rungs above the item's version in the order of RUNGS. Each
 * rung works on one marketplace's overrides, with the initial listing and the general details at
 * hand. The version is stamped after the last rung, because it decides which rungs are due.
 */
import { getInitListings } from '#/model/initial/initialListings'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListings } from '#/model/item/Listing'
import { CURRENT_ITEM_VERSION } from '#/model/itemVersions'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { externalListings, itemGeneralDetails, itemListings } from '#/model/selectors/listingSources'
import { isRecord } from '#/model/storedValues'
import { copyData, listingOf } from '../draft'
import { ensureListingsProps } from '../steps/listingShape'
import { setFields, setMappedFields } from './fillOverrides'
import { foldExternalListings } from './foldExternalListings'
import { RUNGS } from './rungs'

const INITIAL_LISTINGS = getInitListings()

const LISTING_ORDER = [...MARKETPLACES.filter((id) => id !== 'sellwild').sort(), 'sellwild'] as const

/**
 * A missing or unreadable version counts as 0, which makes the item an old one.
 */
const versionOf = (item: StoredItem) => Number(item.version) || 0

const rungsAbove = (item: StoredItem) => RUNGS.filter(({ version }) => version > versionOf(item))

export const isOldItemVersion = (item: StoredItem) => versionOf(item) < CURRENT_ITEM_VERSION

/**
 * The keys of a stored item's `externalListings` that loading moves into `listings`, and so the ones to
 * delete when the upgrade is written. Entries made after their marketplace's rung are not among them.
 */
export function foldedExternalListings(stored: StoredItem): string[] {
  const keys = rungsAbove(stored).flatMap(({ externalKeys = [] }) => externalKeys)
  return keys.filter((key) => key in externalListings(stored))
}

/** Exactly the catalogue's listings: the item's own, or the initial one. */
function catalogueListings(item: StoredItem): StoredListings {
  const own = itemListings(item)
  // Keys outside the catalogue are dropped here. The initial listing is copied because the rungs
  // write into the result, and INITIAL_LISTINGS is shared by all items.
  return Object.fromEntries(
    LISTING_ORDER.map((id) => [id, isRecord(own[id]) ? own[id] : copyData(INITIAL_LISTINGS[id])]),
  )
}

function normalizeListingObjects(item: StoredItem) {
  const general = itemGeneralDetails(item)
  item.listings = catalogueListings(item)

  for (const { marketplace, externalKeys, copied, mapped = [], finish } of rungsAbove(item)) {
    if (externalKeys) foldExternalListings(item, marketplace, externalKeys)
    const { overrides } = listingOf(item, marketplace)
    setFields(copied, overrides, INITIAL_LISTINGS[marketplace].overrides, general)
    setMappedFields(mapped, marketplace, overrides, general)
    finish?.(item)
  }

  item.version = CURRENT_ITEM_VERSION
  ensureListingsProps(item)
}

export function patchOldItemVersion(item: StoredItem) {
  if (isOldItemVersion(item)) normalizeListingObjects(item)
}
