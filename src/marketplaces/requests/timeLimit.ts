const TIME_LIMIT_MS = 120_000

/** A phone's requests have no limit of their own: on a dead connection "listing" would never end. */
export const timeLimit = () => AbortSignal.timeout(TIME_LIMIT_MS)
