import { extractCookies } from '#/core/cookies/cookieText'
import { marketplaceOrigins } from '#/core/settings/marketplaceOrigins'
import type { CookieSession } from '#/marketplaces/handler/MarketplaceHandler'
import { domainPattern } from '#/marketplaces/shared/hostPatterns'

const site = marketplaceOrigins.vestiaire

const REQUIRED_COOKIES = ['EZBO_SESSION_vdclive', 'vc_uid', 'vc_sunco', 'vc_botmind']

/** Leaves out "vc_country", and any other name made of its letters alone. */
const WANTED_COOKIES = /[^()_cnortuvy]/

export const vestiaireSession: CookieSession = {
  marketplaceID: 'vestiaire',
  urls: {
    cookiesDomainUrl: site.replace('//www.', '//'),
    cookiesDomainRegExp: `\\.${domainPattern(site)}`,
    login: `${site}/login/`,
    register: `${site}/login/`,
  },
  validateCookies: (cookies) => extractCookies(cookies, REQUIRED_COOKIES, WANTED_COOKIES),
}
