import { fieldOf, isHttpError, textFieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import { MarketplaceUnavailableError } from '#/marketplaces/errors'

export type Refusal = {
  status: number
  data: unknown
  /** Of a redirect that was not followed. */
  location?: string
}

/** The answer of a failed request, whichever request function made it; nothing when none came. */
export function refusalOf(error: unknown): Refusal | undefined {
  const response = fieldOf(error, 'response')
  const status = fieldOf(response, 'status')
  const location = textFieldOf(fieldOf(response, 'headers'), 'location')
  return typeof status === 'number' ? { status, data: fieldOf(response, 'data'), location } : undefined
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

/** Whether the answer is a redirect to this page, whatever the query. */
export function redirectsTo({ location }: Refusal, page: string): boolean {
  const pathOf = (address: string) => address.replace(/^https?:\/\/[^/]+|\/?([?#].*)?$/g, '')
  return location !== undefined && pathOf(location) === pathOf(page)
}

/** The two answers by which every site says that the session is over. */
export const endsSession = (answer: Refusal | undefined, loginUrl: string) =>
  answer !== undefined && (answer.status === 401 || redirectsTo(answer, loginUrl))
