import { compact, differenceBy } from 'es-toolkit/array'
import type { ItemImage } from '../item/ItemImage'
import { getImageURLToList } from './imageURLs'

/** The photos of a form value or a stored one. An imported list may have gaps. */
export const asPhotos = (value: unknown): ItemImage[] => (Array.isArray(value) ? compact(value) : [])

export const keyOf = (image: ItemImage) => image.id || getImageURLToList(image)

/** The same for a photo before and after its edits. */
export const lineageOf = (image: ItemImage) => keyOf(image.originalImageMetadata ?? image)

/** `mine` and `theirs` both began as `base`. My order and deletions hold, and what they added joins at the end. */
export function withPhotosAddedElsewhere(base: unknown, mine: unknown, theirs: unknown): ItemImage[] {
  const known = [...asPhotos(base), ...asPhotos(mine)]
  return [...asPhotos(mine), ...differenceBy(asPhotos(theirs), known, lineageOf)]
}
