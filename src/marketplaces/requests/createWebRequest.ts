import { Logger } from '#/core/context/Logger'
import { mercariSession } from '#/marketplaces/adapters/mercari/mercariSession'
import { poshmarkSession } from '#/marketplaces/adapters/poshmark/poshmarkSession'
import { persistentCookiesFactory } from '#/marketplaces/connections/cookies/persistentCookiesFactory'
import { createSiteClient } from './createSiteClient'
import type { SendRequest } from './getCookeWebRequest'

/**
 * Adds the stored session of the marketplace that a request names, exactly, in its "Origin" header.
 * Every failure is the HTTP client's own error.
 */
export function createWebRequest(): SendRequest {
  const logger = Logger().extend('WebRequest')
  const stores = [poshmarkSession, mercariSession].map((session) => ({
    origin: session.urls.cookiesDomainUrl,
    cookies: persistentCookiesFactory({ ...session, logger }),
  }))

  const client = createSiteClient()
  client.interceptors.request.use(async (config) => {
    const store = stores.find(({ origin }) => origin === config.headers.get('Origin'))
    if (store) {
      logger.debug('Getting cookies from marketplace')
      config.headers.set('Cookie', await store.cookies.getCookies(), true)
    }
    return config
  })
  return async (config) => (await client.request(config)).data
}
