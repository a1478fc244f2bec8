import { fieldOf, isHttpError } from '#/core/errors/clientErrors'
import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceConnectionExpiredError, MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'

export type Refusal = { status: number; data: unknown }

/** The answer of a failed request, whichever request function made it; nothing when none came. */
export function refusalOf(error: unknown): Refusal | undefined {
  const response = fieldOf(error, 'response')
  const status = fieldOf(response, 'status')
  return typeof status === 'number' ? { status, data: fieldOf(response, 'data') } : undefined
}

/** The seller's words for the failures that every site has; nothing for any other. */
export function commonFailure(marketplace: string, error: unknown): TralixError | undefined {
  const refusal = refusalOf(error)
  const explain = (message: string) =>
    TralixError.fromError(error, message, { allowRetry: true }, { marketplace, status: refusal?.status })

  if (!refusal) return isHttpError(error) ? explain(errorMessagesDict.networkError) : undefined
  if (refusal.status === 429) return explain(errorMessagesDict.marketplace.rateLimit(marketplace))
  const isChallengePage = refusal.status === 403 && typeof refusal.data === 'string'
  return isChallengePage ? explain(errorMessagesDict.marketplace.challenge(marketplace)) : undefined
}

/**
 * For `list` and `delist`: a session that has turned out to be over becomes the very message
 * by which the item editor knows to mark the connection as expired. Any other failure stays.
 */
export function expiredIfLoggedOut(marketplace: string, error: unknown): unknown {
  if (!(error instanceof MarketplaceUserNotLoggedInError)) return error
  return new MarketplaceConnectionExpiredError(
    { marketplace },
    getMarketplaceConnectionExpiredError(marketplace),
  )
}
