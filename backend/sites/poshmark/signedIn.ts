/*
 * Guards the site's calls and finds the post a call is about. `signedIn` checks the session, the
 * page a write comes from, the user id in the path and the switched-on refusal, in that order,
 * then sets `account` for the handlers. Those pass it to `ownPost`, which gives back only a post
 * of that seller.
 */
import { createMiddleware } from 'hono/factory'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import type { SiteAccount } from '../frame/SiteAccounts'
import type { SiteEnv } from '../frame/SiteCalls'
import type { SiteListing, SiteListings } from '../frame/SiteListings'
import { sessionSecret } from '../frame/sessionSecret'
import { PoshmarkError } from './PoshmarkError'

export type PoshmarkEnv = SiteEnv & { Variables: { account: SiteAccount } }

/** Lets through a logged-in seller's calls, and of the writes only those that come from the site's own page. */
export const signedIn = createMiddleware<PoshmarkEnv>((c, next) => {
  const { session } = c.var
  // This comes first because the checks below read the session.
  if (!session) throw new PoshmarkError('AuthenticationError')
  const isFromOwnPage =
    c.req.header('x-xsrf-token') === sessionSecret(session, 'csrf') &&
    c.req.header('origin') === POSHMARK.baseUrl
  // A write needs both the session's own token and the site's origin; a GET needs neither.
  if (c.req.method !== 'GET' && !isFromOwnPage) throw new PoshmarkError('InvalidCsrfTokenError')

  // The id is read from the path itself, as this runs for a wildcard route without a `userId`
  // parameter. "/vm-rest/users/42/posts" gives "42", while paths without a user give undefined and
  // skip the check.
  const userId = /^\/vm-rest\/users\/([^/]*)/.exec(c.req.path)?.[1]
  if (userId !== undefined && userId !== session.account.id)
    throw new PoshmarkError('InsufficientPrivilegesError')

  // Asked for last, so a call that fails an earlier check does not reach the refusal.
  const refusal = c.var.takeRefusal('validationError')
  if (refusal) throw PoshmarkError.switchedOn(refusal.detail)
  c.set('account', session.account)
  return next()
})

/**
 * A delisted post is answered like one that never existed, with 404, and another seller's with
 * 403. The default id lets callers pass a query value that may be missing.
 */
export function ownPost(listings: SiteListings, { username }: SiteAccount, id = ''): SiteListing {
  const post = listings.find('poshmark', id)
  if (!post || post.status === 'delisted') throw new PoshmarkError('NotFoundError')
  if (post.seller !== username)
    throw new PoshmarkError('InsufficientPrivilegesError', 'This listing is in another closet.')
  return post
}
