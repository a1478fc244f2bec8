/*
 * Describes Grailed's cookie session: where its cookies live, where a user logs in and which
 * cookies matter. The login address also serves grailedRequest and grailedWriter as the redirect
 * target that marks an ended session.
 */
import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { domainPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins.grailed

export const grailedSession: CookieSession = {
  marketplaceID: 'grailed',
  urls: {
    cookiesDomainUrl: site,
    cookiesDomainRegExp: domainPattern(site),
    login: `${site}/users/sign_up`,
    register: `${site}/users/sign_up`,
  },
  validateCookies: (cookies) => extractCookies(cookies, ['grailed_jwt', 'csrf_token']),
}
