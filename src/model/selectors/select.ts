/*
 * Gathers the selectors of the neighbouring modules into one table, with a branch for functions
 * that read a listing and one for those that read an item. Entries are mostly plain references, so
 * a call through the table and a direct call share the same remembered result. Some selectors
 * appear under two names, such as `itemImagePreview` and `itemImagePreviewURL`. Marketplace
 * selectors stand both flat and grouped under `listing` and `override`, but the groups are fuller:
 * Whatnot and Sellwild are found only there. `as const` makes the table read-only for the type
 * checker; nothing freezes it at run time.
 */
import type { StoredItem } from '../item/Item'
import type { ListingStatus } from '../item/ListingStatus'
import { LISTABLE_MARKETPLACES, type ListableMarketplace } from '../marketplaces/marketplaces'
import * as dates from './dates'
import * as fields from './fields'
import * as sources from './listingSources'
import * as meta from './listingsMeta'
import * as markets from './marketplaceListings'
import { itemBulletMessages } from './missingSaleDetails'
import { itemQuantityLeft } from './quantities'
import * as sales from './sales'
import { itemSelector, type Selector } from './selector'
import * as statuses from './statuses'

/**
 * One object shared by the marketplaces of the `listing` branch, so a property set through one of
 * them would show up under the others. Etsy spreads it into an object of its own to add `tags`;
 * another marketplace that needs an extra entry has to do the same. The `source` in it is the same
 * function as `listingSource` at the top of that branch, whichever marketplace it is reached
 * through.
 */
const ofListing = { source: sources.listingSource }

/**
 * Builds one remembered selector for each listable marketplace when the module loads, so an id
 * added to that list gets its entry here without further work, unlike the handwritten `listing`
 * and `override` groups. Each returns the status record as stored, such as `{ listed: true }`, not
 * a single word like 'sold' from the status maps. Only the item's own listings are read, not the
 * external ones, and a marketplace without a listing gives undefined. The cast is needed because
 * `Object.fromEntries` types its keys as plain strings.
 */
const listingStatus = Object.fromEntries(
  LISTABLE_MARKETPLACES.map((id) => [id, itemSelector((item) => sources.itemListings(item)[id]?.status)]),
) as Record<ListableMarketplace, Selector<StoredItem, ListingStatus | undefined>>

/** The selectors of a listing and of an item, as one table. */
export const select = {
  listing: {
    listingSource: sources.listingSource,
    listingMarketplaceSpecifics: sources.listingMarketplaceSpecifics,
    listingOverrides: sources.listingOverrides,
    /** Takes an item, not a listing. */
    listingStatusMap: statuses.itemListingsStatusMap,
    ebay: ofListing,
    etsy: { ...ofListing, tags: markets.etsySpecificsTags },
    poshmark: ofListing,
    mercari: ofListing,
    grailed: ofListing,
    depop: ofListing,
    tradesy: ofListing,
    kidizen: ofListing,
    facebook: ofListing,
    shopify: ofListing,
    vestiaire: ofListing,
    vinted: ofListing,
    whatnot: ofListing,
  },
  item: {
    itemSource: sources.itemSource,
    itemGeneralDetails: sources.itemGeneralDetails,
    itemListings: sources.itemListings,

    itemSaleRecord: sales.itemSaleRecord,
    itemListingsSales: sales.itemListingsSales,
    itemAllSales: sales.itemAllSales,
    itemGrossProfits: sales.itemGrossProfits,
    itemNetProfits: sales.itemNetProfits,
    /** Whether a sale was recorded on any listing: not the rule of the same name in `quantities`. */
    isMultiQuantityItem: itemSelector((item) => sales.itemListingsSales(item).length > 0),
    itemQuantityLeft,
    itemBulletMessages,

    itemStatusListed: statuses.itemStatusListed,
    itemStatusNotListed: statuses.itemStatusNotListed,
    itemStatusByMarketplace: statuses.itemStatusByMarketplace,
    itemInventoryStatus: statuses.itemInventoryStatus,
    itemMarketplaceSold: statuses.itemMarketplaceSold,
    itemDateSold: statuses.itemDateSold,
    listingStatus,

    itemDates: dates.itemDates,
    itemDateCreated: dates.itemDateCreated,
    itemDateModified: dates.itemDateModified,
    itemMillisecondsSinceCreated: dates.itemMillisecondsSinceCreated,
    itemMillisecondsSinceModified: dates.itemMillisecondsSinceModified,
    itemFirstDateListed: dates.itemFirstDateListed,
    itemLastDateListed: dates.itemLastDateListed,
    itemLastListedDate: dates.itemLastListedDate,
    itemDateListedByMarketplace: dates.itemDateListedByMarketplace,
    itemDateLastListedByMarketplace: dates.itemDateLastListedByMarketplace,
    itemDateLastListedByListedMarketplace: dates.itemDateLastListedByListedMarketplace,
    itemDateDelistedByMarketplace: dates.itemDateDelistedByMarketplace,
    itemDateForStaleCalculation: dates.itemDateForStaleCalculation,
    itemDateForListingCalculation: dates.itemDateForStaleCalculation,

    itemStatus: fields.itemStatus,
    itemCost: fields.itemCost,
    itemShippingDetails: fields.itemShippingDetails,
    itemSku: fields.itemSku,
    itemImages: fields.itemImages,
    itemImagesUrl: fields.itemImagesUrl,
    itemImagePreviewURL: fields.itemImagePreviewURL,
    itemImagePreview: fields.itemImagePreviewURL,
    itemCategory: fields.itemCategory,
    itemCategoryDisplayPath: fields.itemCategoryDisplayPath,
    itemMainCategory: fields.itemMainCategory,
    itemSubCategory: fields.itemSubCategory,
    itemLabels: fields.itemLabels,
    itemOrigin: fields.itemOrigin,

    itemListingsMeta: meta.itemListingsMeta,
    itemExternalListingsMeta: meta.itemExternalListingsMeta,
    itemListingAccounts: meta.itemListingAccounts,

    listingEbay: markets.listingEbay,
    listingEtsy: markets.listingEtsy,
    listingPoshmark: markets.listingPoshmark,
    listingMercari: markets.listingMercari,
    listingGrailed: markets.listingGrailed,
    listingDepop: markets.listingDepop,
    listingTradesy: markets.listingTradesy,
    listingKidizen: markets.listingKidizen,
    listingFacebook: markets.listingFacebook,
    listingShopify: markets.listingShopify,
    listingVestiaire: markets.listingVestiaire,
    listing: {
      ebay: markets.listingEbay,
      etsy: markets.listingEtsy,
      poshmark: markets.listingPoshmark,
      mercari: markets.listingMercari,
      grailed: markets.listingGrailed,
      depop: markets.listingDepop,
      tradesy: markets.listingTradesy,
      kidizen: markets.listingKidizen,
      facebook: markets.listingFacebook,
      shopify: markets.listingShopify,
      vestiaire: markets.listingVestiaire,
      vinted: markets.listingVinted,
      whatnot: markets.listingWhatnot,
      sellwild: markets.listingSellwild,
    },

    listingEbayOverride: markets.listingEbayOverride,
    listingEtsyOverride: markets.listingEtsyOverride,
    listingPoshmarkOverride: markets.listingPoshmarkOverride,
    listingMercariOverride: markets.listingMercariOverride,
    listingGrailedOverride: markets.listingGrailedOverride,
    listingDepopOverride: markets.listingDepopOverride,
    listingTradesyOverride: markets.listingTradesyOverride,
    listingKidizenOverride: markets.listingKidizenOverride,
    listingFacebookOverride: markets.listingFacebookOverride,
    listingShopifyOverride: markets.listingShopifyOverride,
    listingVestiaireOverride: markets.listingVestiaireOverride,
    listingVintedOverride: markets.listingVintedOverride,
    override: {
      ebay: markets.listingEbayOverride,
      etsy: markets.listingEtsyOverride,
      poshmark: markets.listingPoshmarkOverride,
      mercari: markets.listingMercariOverride,
      grailed: markets.listingGrailedOverride,
      depop: markets.listingDepopOverride,
      tradesy: markets.listingTradesyOverride,
      kidizen: markets.listingKidizenOverride,
      facebook: markets.listingFacebookOverride,
      shopify: markets.listingShopifyOverride,
      vestiaire: markets.listingVestiaireOverride,
      vinted: markets.listingVintedOverride,
      whatnot: markets.listingWhatnotOverride,
      sellwild: markets.listingSellwildOverride,
    },
  },
} as const
