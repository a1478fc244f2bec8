/*
 * Ties the Etsy-only type names used in field entries to their components.
 */
import { EtsyListingType } from './EtsyListingType'
import { EtsyPoliceField } from './EtsyPoliceField'

export const etsyFieldKinds = {
  'etsy.listingType': EtsyListingType,
  'etsy.policy': EtsyPoliceField,
}
