import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { getCookeWebRequest, type SendRequest } from './getCookeWebRequest'

const agentHeader = (userAgent?: string): Record<string, string> =>
  userAgent ? { 'user-agent': userAgent } : {}

/** The request function of the session that an operation or a form's look-up was handed. */
export function sessionRequest(
  { cookies, userAgent }: SessionArgs,
  headers: Record<string, string> = {},
): SendRequest {
  return getCookeWebRequest(cookies, { ...agentHeader(userAgent), ...headers })
}

/** For `uploadFile`, which adds nothing of a session by itself. */
export function sessionHeaders({ cookies, userAgent }: SessionArgs): Record<string, string> {
  return { Cookie: cookies, ...agentHeader(userAgent) }
}

/** For the marketplaces that want to be told which app a seller works with. */
export const PARTNER_HEADER = { 'X-Source-Partner': 'Tralix' }
