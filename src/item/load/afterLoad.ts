import { Logger } from '#/core/context/Logger'
import { getInitGeneralDetails } from '#/model/initial/getInitGeneralDetails'
import type { Item, StoredItem } from '#/model/item/Item'
import { mergeListingOverrides } from '#/model/selectors/listingSources'
import { recordOrEmpty } from '#/model/storedValues'
import { fetchAndApplyUserDefaults } from './defaults/fetchAndApplyUserDefaults'
import { copyData } from './draft'
import type { ItemServiceContext, LoadStep } from './ItemServiceContext'
import { patchOldItemVersion } from './ladder/versionLadder'
import { depopPatches, fixDepopListing } from './steps/depop'
import { ebayPatches, patchEbayStoreCategories, patchEbayTradingCards } from './steps/ebay'
import {
  dropBrokenAttemptMessages,
  ensureListingsProps,
  fillListingsMarketplaceID,
  filterFalseItemStatus,
  fixRecursiveListings,
  patchMissingListingFields,
} from './steps/listingShape'
import { normalizeRoundPrices, patchMarketplaceImages } from './steps/listingValues'
import { latestCarrierId } from './steps/mercari'
import { patchPoshmarkUrl } from './steps/poshmark'
import {
  fixItemNonSupportedMQ,
  fixOldItemSoldMissingQuantity,
  fixSoldDetailsForOldItems,
  patchQuantity,
} from './steps/stock'
import { patchCategorySpecifics } from './steps/tradesy'
import { patchWhatnotCondition, patchWhatnotPricing, patchWhatnotWeightUnit } from './steps/whatnot'

/** For a repair that rests on a look-up: when that fails the item still opens, and the next load tries again. */
function optional(step: LoadStep): LoadStep {
  return async (item, context) => {
    try {
      await step(item, context)
    } catch (error) {
      Logger().extend('afterLoad').warn('Skipped a repair', { repair: step.name, itemID: item.itemID }, error)
    }
  }
}

/** The order matters: the seller's defaults, for one, must not count a repaired value as chosen. */
const STEPS: LoadStep[] = [
  patchOldItemVersion,
  fixOldItemSoldMissingQuantity,
  fillListingsMarketplaceID,
  fixRecursiveListings,
  fetchAndApplyUserDefaults,
  optional(fixDepopListing),
  fixSoldDetailsForOldItems,
  patchCategorySpecifics,
  patchMissingListingFields,
  ensureListingsProps,
  optional(depopPatches.brandsLegacy),
  optional(depopPatches.categoryLegacy),
  depopPatches.optionToString,
  depopPatches.styleOptionMigration,
  depopPatches.quantityLegacy,
  depopPatches.occasionPatch,
  ebayPatches.durationFixedPatch,
  patchQuantity,
  fixItemNonSupportedMQ,
  patchMarketplaceImages,
  latestCarrierId,
  normalizeRoundPrices,
  optional(patchEbayStoreCategories),
  optional(patchEbayTradingCards),
  patchWhatnotPricing,
  patchWhatnotWeightUnit,
  ebayPatches.upcFieldPatch,
  ebayPatches.conditionFieldPatch,
  patchPoshmarkUrl,
  filterFalseItemStatus,
  dropBrokenAttemptMessages,
  patchWhatnotCondition,
]

/** The steps have completed the listings; what the general form lacks is as empty as in a new item. */
function completed(item: StoredItem): Item {
  const generalDetails = mergeListingOverrides(recordOrEmpty(item.generalDetails), getInitGeneralDetails())
  return { ...item, labels: item.labels ?? [], generalDetails } as Item
}

/**
 * Makes the function that brings a stored item up to date and repairs what older versions of the app left
 * in it. It gives a copy and writes nothing, so every read of an item is repaired anew.
 */
export function afterLoad(context: ItemServiceContext) {
  return async (stored: StoredItem | null | undefined): Promise<Item> => {
    const item: StoredItem = copyData(recordOrEmpty(stored))
    for (const step of STEPS) await step(item, context)
    return completed(item)
  }
}
