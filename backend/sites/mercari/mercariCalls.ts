import { Hono } from 'hono'
import { randomId } from '../../randomId'
import type { SiteSession } from '../frame/SiteAccounts'
import type { SiteCalls, SiteEnv } from '../frame/SiteCalls'
import { sessionSecret } from '../frame/sessionSecret'

export const mercariCalls: SiteCalls = () =>
  new Hono<SiteEnv>().get('/v1/initialize', (c) => c.json(describeSession(c.var.session)))

function describeSession(session: SiteSession | undefined) {
  if (!session) return { csrf: randomId(32), accessToken: null, user: null }
  const { id, username, email } = session.account
  return {
    csrf: sessionSecret(session, 'csrf'),
    accessToken: sessionSecret(session, 'access'),
    user: { id: Number(id), name: username, email },
  }
}
