/*
 * Routes each request by its host name to the server of one marketplace, or else to the tools. A
 * site's server is put together from its own pages, the shared pages and its calls, and the order
 * in which they are mounted decides which of them a session check or a refusal can stop.
 */
import { memoize } from 'es-toolkit'
import { Hono } from 'hono'
import type { Backend } from '../Backend'
import { renderNotice } from '../pages/renderPage'
import { controlRoutes } from './frame/controlRoutes'
import type { Site } from './frame/Site'
import type { SiteEnv } from './frame/SiteCalls'
import type { SiteName } from './frame/SiteName'
import { sessionAndRefusals } from './frame/sessionAndRefusals'
import { siteOfHost } from './frame/siteOfHost'
import { listingRoutes } from './pages/listingRoutes'
import { loginRoutes } from './pages/loginRoutes'
import { sellerRoutes } from './pages/sellerRoutes'
import { relay } from './relay'
import { isSiteName, SITES } from './sites'

/** Every marketplace's site, told apart by host name. The plain loopback address serves the tools. */
export function sitesServer(backend: Backend, sites: Record<SiteName, Site> = SITES) {
  // Builds a site's server at its first request and keeps it for the later ones.
  const serverOf = memoize((name: SiteName) => createSite(name, sites[name], backend))

  return new Hono()
    .use(async (c, next) => {
      const host = siteOfHost(new URL(c.req.url).hostname)
      if (!host || !isSiteName(host.site)) return next()
      // The inner server receives the untouched request. The parsed host goes along in its
      // environment, where handlers read it as `c.env.host`.
      return serverOf(host.site).fetch(c.req.raw, { ...(c.env as object), host })
    })
    .route('/', controlRoutes(backend))
    .route('/relay', relay())
}

function createSite(name: SiteName, site: Site, backend: Backend) {
  // Not strict, so `/itm/12/` and `/itm/12` meet the same route.
  const server = new Hono<SiteEnv>({ strict: false })
  const gate = sessionAndRefusals(name, site, backend.siteAccounts)

  const ownPages = site.pages?.(backend) ?? new Hono<SiteEnv>()
  // Hono runs handlers in the order of registration, so the gate must be on these paths before the
  // pages are. It is put on each path singly, because a general one here would also cover the
  // shared pages below.
  for (const { method, path } of ownPages.routes) server.on(method, path, gate)
  server.route('/', ownPages)

  // The shared pages stand before the gate: no refusal may lock a person out of the log-in or of the switches.
  server.route('/', sellerRoutes(name, site, backend))
  // Own pages come earlier, so they can pass a request on to these with `next`, as Shopify does
  // for a published product.
  server.route('/', listingRoutes(name, backend))
  if (site.login) server.route('/', loginRoutes(name, site.login, backend.siteAccounts))
  // From here on the gate covers whatever is left, so a call runs after the session and the
  // refusals are settled.
  server.use(gate)
  if (site.calls) server.route('/', site.calls(backend))
  return server.notFound((c) => c.html(renderNotice(site, 'Page not found', 'There is nothing here.'), 404))
}
