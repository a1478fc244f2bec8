import { Hono } from 'hono'
import type { Backend } from '../Backend'
import { renderNotice } from '../pages/renderPage'
import { controlRoutes } from './frame/controlRoutes'
import type { SiteCalls, SiteEnv } from './frame/SiteCalls'
import { sessionAndRefusals } from './frame/sessionAndRefusals'
import { SITES, type SiteName, siteOfHost } from './frame/siteCatalogue'
import { mercariCalls } from './mercari/mercariCalls'
import { listingRoutes } from './pages/listingRoutes'
import { loginRoutes } from './pages/loginRoutes'
import { sellerRoutes } from './pages/sellerRoutes'
import { poshmarkCalls } from './poshmark/poshmarkCalls'
import { relay } from './relay'

/** One line for each marketplace whose adapter calls its site. */
const SITE_CALLS: Partial<Record<SiteName, SiteCalls>> = {
  mercari: mercariCalls,
  poshmark: poshmarkCalls,
}

/** Every marketplace's site, told apart by host name. The plain loopback address serves the tools. */
export function sitesServer(backend: Backend, siteCalls = SITE_CALLS) {
  const sites = new Map<SiteName, Hono<SiteEnv>>()

  return new Hono()
    .use(async (c, next) => {
      const name = siteOfHost(new URL(c.req.url).hostname)
      if (!name) return next()
      const site = sites.get(name) ?? createSite(name, backend, siteCalls[name])
      sites.set(name, site)
      return site.fetch(c.req.raw, c.env as SiteEnv['Bindings'])
    })
    .route('/', controlRoutes(backend))
    .route('/relay', relay())
}

function createSite(name: SiteName, backend: Backend, calls?: SiteCalls) {
  const { login } = SITES[name]
  const site = new Hono<SiteEnv>({ strict: false })

  // The pages come first: no refusal may lock a person out of the log-in or of the switches.
  site.route('/', sellerRoutes(name, backend))
  site.route('/', listingRoutes(name, backend))
  if (login) site.route('/', loginRoutes(name, login, backend.siteAccounts))
  site.use(sessionAndRefusals(name, backend.siteAccounts))
  if (calls) site.route('/', calls(backend))
  return site.notFound((c) =>
    c.html(renderNotice(SITES[name], 'Page not found', 'There is nothing here.'), 404),
  )
}
