import type { SearchBody } from '#/model/search/queryLanguage'

export const DEFAULT_PAGE_INDEX = 0
export const DEFAULT_PAGE_SIZE = 30

/** The engine refuses to page beyond this many hits. */
export const MAX_ELASTIC_SEARCH_INVENTORY_LIMIT = 10_000

export const getPaginationTotal = (total: number) => Math.min(total, MAX_ELASTIC_SEARCH_INVENTORY_LIMIT)

/** Moves the last page back so that it ends with the window. */
export function makeSafeFromPropertyInTheQuery(body: SearchBody): SearchBody {
  const { from = 0, size = 0 } = body
  const lastFrom = MAX_ELASTIC_SEARCH_INVENTORY_LIMIT - size
  return from < lastFrom ? body : { ...body, from: lastFrom }
}

/** Otherwise the engine stops counting at the window's end. */
export const trackTotalHits = (body: SearchBody): SearchBody => ({ ...body, track_total_hits: true })
