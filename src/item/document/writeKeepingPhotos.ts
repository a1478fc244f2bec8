import { differenceWith, isEqual, partition } from 'es-toolkit'
import get from 'es-toolkit/compat/get'
import { arrayRemove, arrayUnion, waitForPendingWrites } from 'firebase/firestore'
import { asPhotos } from '#/model/images/photoLists'
import type { ItemImage } from '#/model/item/ItemImage'
import type { ItemDependencies } from '../ItemDependencies'
import { type FieldChange, withoutAbsentValues } from './fieldChanges'
import { changeStoredItem, writeFields } from './itemUpdate'

interface ListWrite {
  field: string[]
  photos: ItemImage[]
  /** What leaves the stored list before `photos` join it. */
  removed: ItemImage[]
  isSorted: boolean
}

/** The last write of each list, until the database has confirmed it. The next one builds on it. */
const unconfirmed = new Map<string, ListWrite>()

/**
 * As `writeFields`, but a list of photos is written as what leaves and what joins it since `base`. So photos
 * that were added elsewhere stay, however long the write waits for the network.
 */
export async function writeKeepingPhotos(
  dependencies: ItemDependencies,
  path: string,
  base: object,
  changes: FieldChange[],
): Promise<void> {
  const [photoChanges, others] = partition(changes, ([field]) => field.at(-1) === 'images')
  const lists = photoChanges.map(([field, value]) => {
    const earlier = unconfirmed.get(nameOf(path, field))
    const list = listWrite(field, asStored(get(base, field)), asStored(value), earlier)
    unconfirmed.set(nameOf(path, field), list)
    return list
  })

  try {
    await writeFields(
      dependencies,
      path,
      [...others, ...lists.map(({ field, removed }): FieldChange => [field, arrayRemove(...removed)])],
      lists.map(({ field, photos }) => [field, arrayUnion(...photos)]),
    )
  } finally {
    if (lists.length > 0) void onceConfirmed(dependencies, path, lists)
  }
}

const nameOf = (path: string, field: string[]) => [path, ...field].join('/')

const asStored = (value: unknown) => asPhotos(withoutAbsentValues(value))

const without = (photos: ItemImage[], others: ItemImage[]) => differenceWith(photos, others, isEqual)

/** Photos can only join at the end. For another order, all of them leave and join again. */
function listWrite(field: string[], base: ItemImage[], photos: ItemImage[], earlier?: ListWrite): ListWrite {
  const held = [...base, ...(earlier ? [...earlier.removed, ...earlier.photos] : [])]
  const deleted = without(held, photos)
  const isSorted = Boolean(earlier) || without(base, deleted).some((photo, at) => !isEqual(photo, photos[at]))
  return { field, photos, isSorted, removed: isSorted ? [...deleted, ...photos] : deleted }
}

/** Sorting leaves what was added elsewhere in front, where it would be the cover photo. It moves to the end. */
async function onceConfirmed(dependencies: ItemDependencies, path: string, lists: ListWrite[]) {
  const isLatest = (list: ListWrite) => unconfirmed.get(nameOf(path, list.field)) === list
  try {
    await waitForPendingWrites(dependencies.database)
    const sorted = lists.filter((list) => list.isSorted && isLatest(list))
    if (sorted.length === 0) return
    await changeStoredItem(dependencies, path, (item) =>
      sorted.filter(isLatest).flatMap(({ field, photos }): FieldChange[] => {
        const stored = asPhotos(get(item, field))
        const start = stored.findIndex((photo) => isEqual(photo, photos[0]))
        const added = without(stored.slice(0, Math.max(start, 0)), photos)
        return added.length > 0 ? [[field, [...without(stored, added), ...added]]] : []
      }),
    )
  } catch (error) {
    dependencies.logger.warn('Failed to move the photos added elsewhere to the end', { path }, error)
  } finally {
    for (const list of lists.filter(isLatest)) unconfirmed.delete(nameOf(path, list.field))
  }
}
