/*
 * Describes a Depop session: the cookie domain and the log-in and sign-up pages share one
 * configured origin, and the cookie check looks for access_token. depopApi uses the log-in address
 * to recognise a session that has ended.
 */
import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { hostPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins.depop

export const depopSession: CookieSession = {
  marketplaceID: 'depop',
  urls: {
    cookiesDomainUrl: site,
    cookiesDomainRegExp: hostPattern(site),
    login: `${site}/login/?withPassword=true`,
    register: `${site}/signup/`,
  },
  validateCookies: (cookies) => extractCookies(cookies, ['access_token'], /access_token/),
}
