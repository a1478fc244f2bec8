import { isSet } from '../emptiness'
import type { StoredItem } from '../item/Item'
import type {
  CategorySpecificValues,
  ListingOverrides,
  ListingsByPlace,
  StoredListing,
  StoredListings,
} from '../item/Listing'
import type { MarketplaceSpecifics } from '../item/MarketplaceSpecifics'
import { VINTED_PATCHED_ITEM_VERSION } from '../itemVersions'
import type { Marketplace } from '../marketplaces/marketplaces'
import { recordOrEmpty } from '../storedValues'
import { itemSelector } from './selector'

export const itemSource = (item?: StoredItem | null): StoredItem => recordOrEmpty(item)

export const itemGeneralDetails = (item?: StoredItem | null) => recordOrEmpty(item?.generalDetails)

export const itemListings = (item?: StoredItem | null): StoredListings => recordOrEmpty(item?.listings)

export const externalListings = (item?: StoredItem | null): ListingsByPlace =>
  recordOrEmpty(item?.externalListings)

/** Listings and external listings by key. The external one wins, except Vinted's once it has moved. */
export const itemAllListings = itemSelector((item): ListingsByPlace => {
  const own = itemListings(item)
  const all: ListingsByPlace = { ...own, ...externalListings(item) }
  const isVintedExternal = item.version !== undefined && item.version < VINTED_PATCHED_ITEM_VERSION
  const vinted = isVintedExternal ? (all.vinted ?? own.vinted) : own.vinted
  if (vinted) all.vinted = vinted
  return all
})

export const listingSource = <Listing extends StoredListing>(listing: Listing) => listing

export const listingOverrides = (listing?: StoredListing | null): ListingOverrides =>
  recordOrEmpty(listing?.overrides)

export const listingMarketplaceSpecifics = <M extends Marketplace>(listing?: StoredListing<M> | null) =>
  recordOrEmpty<MarketplaceSpecifics[M]>(listing?.marketplaceSpecifics)

/** One level deep, so that a marketplace's own category arrives whole, with nothing of the general one. */
export function mergeListingOverrides<Values extends object>(overrides: Values, defaults: Values): Values {
  const merged = { ...defaults }
  for (const key in overrides) {
    if (isSet(overrides[key])) merged[key] = overrides[key]
  }
  return merged
}

export const listingOverridesWithDefaults = (
  listing: StoredListing | null | undefined,
  defaults: ListingOverrides,
) => mergeListingOverrides(listingOverrides(listing), defaults)

export const globalDefaultListingProps = { categorySpecifics: Object.freeze({}) }

type SelectedListing<M extends Marketplace> = StoredListing<M> & {
  categorySpecifics: CategorySpecificValues
}

/** Makes the selector of one marketplace's listing, completed from the defaults. */
export function getItemListingSelector<M extends Marketplace>(
  marketplace: M,
  defaults: StoredListing<M> = {},
) {
  return itemSelector((item): SelectedListing<M> => {
    const listings: { [Id in Marketplace]?: StoredListing<Id> } = itemListings(item)
    const stored: StoredListing<M> | undefined = listings[marketplace]
    const listing = mergeListingOverrides<StoredListing<M>>(recordOrEmpty(stored), defaults)
    return {
      ...listing,
      categorySpecifics: listing.categorySpecifics ?? globalDefaultListingProps.categorySpecifics,
    }
  })
}
