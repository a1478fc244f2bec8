import { differenceBy, isEqual } from 'es-toolkit'
import { keyOf, lineageOf } from '#/model/images/photoLists'
import type { ItemImage } from '#/model/item/ItemImage'

type Photos = readonly ItemImage[]

/**
 * A marketplace's photos after the general ones went from `previous` to `next`. A list of the seller's own
 * keeps its order and its choice: new photos join at its end, and an edited one takes its predecessor's place.
 */
export function followGeneralPhotos(own: Photos, previous: Photos, next: Photos): Photos {
  if (isEqual(own, previous)) return next

  const arrived = differenceBy(next, previous, keyOf)
  const gone = differenceBy(previous, next, keyOf)
  const kept = own.flatMap((image) =>
    gone.some((other) => keyOf(other) === keyOf(image))
      ? arrived.filter((other) => lineageOf(other) === lineageOf(image))
      : image,
  )
  const added = differenceBy(arrived, gone, lineageOf)
  return [...kept, ...differenceBy(added, kept, keyOf)]
}
