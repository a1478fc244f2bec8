import { uniq } from 'es-toolkit'
import { TralixError } from '#/core/errors/TralixError'
import { getDefaultStorage } from '#/core/storage/getStorage'
import { DEFAULT_STORAGE_KEYS } from '#/core/storage/storageKeys'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import type { LaggingCopy } from '#/forms/values/beforeSave'

const keyOf = (itemID: string) => `${DEFAULT_STORAGE_KEYS.LAGGING_COPIES}.${itemID}`

/** The stored item cannot tell a copy that fell behind from the seller's own choice, so the device remembers. */
export function noteLaggingCopies(itemID: string, copies: readonly LaggingCopy[]): void {
  const entries = copies.map(({ resume }) => [resume.path, resume.followed])
  if (entries.length > 0) getDefaultStorage().set(keyOf(itemID), JSON.stringify(Object.fromEntries(entries)))
  else getDefaultStorage().remove(keyOf(itemID))
}

/** By the path of each copy that was behind at the last save: the general value that it still stands for. */
export function recallLaggingCopies(itemID: string): Record<string, unknown> {
  return JSON.parse(getDefaultStorage().getString(keyOf(itemID)) ?? '{}')
}

export function assertNoneLags(marketplaceID: string, copies: readonly LaggingCopy[]): void {
  const fields = uniq(
    copies.filter(({ marketplace }) => marketplace === marketplaceID).map(({ field }) => field),
  )
  if (fields.length === 0) return
  const name = marketplaceNames(marketplaceID)
  throw new TralixError(
    `Your change of ${fields.join(' and ')} has not reached the ${name} form yet, so nothing was sent. Please check it there and try again.`,
  )
}
