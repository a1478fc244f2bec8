import { cloneDeep, isEqual } from 'es-toolkit'
import { randomStr } from '#/core/text/randomStr'
import { getImageURLToPreview } from '#/model/images/imageURLs'
import type { ItemImage } from '#/model/item/ItemImage'
import type { MediaItem } from './MediaItem'

export const newMediaUID = () => randomStr(16)

/** A photo at rest. The record is copied, since the store freezes what it holds and the form must not be. */
export const uploadedMedia = (uid: string, data: ItemImage): MediaItem => ({
  uid,
  status: 'uploaded',
  data: cloneDeep(data),
  preview: getImageURLToPreview(data),
})

/**
 * The photos of a field whose form value is `images`. Of the photos `held` so far, those in the list go on
 * with whatever is being done to them, and those that no form could know yet follow at the end.
 */
export function toMediaItems(images: readonly ItemImage[], held: readonly MediaItem[] = []): MediaItem[] {
  const unclaimed = new Set(held)
  const kept = images.map((image) => {
    const same = [...unclaimed].find(({ data }) => isEqual(data, image))
    if (same) unclaimed.delete(same)
    return same
  })

  // The oldest records have no `id`, and a list may hold one photo twice.
  const taken = new Set(held.map(({ uid }) => uid))
  const uidFor = ({ id }: ItemImage) => {
    const uid = id && !taken.has(id) ? id : newMediaUID()
    taken.add(uid)
    return uid
  }

  return [
    ...images.map((image, index) => kept[index] ?? uploadedMedia(uidFor(image), image)),
    ...held.filter(({ data }) => !data),
  ]
}
