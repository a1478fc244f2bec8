import { firstValueFrom, merge, Observable, timer } from 'rxjs'
import { getLocalUserId } from '#/core/session/localSession'
import { connectionState } from './store/connectionState'
import { connectionsSelectors } from './store/connectionsSelectors'
import type { MarketplaceConnectionRecord } from './store/MarketplaceConnectionRecord'

const TIME_LIMIT_MS = 30_000

let repeat: ((marketplaceID: string) => unknown) | undefined

/** Names who repeats what kept the app from finding out about a connection. */
export function setConnectionRepeat(given: typeof repeat) {
  repeat = given
}

/**
 * The connection, once it is known, for an action that needs it. It waits for the grants and for a check that
 * is under way. What has failed is repeated once.
 */
export async function knownConnection(
  marketplaceID: string,
): Promise<MarketplaceConnectionRecord | undefined> {
  const userId = getLocalUserId()
  const standing = () => connectionsSelectors.standing(connectionState.getState(), marketplaceID)
  const settled$ = new Observable<void>((observer) => {
    const look = () => void (standing() !== 'checking' && observer.next())
    look()
    return connectionState.subscribe(look)
  })
  const timeUp$ = timer(new Date(Date.now() + TIME_LIMIT_MS))
  const settled = () => firstValueFrom(merge(settled$, timeUp$))

  await settled()
  if (standing() === 'unclear') repeat?.(marketplaceID)
  // Also for another caller's repetition.
  await settled()
  // The next seller's connection is not this action's.
  if (userId !== getLocalUserId()) return undefined
  return connectionsSelectors.marketplace(connectionState.getState(), marketplaceID)
}
