import { chunk } from 'es-toolkit'
import { from, map, mergeMap, type Observable, timer, toArray } from 'rxjs'

/** The web API takes no more in one request. */
const MAX_LISTING_IDS = 40

const REQUESTS_AT_ONCE = 2

/** Asks for the entries' listings in groups, each after a pause, and emits all answers as one list. */
export function fetchByListingIds<Found>(
  entries: readonly { listingId: string }[],
  pauseMs: number,
  request: (listingIds: string[]) => Promise<Found[]>,
): Observable<Found[]> {
  const listingIds = entries.map(({ listingId }) => listingId)
  return from(chunk(listingIds, MAX_LISTING_IDS)).pipe(
    mergeMap((group) => timer(pauseMs).pipe(mergeMap(() => request(group))), REQUESTS_AT_ONCE),
    toArray(),
    map((answers) => answers.flat()),
  )
}
