import { once } from 'es-toolkit'
import { RateLimiter, type RateLimiterOpts } from 'limiter'
import { Logger } from '#/core/context/Logger'
import { FacebookRateLimitExceededTralixSideError } from './errors'

export type FacebookConfig = { getRootComponentEditLimit: RateLimiterOpts }

/**
 * The allowance of edit queries, of which Facebook tolerates few. There is one for all accounts, made from the
 * first configuration that is seen. A query beyond it is refused, not queued.
 */
export const createGetRootComponentEditLimit = once(({ getRootComponentEditLimit }: FacebookConfig) => {
  const limiter = new RateLimiter(getRootComponentEditLimit)
  return {
    wrap: (send: () => Promise<unknown>) => async () => {
      if (limiter.tryRemoveTokens(1)) return send()

      const logger = Logger().extend('getRootComponentEditLimit').extend('depleted')
      logger.warn('Avoiding to do a request to Fb graphql because of limiting', { empty: true })
      throw new FacebookRateLimitExceededTralixSideError({ ...logger.traces })
    },
  }
})
