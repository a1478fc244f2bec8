import CookieManager, { type IOSCookieStore } from '@preeternal/react-native-cookie-manager'
import { pickBy } from 'es-toolkit/object'
import { Platform } from 'react-native'
import { fieldOf } from '#/core/errors/clientErrors'
import type { DeviceCookies } from './DeviceCookies'

// iOS has two stores, and Vestiaire's log-in ends up in the shared one. Android ignores the choice.
const storeOf = (url: string) =>
  ({ iosCookieStore: url.includes('vestiaire') ? 'foundation' : 'webKit' }) as const

export const cookieJar: DeviceCookies = {
  async get(url, domainPattern) {
    if (Platform.OS !== 'ios' || !url.includes('vinted')) return CookieManager.get(url, storeOf(url))
    const domain = new RegExp(domainPattern)
    const all = await CookieManager.getAll({ iosCookieStore: 'foundation' })
    return pickBy(all, (cookie) => domain.test(cookie.domain ?? '')) as typeof all
  },
  set: (url, cookie) => CookieManager.set(url, cookie, storeOf(url)),
  // The web view copies iOS's two stores into each other, so a session left in either would come back.
  async clear(url) {
    for (const iosCookieStore of ['webKit', 'foundation'] as const) {
      const cookies = await CookieManager.get(url, { iosCookieStore })
      for (const name of Object.keys(cookies)) await remove(url, name, iosCookieStore)
    }
  },
  clearAll: () => CookieManager.clearAllStores(),
}

/** Not through `set`: on Android that always names a domain, and so misses a cookie that has none. */
async function remove(url: string, name: string, iosCookieStore: IOSCookieStore) {
  try {
    await CookieManager.clearByName(url, name, { iosCookieStore })
  } catch (error) {
    if (fieldOf(error, 'code') !== 'not_supported') throw error
    // An older Android does not tell whether a cookie is the host's own or the whole site's.
    const { hostname, protocol } = new URL(url)
    const expired = `${name}=; Max-Age=0; Path=/${protocol === 'https:' ? '; Secure' : ''}`
    const domains = [hostname, hostname.replace(/^(www|m|admin)\./, '')]
    for (const line of [expired, ...domains.map((domain) => `${expired}; Domain=${domain}`)]) {
      await CookieManager.setFromResponse(url, line)
    }
  }
}
