import { fieldOf, isHttpError } from '#/core/errors/clientErrors'
import { errorMessagesDict, getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import {
  MarketplaceConnectionExpiredError,
  MarketplaceUnavailableError,
  MarketplaceUserNotLoggedInError,
} from '#/marketplaces/errors'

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
  const context = { marketplace, status: refusal?.status }
  const { rateLimit, challenge } = errorMessagesDict.marketplace
  const unavailable = (message: string) => new MarketplaceUnavailableError(message, error, context)

  if (!refusal) return isHttpError(error) ? unavailable(errorMessagesDict.networkError) : undefined
  if (refusal.status === 429) return unavailable(rateLimit(marketplace))
  if (refusal.status !== 403 || typeof refusal.data !== 'string') return undefined
  return TralixError.fromError(error, challenge(marketplace), { allowRetry: true }, context)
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
