import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { getCookeWebRequest, type SendRequest } from './getCookeWebRequest'

const agentHeader = (userAgent?: string): Record<string, string> =>
  userAgent ? { 'user-agent': userAgent } : {}

/** The request function of the session that an operation was handed. */
export function sessionRequest({ cookies, userAgent }: SessionArgs): SendRequest {
  return getCookeWebRequest(cookies, agentHeader(userAgent))
}

/** For `uploadImageFetch`, which adds nothing of a session by itself. */
export function sessionHeaders({ cookies, userAgent }: SessionArgs): Record<string, string> {
  return { Cookie: cookies, ...agentHeader(userAgent) }
}
