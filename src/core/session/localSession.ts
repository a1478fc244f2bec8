import type { RegionId } from '#/core/settings/regions'

interface LocalSession {
  token: string
  userId: string
  regionId: RegionId | undefined
  countryCode: string
}

// Kept in memory, outside any store, so that requests and log records can read it at any moment.
let session: LocalSession = { token: '', userId: '', regionId: 'us', countryCode: 'US' }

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
  session = { token, userId, regionId, countryCode }
}

export function updateLocalUserRegionId(regionId: RegionId | undefined, countryCode: string) {
  session = { ...session, regionId, countryCode }
}
