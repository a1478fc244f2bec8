import { mapValues, omit } from 'es-toolkit/object'
import { getStorage } from '#/core/storage/getStorage'
import { parseCookies, toCookieString } from './cookieText'
import type { DeviceCookies } from './DeviceCookies'

const jar = () => getStorage('cookies')
const hostOf = (url: string) => new URL(url).hostname
const cookiesOf = (url: string) => parseCookies(jar().getString(hostOf(url)) ?? '')

/** A page cannot read another site's cookies, so it keeps those that the framed log-in pages hand over. */
export const cookieJar: DeviceCookies = {
  get: async (url) => mapValues(cookiesOf(url), (value, name) => ({ name, value })),
  async set(url, { name, value, expires }) {
    const others = omit(cookiesOf(url), [name])
    const hasExpired = expires !== undefined && Date.parse(expires) <= Date.now()
    jar().set(hostOf(url), toCookieString(hasExpired ? others : { ...others, [name]: value }))
  },
  clear: async (url) => jar().remove(hostOf(url)),
  clearAll: async () => jar().clearAll(),
}
