import CookieManager from '@preeternal/react-native-cookie-manager'
import { pickBy } from 'es-toolkit/object'
import { Platform } from 'react-native'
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
  // Both stores: a session left in either would be the next seller's.
  clearAll: () => CookieManager.clearAllStores(),
}
