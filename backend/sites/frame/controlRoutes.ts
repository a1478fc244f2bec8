/*
 * Lets tests steer the sites over HTTP: log an account in, set its refusals, and like, buy,
 * restate or list listings. Every route resolves its path through `accountOf`, which makes the
 * account if it is new, and then works on the same stores as the sites themselves.
 */
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { string } from 'yup'
import type { Backend } from '../../Backend'
import { buyListing } from '../../detection/buyListing'
import { isSiteName, SITES } from '../sites'
import { type Refusal, switchLabels } from './Refusal'
import { cookieText } from './SiteAccounts'
import { LISTING_STATUSES } from './SiteListings'

/** What tests ask of the sites. It answers on the plain loopback address, which Node.js can resolve. */
export function controlRoutes(backend: Backend) {
  const { siteAccounts: accounts, siteListings: listings } = backend
  const accountOf = ({ site, username }: { site: string; username: string }) => {
    // Checked before `open`, so that no account is stored for an unknown site.
    if (!isSiteName(site)) throw new HTTPException(404, { message: `There is no site "${site}"` })
    return accounts.open(site, username)
  }

  return new Hono()
    .basePath('/accounts/:site/:username')
    .post('/sessions', (c) => {
      const session = accounts.logIn(accountOf(c.req.param()))
      return c.json({ account: session.account, cookies: cookieText(session) })
    })
    .put('/refusals', async (c) => {
      const account = accountOf(c.req.param())
      const refusals = await c.req.json<Refusal[]>()
      // Valid kinds are the shared ones and the site's own. One unknown kind turns the whole list
      // away before anything is saved.
      const unknown = refusals.find(({ kind }) => !switchLabels(SITES[account.site].switches)[kind])
      if (unknown) return c.text(`The site has no switch "${unknown.kind}"`, 400)
      // Replaces the earlier list rather than adding to it, so an empty array switches everything
      // off.
      accounts.setRefusals(account, refusals)
      return c.json({})
    })
    .post('/listings/:id/likes', async (c) => {
      const { site } = accountOf(c.req.param())
      const listing = listings.find(site, c.req.param('id'))
      const { buyer } = await c.req.json<{ buyer: string }>()
      // The buyer's account is opened only once the listing is found.
      return listing ? c.json(listings.like(listing, accounts.open(site, buyer))) : c.notFound()
    })
    .post('/listings/:id/purchases', (c) => {
      const listing = listings.find(accountOf(c.req.param()).site, c.req.param('id'))
      // Covers a missing listing as well as a draft, sold or delisted one.
      if (listing?.status !== 'live') return c.notFound()
      buyListing(backend, listing)
      return c.json({})
    })
    .put('/listings/:id/status', async (c) => {
      const listing = listings.find(accountOf(c.req.param()).site, c.req.param('id'))
      // The body is a bare JSON string such as "sold". Any other value throws here, even where the
      // listing does not exist.
      const status = string()
        .oneOf(LISTING_STATUSES)
        .required()
        .validateSync(await c.req.json())
      return listing ? c.json(listings.update(listing, { status })) : c.notFound()
    })
    .get('/listings', (c) => c.json(listings.of(accountOf(c.req.param()))))
}
