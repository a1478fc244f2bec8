import { omit } from 'es-toolkit/object'
import { delay } from 'es-toolkit/promise/delay'
import type { StoredItem } from '#/model/item/Item'
import { ItemNotFoundError } from '../../document/itemUpdate'
import type { ItemDependencies } from '../../ItemDependencies'
import { shareWhileRunning } from '../../operations/shareWhileRunning'
import { isOfSignedInSeller } from '../../operations/track'
import { whileRunning } from '../runningActions'
import { transitionListing } from '../transitionListing'
import { type AttemptNote, keyOfNote, notesOf, readNote, removeNote } from './attemptNotes'
import { isAlive } from './livingAttempts'

const FIRST_PAUSE_MS = 1000
const LONGEST_PAUSE_MS = 10_000

const retries = shareWhileRunning<void>()

/** The notes of an item's attempts that no longer run. */
export async function owedOutcomes(path: string): Promise<AttemptNote[]> {
  const owed = notesOf(path).map(async (note) =>
    // Read anew: the attempt may have had its answer and ended in between.
    (await isAlive(note.outcome.attemptID)) ? undefined : readNote(keyOfNote(note)),
  )
  return (await Promise.all(owed)).filter((note) => note !== undefined)
}

/** Gives the item as it is stored afterwards. */
export async function writeOutcome(dependencies: ItemDependencies, note: AttemptNote): Promise<StoredItem> {
  try {
    const { item } = await transitionListing(dependencies, note.attempt, () => note.outcome)
    removeNote(note)
    return item
  } catch (error) {
    if (error instanceof ItemNotFoundError) removeNote(note)
    throw error
  }
}

/** After a failed write: tries on until the note is gone, or its seller. Never fails. */
export function writeWhenPossible(dependencies: ItemDependencies, note: AttemptNote, failure: unknown) {
  const key = keyOfNote(note)
  dependencies.logger.warn('Failed to save the outcome of an attempt', omit(note.attempt, ['title']), failure)

  async function tryOn() {
    for (let pause = FIRST_PAUSE_MS; readNote(key); pause = Math.min(pause * 2, LONGEST_PAUSE_MS)) {
      await delay(pause)
      const owed = readNote(key)
      if (!owed || !isOfSignedInSeller(owed.attempt)) return
      await writeOutcome(dependencies, owed).catch(() => undefined)
    }
  }
  // Keeps no listing busy, but its end brings the inventory up to date.
  return retries(key, () => whileRunning(note.attempt.itemID, [], tryOn))
}
