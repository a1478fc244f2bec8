import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { hostPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins.mercari

export const mercariSession: CookieSession = {
  marketplaceID: 'mercari',
  urls: {
    cookiesDomainUrl: site,
    cookiesDomainRegExp: hostPattern(site),
    login: `${site}/login/`,
    register: `${site}/signup/`,
  },
  validateCookies: (cookies) => extractCookies(cookies, ['_mwus.sig', '_mwus']),
}
