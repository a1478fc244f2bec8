import type { Context } from 'hono'
import { getCookie } from 'hono/cookie'
import { lookUp } from '#/model/lookUp'
import type { SiteAccounts, SiteSession } from './SiteAccounts'
import type { SiteEnv } from './SiteCalls'
import type { Credential } from './SiteFacts'
import type { SiteName } from './SiteName'
import { sessionSecret } from './sessionSecret'

/** For the query key or form field "signature" of an upload: it names a session and gives nothing of it away. */
export const uploadSignature = (session: SiteSession) =>
  `${session.account.id}.${sessionSecret(session, 'upload')}`

/** The session that a request names in the way that its host asks for. */
export async function findSession(c: Context<SiteEnv>, site: SiteName, accounts: SiteAccounts) {
  const { login } = c.var.site
  if (!login) return undefined
  const credential = lookUp(login.credentials ?? {}, c.env.host.name) ?? 'cookie'
  if (credential !== 'signature')
    return accounts.sessionOf(site, tokenOf(c, credential, login.cookies[0]) ?? '')

  const signature = String(c.req.query('signature') ?? (await c.req.parseBody()).signature)
  const [accountId = ''] = signature.split('.')
  return accounts.sessionsOf(site, accountId).find((session) => uploadSignature(session) === signature)
}

function tokenOf(c: Context, credential: Exclude<Credential, 'signature'>, cookieName: string) {
  if (credential === 'cookie') return getCookie(c, cookieName)
  if (credential === 'bearer') return /^Bearer (.+)$/.exec(c.req.header('authorization') ?? '')?.[1]
  return c.req.header(credential.header)
}
