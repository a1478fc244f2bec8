import { mapValues } from 'es-toolkit/object'
import { toCookieString } from '#/core/cookies/cookieText'
import type { AppLogger } from '#/core/logging/createLogger'
import { getLocalUserId } from '#/core/session/localSession'
import { getStorage } from '#/core/storage/getStorage'
import { claimDeviceCookies, sessionKey } from './sellerCookies'

interface Options {
  logger: AppLogger
  marketplaceID: string
  urls: { cookiesDomainUrl: string; cookiesDomainRegExp: string }
  validateCookies?: (cookies: string) => string | undefined
  /** Ties the store to one seller: it falls silent while that seller is not the signed-in one. */
  userId?: string
}

export type PersistentCookies = ReturnType<typeof persistentCookiesFactory>

const LONG_AGO = new Date(0).toISOString()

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

  async function readDevice(seller: string) {
    const device = await claimDeviceCookies(seller, logger)
    // Shopify has no address until the seller names a store.
    const cookies = url ? await device.get(url, cookiesDomainRegExp) : {}
    return { device, cookies }
  }

  return {
    /** The stored copy, else what a log-in has left on the device; with `refresh` only the latter. */
    async getCookies(refresh = false): Promise<string | undefined> {
      const seller = currentSeller()
      if (!seller) return undefined
      const stored = refresh ? undefined : storage().getString(sessionKey(seller, marketplaceID))
      if (stored) return stored

      const { cookies } = await readDevice(seller)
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

      const { device, cookies } = await readDevice(seller)
      for (const { name, path = '/', secure, domain: known } of Object.values(cookies)) {
        for (const domain of known ? [known] : possibleDomains(url)) {
          await device.set(url, { name, value: '', path, secure, domain, expires: LONG_AGO })
        }
      }
    },
  }
}

/** A cookie is replaced only under its own domain, which Android may not tell: its host's, or the site's. */
function possibleDomains(url: string) {
  return [undefined, new URL(url).hostname.replace(/^(www|m|admin)\./, '')]
}
