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

let renewToken: (() => Promise<unknown>) | undefined

/** Names who puts a new token into the session when the present one has run out. */
export function setTokenRenewal(renew: typeof renewToken) {
  renewToken = renew
}

/** A sleeping or offline phone misses the hourly renewal, so a request makes up for it before it leaves. */
export async function getRenewedLocalToken(): Promise<string> {
  // Without a network the request itself fails next, and tells its caller.
  await renewToken?.().catch(() => {})
  return session.token
}

/** For what a module keeps in memory about the seller. */
export function onSignOut(listener: () => void) {
  signOutListeners.add(listener)
}

export function updateLocalUserRegionId(regionId: RegionId | undefined, countryCode: string) {
  session = { ...session, regionId, countryCode }
}
