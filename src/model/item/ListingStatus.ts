/** The statuses in which a listing rests, and to which a failed attempt goes back. */
export const nonTransitionalStatus = ['listed', 'notListed', 'sold', 'shipped', 'delisted'] as const

export type StableStatusKey = (typeof nonTransitionalStatus)[number]

export const transitionalStatus = [
  'queue',
  'listing',
  'delisting',
  'queueDelisting',
  'soldDelisting',
] as const

type TransitionalStatusKey = (typeof transitionalStatus)[number]

export type ListingStatusKey = StableStatusKey | TransitionalStatusKey | 'error'

/** Written whole, with one key set to true. Stored maps may hold further keys, also false ones. */
export type ListingStatus = Partial<Record<ListingStatusKey, boolean>>

/** Items as stored may hold keys set to false, which name no status. */
export function firstStatusKey(status: ListingStatus | undefined): ListingStatusKey | undefined {
  return (Object.keys(status ?? {}) as ListingStatusKey[]).find((key) => status?.[key])
}
