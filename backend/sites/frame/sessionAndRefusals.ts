/*
 * Wraps a site's calls in the refusals set for the account behind the request. Refusals that turn
 * a request away come first, then the session and `takeRefusal` are handed on, and those that
 * spoil only the answer run after the site has done its work.
 */
import type { Context, MiddlewareHandler } from 'hono'
import { renderNotice } from '../../pages/renderPage'
import { findSession } from './findSession'
import type { Refusal } from './Refusal'
import type { SiteAccounts } from './SiteAccounts'
import type { SiteEnv } from './SiteCalls'
import type { SiteFacts } from './SiteFacts'
import type { SiteName } from './SiteName'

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
export function sessionAndRefusals(
  site: SiteName,
  facts: SiteFacts,
  accounts: SiteAccounts,
): MiddlewareHandler<SiteEnv> {
  const { login, switches = {} } = facts

  return async (c, next) => {
    // A request that one of the site's own pages passed on has been here already.
    if (c.get('takeRefusal')) return next()

    c.set('site', facts)
    const request = await describeRequest(c)
    const session = await findSession(c, site, accounts)
    // Without a session, the account may still be known from an identifier in the request itself.
    const account = session?.account ?? accounts.withId(site, login?.accountIdIn?.(c.req) ?? '')
    // Both limits must hold: the one of the site's switch here, and the refusal's own in
    // `accounts.takeRefusal`. Each successful call may use up one of its `times`.
    const take = (kind: Refusal['kind']) =>
      account && request.includes(switches[kind]?.request ?? '')
        ? accounts.takeRefusal(account, kind, request)
        : undefined

    for (const [kind, { answer }] of Object.entries(switches)) {
      const refusal = answer && take(kind)
      if (refusal) return answer(refusal)
    }
    // A kind that the site words itself is skipped here. `find` stops at the first refusal taken,
    // so later kinds keep their count.
    const refused = AT_THE_GATE.find(({ kind }) => !switches[kind] && take(kind))
    if (refused) return c.html(renderNotice(facts, refused.title, refused.text), refused.status)
    if (login && take('loginRedirect')) return c.redirect(login.paths[0] ?? '/')

    c.set('session', take('expiredSession') ? undefined : session)
    c.set('takeRefusal', take)
    await next()

    // These wait until `next` is done, so the site's changes stand although the caller sees a
    // failure.
    if (take('noAnswer')) c.env.incoming.socket.destroy()
    else if (take('serverError')) c.res = new Response('Internal Server Error', { status: 500 })
    else if (take('garbledAnswer')) c.res = new Response('{"data":{"\u0000<!--', { status: 200 })
  }
}

async function describeRequest({ req }: Context): Promise<string> {
  const { pathname, search } = new URL(req.url)
  // Reads a clone, because a body can be read only once and the site's calls still need it.
  // Uploads with files are left unread.
  const body = /json|urlencoded/.test(req.header('content-type') ?? '') ? await req.raw.clone().text() : ''
  return `${req.method} ${pathname}${search} ${body}`
}
