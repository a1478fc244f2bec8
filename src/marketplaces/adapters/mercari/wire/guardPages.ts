import { fieldOf } from '#/core/errors/clientErrors'
import { isGatewayFailure } from '#/marketplaces/requests/orNoAnswer'
import { refusalOf } from '#/marketplaces/requests/refusals'

/** Which of the pages that guard Mercari's site a failed request has met, if any. */
export function guardPageOf(error: unknown): 'botProtection' | 'challenge' | undefined {
  const { status, data } = refusalOf(error) ?? {}
  // Its page names Cloudflare too, but the request was let through.
  if (isGatewayFailure(status)) return undefined
  if (typeof data === 'string' && /cloudflare/i.test(data)) return 'botProtection'
  const isOfOurWebApi = fieldOf(data, 'tralixError') !== undefined
  return status === 403 && !isOfOurWebApi ? 'challenge' : undefined
}
