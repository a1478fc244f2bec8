import { noop } from 'es-toolkit'
import type { Attempt, AttemptResult } from './Attempt'

type Turn = Omit<Attempt, 'action'> & { action: Attempt['action'] | 'settle' }

/** By listing: the last turn that was asked for and has not ended. */
const lastTurns = new Map<string, { action: Turn['action']; result: Promise<AttemptResult> }>()

const keyOf = ({ path, marketplaceID }: Omit<Turn, 'action'>) => `${path}/${marketplaceID}`

export const isAttemptRunning = (listing: Omit<Turn, 'action'>) => lastTurns.has(keyOf(listing))

/**
 * A second call for the same action gets the first one's result. Another action waits its turn:
 * a listing's success must not be taken for a delisting's.
 */
export function oneAtATime(turn: Turn, work: () => Promise<AttemptResult>): Promise<AttemptResult> {
  const key = keyOf(turn)
  const last = lastTurns.get(key)
  if (last?.action === turn.action) return last.result

  const result: Promise<AttemptResult> = (last ? last.result.catch(noop).then(work) : work()).finally(() => {
    if (lastTurns.get(key)?.result === result) lastTurns.delete(key)
  })
  lastTurns.set(key, { action: turn.action, result })
  return result
}
