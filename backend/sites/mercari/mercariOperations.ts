import { loadNextCustomItemFieldsQuery, sellQuery } from './fieldOperations'
import type { MercariOperation } from './graphQL'
import {
  createListing,
  smartSalesFeeQuery,
  updateItemStatus,
  uploadTempListingPhotos,
} from './listingOperations'
import { itemLikersQuery, offerToLiker } from './offerOperations'
import {
  availableShippingClassesV2,
  localDeliveryPartners,
  SetDefaultAddress,
  sellUserInfoQuery,
} from './shippingOperations'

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
  sellUserInfoQuery,
  SetDefaultAddress,
  localDeliveryPartners,
  availableShippingClassesV2,
}
