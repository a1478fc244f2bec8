import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { domainPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins.kidizen

export const kidizenSession: CookieSession = {
  marketplaceID: 'kidizen',
  urls: {
    cookiesDomainUrl: `${site}/`,
    cookiesDomainRegExp: domainPattern(site),
    login: `${site}/login`,
    register: `${site}/login`,
  },
  validateCookies: (cookies) => extractCookies(cookies, ['_kidizen_session']),
}
