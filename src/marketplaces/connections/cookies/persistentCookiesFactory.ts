import { mapValues } from 'es-toolkit/object'
import { toCookieString } from '#/core/cookies/cookieText'
import type { AppLogger } from '#/core/logging/createLogger'
import { getLocalUserId } from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'
import { claimDeviceCookies, sessionKey, storedCookies } from './sellerCookies'

interface Options {
  logger: AppLogger
  marketplaceID: string
  urls: { cookiesDomainUrl: string; cookiesDomainRegExp: string }
  validateCookies?: (cookies: string) => string | undefined
  /** Ties the store to one seller: it falls silent while that seller is not the signed-in one. */
  userId?: string
}

/** The signed-in seller's session on one marketplace. It outlives a restart and a log-out. */
export function persistentCookiesFactory({
  logger,
  marketplaceID,
  urls: { cookiesDomainUrl: url, cookiesDomainRegExp },
  validateCookies = (cookies) => cookies,
  userId,
}: Options) {
  const storage = () => getStorage('connection')

  function currentSeller() {
    const signedIn = getLocalUserId()
    return signedIn && signedIn === (userId ?? signedIn) ? signedIn : undefined
  }

  return {
    /** The stored copy, else what a log-in has left on the device; with `refresh` only the latter. */
    async getCookies(refresh = false): Promise<string | undefined> {
      const seller = currentSeller()
      if (!seller) return undefined
      const stored = refresh ? undefined : storedCookies(marketplaceID)
      if (stored) return stored

      const device = await claimDeviceCookies(seller, logger)
      // Shopify has no address until the seller names a store.
      const cookies = url ? await device.get(url, cookiesDomainRegExp) : {}
      if (seller !== currentSeller()) return undefined
      return validateCookies(toCookieString(mapValues(cookies, ({ value }) => value))) || undefined
    },

    persist(cookies: string): void {
      const seller = currentSeller()
      if (seller) storage().set(sessionKey(seller, marketplaceID), cookies)
    },

    /** Leaves the sessions of the other marketplaces alone. */
    async clearCookies(): Promise<void> {
      const seller = currentSeller()
      if (!seller) return
      storage().remove(sessionKey(seller, marketplaceID))
      const device = await claimDeviceCookies(seller, logger)
      if (url) await device.clear(url)
    },
  }
}
