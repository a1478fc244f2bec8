import { loadNextCustomItemFieldsQuery, sellQuery } from './fieldOperations'
import type { MercariOperation } from './graphQL'
import {
  createListing,
  smartSalesFeeQuery,
  updateItemStatus,
  uploadTempListingPhotos,
} from './listingOperations'
import { itemLikersQuery, offerToLiker } from './offerOperations'

/** By operation name. An operation that stands here also gets its entry in the Mercari configuration. */
export const MERCARI_OPERATIONS: Record<string, MercariOperation> = {
  uploadTempListingPhotos,
  createListing,
  updateItemStatus,
  smartSalesFeeQuery,
  sellQuery,
  loadNextCustomItemFieldsQuery,
  itemLikersQuery,
  offerToLiker,
}
