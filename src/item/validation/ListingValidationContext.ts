import type { StoredListing } from '#/model/item/Listing'
import type { Marketplace } from '#/model/marketplaces/marketplaces'
import type { CategorySpecificsOptions } from '#/model/taxonomy/categorySpecifics'

/** What the rules may read besides the value that they check. */
export type ListingValidationContext<
  M extends Marketplace = Marketplace,
  Extras = Record<string, unknown>,
> = {
  /** The listing under check, as stored. */
  listing?: StoredListing<M>
  /** Of the seller's connection to the marketplace. */
  connectionExtras?: Extras
  /** Count the marketplace's own photos instead of the general ones. */
  photosByMarketplace?: boolean
  featureFlags?: { isEtsyPoliciesEnabled?: boolean; isGrailedShippingV2Enabled?: boolean }
  /** The fields of the listing's category. */
  categorySpecifics?: Partial<CategorySpecificsOptions>
}
