/*
 * Makes, for one marketplace, an async function that pairs a listing's address with the identifier
 * found in it; an address that matches no pattern gives "" instead of a rejection.
 */
import type { MarkAsListedArgs, MarkAsListedData } from '#/marketplaces/handler/MarketplaceHandler'
import { getListingIDFromUrl } from './getListingIDFromUrl'

/** Reads a pasted address without asking the marketplace. */
export function getMarkAsListedDataFactory(marketplaceID: string) {
  return async ({ listingURL, countryCode }: MarkAsListedArgs): Promise<MarkAsListedData> => ({
    listingURL,
    listingID: getListingIDFromUrl(marketplaceID, listingURL, countryCode),
  })
}
