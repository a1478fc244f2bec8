/*
 * Finishes attempts that ended before their outcome reached the item's document: each owed note is
 * written, and one that says `listed` then goes on to `takeDownAndAnnounce`. The caller waits for
 * the first write of each note, not for what follows it.
 */
import type { StoredItem } from '#/model/item/Item'
import type { ItemDependencies } from '../../ItemDependencies'
import { takeDownAndAnnounce } from '../takeDownIfSoldOut'
import type { AttemptNote } from './attemptNotes'
import { owedOutcomes, writeOutcome, writeWhenPossible } from './owedOutcomes'

/** Writes the outcomes that earlier attempts on an item could not. What fails again is tried on. */
export async function settleAttempts(dependencies: ItemDependencies, path: string): Promise<void> {
  await Promise.all((await owedOutcomes(path)).map((note) => settle(dependencies, note)))
}

async function settle(dependencies: ItemDependencies, note: AttemptNote) {
  const { attempt, outcome } = note

  function finish(stored?: StoredItem) {
    if (outcome.type !== 'listed') return
    void takeDownAndAnnounce(dependencies, { attempt, listed: outcome, stored })
  }

  try {
    finish(await writeOutcome(dependencies, note))
  } catch (error) {
    // Not awaited, so a write that keeps failing does not hold up the caller.
    void writeWhenPossible(dependencies, note, error).then(() => finish())
  }
}
