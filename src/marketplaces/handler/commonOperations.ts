/*
 * Supplies the part of a handler that needs only the marketplace's identifier and the context.
 * Both handler builders spread this object before the adapter's own operations, so an operation
 * that the adapter defines under the same name replaces the default from here.
 */
import { capitalize } from 'es-toolkit'
import { getCategorySpecificsFactory } from '#/marketplaces/categories/getCategorySpecificsFactory'
import { getMarkAsListedDataFactory } from '#/marketplaces/listingAddresses/getMarkAsListedDataFactory'
import { notImplemented } from './absentOperations'
import type { CategorySpecificsArgs, HandledMarketplace, MarkAsListedArgs } from './MarketplaceHandler'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

/**
 * The feature name starts with a capital: `ebay` and `sendOffers` give "Ebay sendOffers". Calling
 * the result throws at once, before any promise exists.
 */
const missingOperation = (marketplaceID: HandledMarketplace, operation: string) =>
  notImplemented(`${capitalize(marketplaceID)} ${operation}`)

/** What a handler of either kind does unless its adapter says otherwise. */
export function commonOperations(marketplaceID: HandledMarketplace, context: MarketplaceHandlerContext) {
  return {
    getCategorySpecifics: (args: CategorySpecificsArgs) =>
      getCategorySpecificsFactory(marketplaceID)(context, args),
    hasCapability: () => true,
    getMarkAsListedData: (args: MarkAsListedArgs) => getMarkAsListedDataFactory(marketplaceID)(args),
    getEligibleItemsToOffer: missingOperation(marketplaceID, 'getEligibleItemsToOffer'),
    sendOffers: missingOperation(marketplaceID, 'sendOffers'),
  }
}
