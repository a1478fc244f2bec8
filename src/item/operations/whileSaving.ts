/*
 * Wraps the write of an existing item, so that the store's status and the thrown error agree on
 * how it went. The item's IDs are checked first, then the caller's `write` gets the document path
 * built from them. Any failure puts the store back to "loaded" with the same error that the caller
 * receives. The dates that go with such a write are made here too.
 */
import { Timestamp } from 'firebase/firestore'
import { object, string, ValidationError } from 'yup'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { WriteTimeoutError } from '#/core/firebase/awaitWrite'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import type { FieldChange } from '../document/fieldChanges'
import { getItemPath, type ItemKey } from '../document/getItemPath'
import type { ItemDependencies } from '../ItemDependencies'

const SAVED_CONFIRMATION_MS = 400

const STILL_QUEUED = `${errorMessagesDict.notSaved}. Keep the app open, and it will be saved as soon as you are back online.`

/**
 * A slash would add a segment to the path and so point elsewhere: "a/b" is refused, "a_1" passes.
 */
const identifier = string().required().matches(/^\w+$/, 'Must be a valid ID')

/** Both go into the document's path. */
export const tralixItemSchema = object({ itemID: identifier, userID: identifier }).required()

/** Takes the item store through "saving" and "saved" around a write, and words its failure. */
export async function whileSaving<Result>(
  { actions, logger }: ItemDependencies,
  item: ItemKey,
  write: (path: string) => Promise<Result>,
): Promise<Result> {
  function failWith(error: TralixError) {
    actions.onError({ status: 'loaded', error })
    return error
  }

  actions.savingStart()
  const errorMessages = malformationsOf(item)
  if (errorMessages.length > 0) {
    logger.warn('Unable to save item, it data is malformed', { errorMessages })
    // Thrown ahead of the `try`, so the store hears of it once and `write` is never called.
    throw failWith(new TralixError(errorMessagesDict.save, {}, { errorMessages }))
  }

  const path = getItemPath(item)
  try {
    const result = await write(path)
    actions.saveEnds()
    // Not waited for: the caller has its result at once, while the store shows "saved" a moment
    // longer.
    setTimeout(() => actions.setLoaded(), SAVED_CONFIRMATION_MS)
    return result
  } catch (error) {
    logger.warn('Error updating item', { path })
    const { message } = handleException(error, errorMessagesDict.save, logger)
    throw failWith(new TralixError(error instanceof WriteTimeoutError ? STILL_QUEUED : message))
  }
}

/** The item's date is kept in milliseconds, a listing's as a timestamp. */
export function modificationDates(activeFormID?: string): FieldChange[] {
  // One reading of the clock serves both dates, so the item and the listing carry the same moment.
  const now = Date.now()
  const ofItem: FieldChange = [['dateLastModified'], now]
  if (!isTralixSupportedMarketplace(activeFormID)) return [ofItem]
  return [ofItem, [['listings', activeFormID, 'dateLastModified'], Timestamp.fromMillis(now)]]
}

function malformationsOf({ itemID, userID }: ItemKey): string[] {
  try {
    // Without `abortEarly: false` the check would stop at the first fault, and `inner`, read
    // below, would not list them all.
    tralixItemSchema.validateSync({ itemID, userID }, { abortEarly: false })
    return []
  } catch (error) {
    if (!ValidationError.isError(error)) throw error
    return error.inner.map(({ message, path }) => `${message} at "${path}"`)
  }
}
