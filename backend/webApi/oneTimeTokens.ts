import type { Backend } from '../Backend'
import { randomId } from '../randomId'
import type { Region, Seller } from '../Seller'
import type { EndpointGroup } from './WebApi'

const LIFETIME_MS = 5 * 60_000

const tokensOf = (backend: Backend) => backend.records<{ region: Region; expiresAt: number }>('oneTimeTokens')

/** The token with which the app signs its seller in at the web app. */
export const oneTimeTokenEndpoints: EndpointGroup = (api, backend) => {
  api.post('/api/user/token', (c) => {
    const { uid, region } = c.var.seller
    const token = randomId(40)
    tokensOf(backend).set(uid, { region, expiresAt: Date.now() + LIFETIME_MS }, token)
    return c.json({ token, userId: uid })
  })
}

/** Whose token it is, the first time that it is asked and only while the token is fresh. */
export function redeemOneTimeToken(backend: Backend, token: string): Seller | undefined {
  const tokens = tokensOf(backend)
  const found = tokens.find(token)
  if (!found) return undefined
  tokens.delete(found.uid, token)
  return found.value.expiresAt > Date.now() ? { uid: found.uid, region: found.value.region } : undefined
}
