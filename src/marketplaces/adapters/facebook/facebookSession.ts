import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { domainPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins['facebook-mobile']

const COOKIES_WANTED_REGEXP = /(c_user|datr|fr|m_pixel_ratio|sb|wd|x-referer|xs|presence)/i

export const facebookSession: CookieSession = {
  marketplaceID: 'facebook',
  urls: {
    cookiesDomainUrl: site,
    cookiesDomainRegExp: `\\.${domainPattern(site)}`,
    login: `${site}/login/`,
    register: `${site}/signup/`,
  },
  validateCookies: (cookies) => extractCookies(cookies, ['c_user'], COOKIES_WANTED_REGEXP),
}
