import { type Functions, httpsCallable } from 'firebase/functions'
import { randomUUID } from '#/core/text/randomUUID'
import type { StoredDate } from '#/model/item/StoredDate'

/** A seller who asks later than this after a failure wants a copy, whatever became of the last one. */
const RETRY_WINDOW_MS = 10 * 60_000

/** Copies that may have been made although the request failed. */
const unanswered = new Map<string, { idempotencyKey: string; askedAt: number }>()

/** Trying again makes no second copy. Once the original is saved anew (`savedAt`), it is another request. */
export async function requestCopy(
  functions: Functions,
  request: { itemID: string; copyWithoutPhotos?: boolean },
  savedAt?: StoredDate,
): Promise<void> {
  const name = JSON.stringify([request, savedAt])
  const last = unanswered.get(name)
  const askedAt = Date.now()
  const idempotencyKey = last && askedAt - last.askedAt < RETRY_WINDOW_MS ? last.idempotencyKey : randomUUID()

  unanswered.set(name, { idempotencyKey, askedAt })
  await httpsCallable(functions, 'copyItem')({ ...request, idempotencyKey })
  unanswered.delete(name)
}
