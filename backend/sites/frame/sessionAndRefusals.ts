import type { Context, MiddlewareHandler } from 'hono'
import { getCookie } from 'hono/cookie'
import { renderNotice } from '../../pages/renderPage'
import type { RefusalKind } from './Refusal'
import type { SiteAccounts } from './SiteAccounts'
import type { SiteEnv } from './SiteCalls'
import { SITES, type SiteName } from './siteCatalogue'

/** The refusals that meet a request before the site has read it. */
const AT_THE_GATE = [
  { kind: 'rateLimit', status: 429, title: 'Too many requests', text: 'Please try again in a minute.' },
  { kind: 'challenge', status: 403, title: 'Are you a person?', text: 'Solve the challenge to go on.' },
  {
    kind: 'botProtection',
    status: 403,
    title: 'Just a moment',
    text: 'Cloudflare is checking your browser.',
  },
] as const

/** Finds the request's session, and does to the request what is switched on for that account. */
export function sessionAndRefusals(site: SiteName, accounts: SiteAccounts): MiddlewareHandler<SiteEnv> {
  return async (c, next) => {
    const session = accounts.sessionOf(site, getCookie(c))
    const request = await describeRequest(c)
    const take = (kind: RefusalKind) => session && accounts.takeRefusal(session.account, kind, request)

    const refused = AT_THE_GATE.find(({ kind }) => take(kind))
    if (refused) return c.html(renderNotice(SITES[site], refused.title, refused.text), refused.status)

    c.set('session', take('expiredSession') ? undefined : session)
    c.set('takeRefusal', take)
    await next()

    if (take('noAnswer')) c.env.incoming.socket.destroy()
    else if (take('garbledAnswer')) c.res = new Response('{"data":{"\u0000<!--', { status: 200 })
  }
}

async function describeRequest({ req }: Context): Promise<string> {
  const { pathname, search } = new URL(req.url)
  const body = req.header('content-type')?.includes('json') ? await req.text() : ''
  return `${req.method} ${pathname}${search} ${body}`
}
