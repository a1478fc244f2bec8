import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import { storedCookies } from '#/marketplaces/connections/cookies/sellerCookies'
import { getMarketplaceDeviceUserAgent } from '#/marketplaces/connections/userAgent'
import { createSiteClient } from './createSiteClient'
import type { SendRequest } from './getCookeWebRequest'
import { sessionOwnerOf } from './sessionOwnerOf'

/**
 * Adds the stored session and the user agent of the marketplace that a request names, exactly, in its
 * "Origin" header. Every failure is the HTTP client's own error.
 */
export function createWebRequest(): SendRequest {
  const client = createSiteClient()
  client.interceptors.request.use(async (config) => {
    const origin = Object.values(marketplaceOrigins).find((each) => each === config.headers.get('Origin'))
    const marketplaceID = origin && sessionOwnerOf(origin)
    if (marketplaceID) {
      config.headers.set('User-Agent', await getMarketplaceDeviceUserAgent(marketplaceID), false)
      config.headers.set('Cookie', storedCookies(marketplaceID), true)
    }
    return config
  })
  return async (config) => (await client.request(config)).data
}
