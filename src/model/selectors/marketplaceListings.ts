// Each marketplace's listing of an item, and the values that the marketplace receives.

import { normalizeTags } from '#/core/forms/tags'
import type { StoredItem } from '../item/Item'
import type { StoredListing } from '../item/Listing'
import { roundPrice } from '../roundPrice'
import {
  getItemListingSelector,
  itemGeneralDetails,
  listingMarketplaceSpecifics,
  listingOverridesWithDefaults,
} from './listingSources'
import { itemSelector, type Selector, selector } from './selector'

/**
 * Handed over as a selector, not as a listing, so that the item is read only when the combined
 * selector runs.
 */
type ListingSelector = Selector<StoredItem, StoredListing>

/**
 * Lays a listing's overrides on the general details. An undefined title lets the general one
 * through, but an empty sku stays empty, and a category replaces the general one whole, with
 * nothing merged from it.
 */
const overGeneralDetails = (listingOf: ListingSelector) =>
  itemSelector((item) => listingOverridesWithDefaults(listingOf(item), itemGeneralDetails(item)))

/** Only a general price that shows through is rounded; the listing's own arrives as stored. */
const overWholeGeneralPrice = (listingOf: ListingSelector) =>
  itemSelector((item) => {
    const general = itemGeneralDetails(item)
    // Rounding comes before the merge, so a general '9.99' arrives as '10' while a listing's own
    // '12.50' is untouched. The spread makes a copy because the general details are shared with
    // other selectors.
    return listingOverridesWithDefaults(listingOf(item), { ...general, price: roundPrice(general.price) })
  })

/**
 * These selectors must be defined before the override selectors below, which receive them as
 * arguments while the module loads.
 */
export const listingEbay = getItemListingSelector('ebay')
export const listingEtsy = getItemListingSelector('etsy')
export const listingPoshmark = getItemListingSelector('poshmark')
export const listingMercari = getItemListingSelector('mercari')
export const listingGrailed = getItemListingSelector('grailed')
export const listingDepop = getItemListingSelector('depop')
export const listingTradesy = getItemListingSelector('tradesy')
export const listingKidizen = getItemListingSelector('kidizen')
export const listingFacebook = getItemListingSelector('facebook')
export const listingShopify = getItemListingSelector('shopify')
export const listingVestiaire = getItemListingSelector('vestiaire')
export const listingVinted = getItemListingSelector('vinted')
export const listingWhatnot = getItemListingSelector('whatnot')
export const listingSellwild = getItemListingSelector('sellwild')

export const listingEbayOverride = overGeneralDetails(listingEbay)
export const listingEtsyOverride = overGeneralDetails(listingEtsy)
/**
 * Poshmark, Grailed and Facebook take the general price rounded; the others built on the general
 * details take it as stored.
 */
export const listingPoshmarkOverride = overWholeGeneralPrice(listingPoshmark)
export const listingMercariOverride = overGeneralDetails(listingMercari)
export const listingGrailedOverride = overWholeGeneralPrice(listingGrailed)
export const listingTradesyOverride = overGeneralDetails(listingTradesy)
export const listingKidizenOverride = overGeneralDetails(listingKidizen)
export const listingFacebookOverride = overWholeGeneralPrice(listingFacebook)
export const listingShopifyOverride = overGeneralDetails(listingShopify)
export const listingVestiaireOverride = overGeneralDetails(listingVestiaire)
export const listingVintedOverride = overGeneralDetails(listingVinted)
export const listingWhatnotOverride = overGeneralDetails(listingWhatnot)
export const listingSellwildOverride = overGeneralDetails(listingSellwild)

/** Depop receives its overrides alone, with no general details beneath them. */
export const listingDepopOverride = itemSelector((item) => listingDepop(item).overrides)

/**
 * Takes a listing, not an item, hence `selector` in place of `itemSelector`. The tags come from
 * the Etsy specifics and pass through `normalizeTags` before use.
 */
export const etsySpecificsTags = selector<StoredListing<'etsy'>, string[]>((listing) =>
  normalizeTags(listingMarketplaceSpecifics<'etsy'>(listing).tags),
)
