import type { RegionId } from '#/core/settings/regions'

interface LocalSession {
  token: string
  userId: string
  regionId: RegionId | undefined
  countryCode: string
}

// Kept in memory, outside any store, so that requests and log records can read it at any moment.
let session: LocalSession = { token: '', userId: '', regionId: 'us', countryCode: 'US' }

const signOutListeners = new Set<() => void>()

export const getLocalToken = () => session.token
export const getLocalUserId = () => session.userId
export const getLocalUserRegionId = () => session.regionId
export const getLocalUserCountryCode = () => session.countryCode

export function updateLocalToken(
  token: string,
  userId: string,
  regionId: RegionId | undefined,
  countryCode: string,
) {
  const leaves = session.userId !== '' && session.userId !== userId
  session = { token, userId, regionId, countryCode }
  if (leaves) for (const listener of signOutListeners) listener()
}

/** For what a module keeps in memory about the seller. */
export function onSignOut(listener: () => void) {
  signOutListeners.add(listener)
}

export function updateLocalUserRegionId(regionId: RegionId | undefined, countryCode: string) {
  session = { ...session, regionId, countryCode }
}
