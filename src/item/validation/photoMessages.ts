/*
 * Words the messages about too few or too many photos, using limits looked up by marketplace id.
 * The minimum is shared with the validation rules, while the maximum only produces a warning text
 * here.
 */
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { lookUp } from '#/model/lookUp'
import { MAX_NUMBER_OF_IMAGES, MIN_NUMBER_OF_IMAGES } from '#/model/marketplaces/limits'

/**
 * An id without an entry falls back to the general minimum.
 */
export const fewestPhotos = (marketplaceID: string) =>
  lookUp(MIN_NUMBER_OF_IMAGES, marketplaceID) ?? MIN_NUMBER_OF_IMAGES.general

export function getMinImageErrorMessage(marketplaceID: string): string {
  const minimum = fewestPhotos(marketplaceID)
  return `Images field must have at least ${minimum} ${minimum > 1 ? 'photos' : 'photo'}`
}

/** The warning for more photos than the marketplace takes, or the empty text. */
export function getImgLimitMsg(count: number, marketplaceID?: string): string {
  const maximum = lookUp(MAX_NUMBER_OF_IMAGES, marketplaceID)
  // No known maximum means no warning. With a maximum of 8, the eighth photo is still fine and the
  // ninth brings the text.
  if (!maximum || count <= maximum) return ''
  return `On ${marketplaceNames(marketplaceID)} the maximum number of images is ${maximum}. Only the first ${maximum} images will be used`
}
