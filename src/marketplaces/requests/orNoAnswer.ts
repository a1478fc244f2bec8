import { fieldOf } from '#/core/errors/clientErrors'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'

/** A gateway lost the marketplace, which may have done the work all the same. 520 and 524 are Cloudflare's. */
export const isGatewayFailure = (status: unknown) => [502, 504, 520, 524].some((each) => each === status)

/** Nobody knows whether the marketplace acted on a request that publishes or takes down a listing. */
export class MarketplaceNoAnswerError extends TralixError {
  constructor(cause?: unknown) {
    const { options, ctx } = TralixError.fromError(cause)
    super(errorMessagesDict.timeout, { alertTeam: options.alertTeam }, ctx)
  }
}

/**
 * For a listing that the web API publishes or takes down; an adapter's own request goes through `changeListing`.
 * A failure that the web API answered with passes unchanged; any other becomes `MarketplaceNoAnswerError`.
 */
export async function orNoAnswer<Answer>(request: Promise<Answer>): Promise<Answer> {
  try {
    return await request
  } catch (error) {
    const status = fieldOf(fieldOf(error, 'response'), 'status')
    const isAnswered = error instanceof TralixError || (typeof status === 'number' && status < 500)
    throw isAnswered ? error : new MarketplaceNoAnswerError(error)
  }
}
