/**
 * Gives a photo list's form path: `ebay` becomes `listings.ebay.overrides.images`.
 */
export const GENERAL_PHOTOS = 'generalDetails.images'

export const photosPathOf = (marketplaceID: string) =>
  marketplaceID === 'general' ? GENERAL_PHOTOS : `listings.${marketplaceID}.overrides.images`
