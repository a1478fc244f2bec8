import { PlatformCookieManager } from '#/core/cookies/PlatformCookieManager'
import type { AppLogger } from '#/core/logging/createLogger'
import { getLocalUserId } from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'

/** Names the seller whose log-ins the device's cookies hold. */
const DEVICE_OWNER_KEY = 'deviceCookiesOwner'

let lastClaim: Promise<unknown> = Promise.resolve()

export const sessionKey = (userId: string, marketplaceID: string) => `${userId}/${marketplaceID}`

/** The signed-in seller's session as it was last kept. */
export const storedCookies = (marketplaceID: string) =>
  getStorage('connection').getString(sessionKey(getLocalUserId(), marketplaceID))

/**
 * The device's cookies, emptied first if they are another seller's. The web view has one set for
 * everybody, so they are reached through here alone.
 */
export function claimDeviceCookies(userId: string, logger: AppLogger): Promise<PlatformCookieManager> {
  const claim = lastClaim.then(async () => {
    const storage = getStorage('connection')
    const device = new PlatformCookieManager(logger)
    if (storage.getString(DEVICE_OWNER_KEY) !== userId) {
      await device.clearAll()
      storage.set(DEVICE_OWNER_KEY, userId)
    }
    return device
  })
  // The caller hears of a failure; the next claim only needs to know that this one is over.
  lastClaim = claim.catch(() => undefined)
  return claim
}

/** For a deleted account: ends every marketplace session that this device keeps for the seller. */
export async function clearSellerCookies(userId: string, logger: AppLogger): Promise<void> {
  const storage = getStorage('connection')
  for (const key of storage.getAllKeys()) {
    if (key.startsWith(sessionKey(userId, ''))) storage.remove(key)
  }
  if (storage.getString(DEVICE_OWNER_KEY) !== userId) return
  storage.remove(DEVICE_OWNER_KEY)
  await new PlatformCookieManager(logger).clearAll()
}
