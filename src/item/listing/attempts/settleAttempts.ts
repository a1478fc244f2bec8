import { doc, getDocFromServer, waitForPendingWrites } from 'firebase/firestore'
import { awaitWrite } from '#/core/firebase/awaitWrite'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { online } from '../../document/itemUpdate'
import type { ItemDependencies } from '../../ItemDependencies'
import { getStableStatus } from '../listingRules'
import { writeListingUpdate } from '../listingUpdates'
import type { Attempt } from './Attempt'
import { type AttemptNote, readNote, removeNote } from './attemptNotes'
import { isAttemptRunning, oneAtATime } from './oneAtATime'

/** Writes the outcomes that earlier attempts on an item could not. What fails again waits for the next load. */
export async function settleAttempts(dependencies: ItemDependencies, path: string): Promise<void> {
  const unsettled = MARKETPLACES.map((marketplaceID) => ({ path, marketplaceID })).filter(
    (listing) => readNote(listing) && !isAttemptRunning(listing),
  )
  await Promise.all(
    unsettled.map((listing) =>
      oneAtATime({ ...listing, action: 'settle' }, async () => {
        await settleAttempt(dependencies, listing)
        return undefined
      }).catch((error) =>
        dependencies.logger.warn('Failed to save the outcome of an attempt', listing, error),
      ),
    ),
  )
}

/** Gives the note whose outcome it has written. */
export async function settleAttempt(
  dependencies: ItemDependencies,
  listing: Omit<Attempt, 'action'>,
): Promise<AttemptNote | undefined> {
  const note = readNote(listing)
  if (!note) return undefined

  const { database } = dependencies
  // A write that is only queued shows in every read, but is lost with the app.
  await online(awaitWrite(waitForPendingWrites(database)))
  const stored: StoredItem | undefined = (await online(getDocFromServer(doc(database, listing.path)))).data()
  const isDue = stored && !hasMovedOn(stored.listings?.[listing.marketplaceID], note)
  if (isDue) await writeListingUpdate(dependencies, listing.path, note.update)
  removeNote(listing)
  return isDue ? note : undefined
}

/** The outcome has arrived after all, or the listing was sold or corrected since: that is newer than the note. */
function hasMovedOn(listing: StoredListing | undefined, { before }: AttemptNote): boolean {
  const status = getStableStatus(listing)
  return status !== undefined && (status !== before.status || (listing?.listedID ?? '') !== before.listedID)
}
