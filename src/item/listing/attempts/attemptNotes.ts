import { Logger } from '#/core/context/Logger'
import { getStorage } from '#/core/storage/getStorage'
import type { OutcomeEvent } from '#/model/listing/ListingEvent'
import type { Attempt } from './Attempt'

/** Stays on the device, past a restart or a log-out, until the item's document holds the attempt's outcome. */
export interface AttemptNote {
  attempt: Attempt
  /** What the document must be told, should the app end now. */
  outcome: OutcomeEvent
}

const notes = () => getStorage('attempts')

const prefixOf = (path: string) => `${path}/attempts/`

/** The tabs of a browser share their notes, so each attempt has its own. */
export const keyOfNote = ({ attempt, outcome }: AttemptNote) => prefixOf(attempt.path) + outcome.attemptID

export function readNote(key: string): AttemptNote | undefined {
  const text = notes().getString(key)
  return text ? JSON.parse(text) : undefined
}

export const notesOf = (path: string) =>
  notes()
    .getAllKeys()
    .flatMap((key) => (key.startsWith(prefixOf(path)) && readNote(key)) || [])

/** A full device must not turn the marketplace's success into a failure. */
export function keepNote(note: AttemptNote) {
  try {
    notes().set(keyOfNote(note), JSON.stringify(note))
  } catch (error) {
    Logger().warn('Failed to note an attempt', { marketplaceID: note.attempt.marketplaceID }, error)
  }
}

export function removeNote(note: AttemptNote) {
  notes().remove(keyOfNote(note))
}
