// An item is "in progress" while it is copied. Its own status waits on the device, should the app end meanwhile.
import { getStorage } from '#/core/storage/getStorage'
import { getValidTime } from '#/model/getValidDate'
import type { ItemStatus } from '#/model/item/Item'
import type { StoredDate } from '#/model/item/StoredDate'
import { itemUpdate } from '../document/itemUpdate'
import type { ItemDependencies } from '../ItemDependencies'

type Note = { status: ItemStatus; notedAt: number }

const notes = () => getStorage('attempts')

const keyOf = (path: string) => `${path}/status`

export function setStatusAside(dependencies: ItemDependencies, path: string, status: ItemStatus) {
  notes().set(keyOf(path), JSON.stringify({ status, notedAt: Date.now() } satisfies Note))
  return itemUpdate(dependencies, { path, mutations: { status: { inProgress: true } } })
}

/** Never fails: what cannot be written now waits for the item's next load. */
export async function putStatusBack(dependencies: ItemDependencies, path: string, savedAt?: StoredDate) {
  try {
    const text = notes().getString(keyOf(path))
    if (!text) return
    const { status, notedAt }: Note = JSON.parse(text)
    // Every save judges the item anew.
    const isSavedSince = (getValidTime(savedAt) ?? 0) > notedAt
    if (!isSavedSince) await itemUpdate(dependencies, { path, mutations: { status } })
    notes().remove(keyOf(path))
  } catch (error) {
    dependencies.logger.warn('Failed to put back the status of the copied item', { path }, error)
  }
}
