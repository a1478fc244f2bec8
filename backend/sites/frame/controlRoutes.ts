import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { Backend } from '../../Backend'
import type { Refusal } from './Refusal'
import { cookieText } from './SiteAccounts'
import { isSiteName } from './siteCatalogue'

/** What tests ask of the sites. It answers on the plain loopback address, which Node.js can resolve. */
export function controlRoutes({ siteAccounts: accounts, siteListings: listings }: Backend) {
  const accountOf = ({ site, username }: { site: string; username: string }) => {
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
      accounts.setRefusals(accountOf(c.req.param()), await c.req.json<Refusal[]>())
      return c.json({})
    })
    .post('/listings/:id/likes', async (c) => {
      const { site } = accountOf(c.req.param())
      const listing = listings.find(site, c.req.param('id'))
      const { buyer } = await c.req.json<{ buyer: string }>()
      return listing ? c.json(listings.like(listing, accounts.open(site, buyer))) : c.notFound()
    })
    .get('/listings', (c) => c.json(listings.of(accountOf(c.req.param()))))
}
