import { noop } from 'es-toolkit'
import { whileRunning } from '../runningActions'
import type { Attempt } from './Attempt'

/** By listing: the last turn that was asked for and has not ended. */
const lastTurns = new Map<string, { action: Attempt['action']; result: Promise<unknown> }>()

/**
 * A second call for the same action gets the first one's result. Another action waits its turn:
 * a listing's success must not be taken for a delisting's.
 */
export function oneAtATime<Result>(
  { action, path, itemID, marketplaceID }: Attempt,
  work: () => Promise<Result>,
): Promise<Result> {
  const key = `${path}/${marketplaceID}`
  const last = lastTurns.get(key)
  if (last?.action === action) return last.result as Promise<Result>

  const turn = () => (last ? last.result.catch(noop).then(work) : work())
  const result: Promise<Result> = whileRunning(itemID, [marketplaceID], turn).finally(() => {
    if (lastTurns.get(key)?.result === result) lastTurns.delete(key)
  })
  lastTurns.set(key, { action, result })
  return result
}
