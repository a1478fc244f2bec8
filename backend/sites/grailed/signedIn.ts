/*
 * Guards Grailed's calls and finds the listing a seller may change. The middleware stores the
 * session as signedIn for the handlers after it, so they can read it without a check for
 * undefined. Reads need only a session; writes must also carry the right token and headers, and
 * then pass the switches.
 */
import type { Context } from 'hono'
import { getCookie } from 'hono/cookie'
import { createMiddleware } from 'hono/factory'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import type { SiteAccount, SiteSession } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListing, SiteListings } from '../frame/SiteListings'
import { sessionSecret } from '../frame/sessionSecret'
import { forbidden, GrailedError, invalid } from './GrailedError'

type GrailedEnv = SiteEnv & { Variables: { signedIn: SiteSession } }

/** The CSRF token that the page for selling sets, in place of that of the log-in. */
export const freshToken = (session: SiteSession) => sessionSecret(session, 'csrf')

/** Lets through a logged-in seller's calls, and of the writes only those that come from the site's own page. */
export const signedIn = createMiddleware<GrailedEnv>((c, next) => {
  const { session } = c.var
  if (!session) throw new GrailedError(401, 'unauthorized', 'You need to log in first.')
  c.set('signedIn', session)
  // A GET ends the checks here, so a banned account can still read.
  if (c.req.method === 'GET') return next()

  // This comes before the switches, so a request with a wrong token gets the 403 even when the
  // account is banned.
  if (!isFromOwnPage(c, session)) throw forbidden('The request does not come from this site.')
  if (c.var.takeRefusal('banned')) throw invalid('Your account has been suspended.')
  const refusal = c.var.takeRefusal('validationError')
  if (refusal) throw invalid(refusal.detail ?? 'Grailed cannot accept this at the moment.')
  return next()
})

function isFromOwnPage(c: Context<GrailedEnv>, session: SiteSession): boolean {
  // Cookie and header must both equal this one token, which is the log-in's own while keptToken is
  // on.
  const token = c.var.takeRefusal('keptToken') ? session.cookies.csrf_token : freshToken(session)
  return (
    getCookie(c, 'csrf_token') === token &&
    c.req.header('x-csrf-token') === token &&
    c.req.header('x-api-version') === GRAILED.headers.apiVersion &&
    c.req.header('origin') === GRAILED.baseUrl
  )
}

export function ownListing(listings: SiteListings, { username }: SiteAccount, id: string): SiteListing {
  const listing = listings.find('grailed', id)
  // A delisted listing is treated as absent, and this comes before the question of whose it is.
  if (!listing || listing.status === 'delisted') throw new GrailedError(404, 'not_found', 'Listing not found')
  if (listing.seller !== username) throw forbidden('This listing is in another wardrobe.')
  return listing
}
