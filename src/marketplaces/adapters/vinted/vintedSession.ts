import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { domainPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins['vinted-uk']

const VINTED_COOKIES = ['_vinted_fr_session', 'access_token_web', 'refresh_token_web', 'cf_clearance']

export const vintedSession: CookieSession = {
  marketplaceID: 'vinted',
  urls: {
    cookiesDomainUrl: site,
    cookiesDomainRegExp: domainPattern(site),
    login: `${site}/member/signup/select_type`,
    register: `${site}/member/signup/select_type`,
  },
  validateCookies: (cookies) => extractCookies(cookies, VINTED_COOKIES),
}
