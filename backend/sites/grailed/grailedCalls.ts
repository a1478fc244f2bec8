/*
 * Answers Grailed's calls by joining the page for selling, a help page and the account call with
 * four groups of calls mounted at the root. Errors thrown in a handler or in the signedIn
 * middleware all reach the one onError here, which turns them into a response. Opening /sell sets
 * the CSRF cookie that signedIn later expects on each write, so a seller's page comes before her
 * posts.
 */
import { addDays } from 'date-fns'
import { Hono } from 'hono'
import { setCookie } from 'hono/cookie'
import { renderNotice } from '../../pages/renderPage'
import { randomId } from '../../randomId'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { GrailedError } from './GrailedError'
import { listingCalls } from './listingCalls'
import { offerCalls } from './offerCalls'
import { photoCalls } from './photoCalls'
import { shippingCalls } from './shippingCalls'
import { freshToken, signedIn } from './signedIn'

export const grailedCalls: SiteCalls = (backend) =>
  new Hono<SiteEnv>()
    .onError((error) => GrailedError.from(error).toResponse())
    .get('/sell', (c) => {
      const { site, session, takeRefusal } = c.var
      setCookie(c, 'last_visit', randomId(8), { expires: addDays(new Date(), 1) })
      // Replaces the log-in's token. Under keptToken the old cookie stays, and signedIn compares
      // with that one instead.
      if (session && !takeRefusal('keptToken')) setCookie(c, 'csrf_token', freshToken(session))
      return c.html(renderNotice(site, 'Sell', 'Listings come here from the app.'))
    })
    .get('/how-to-sell/measurements', (c) =>
      c.html(renderNotice(c.var.site, 'Measurements', 'Lay the item flat and measure from seam to seam.')),
    )
    .get('/api/users/me', signedIn, (c) => {
      const { id, username, email } = c.var.signedIn.account
      const default_shipping_costs = { us: { amount: 12, enabled: true } }
      const is_banned = Boolean(c.var.takeRefusal('banned'))
      // The account holds its id as a string, while this answer gives a number.
      return c.json({ data: { id: Number(id), username, email, is_banned, default_shipping_costs } })
    })
    .route('/', photoCalls(backend.siteListings))
    .route('/', listingCalls(backend.siteListings))
    .route('/', offerCalls(backend))
    .route('/', shippingCalls)
