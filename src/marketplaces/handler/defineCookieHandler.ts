/*
 * Builds handler factories for marketplaces where the adapter itself connects, lists and delists.
 * The factory merges the defaults with the adapter's operations, then wraps `list` and `delist` so
 * that a rejection passes through `listingFailure` before it reaches the caller. The other
 * operations reject with their errors as they are.
 */
import { isHttpError } from '#/core/errors/clientErrors'
import { asExpiredConnection } from '#/marketplaces/errors'
import { commonFailure } from '#/marketplaces/requests/refusals'
import { TralixWebRequestError } from '#/marketplaces/requests/TralixWebRequestError'
import { noopHandler } from './absentOperations'
import { commonOperations } from './commonOperations'
import type {
  ConnectionExtras,
  CookieHandlerFactory,
  CookieOperations,
  CookieSession,
  CookieUrls,
  DelistArgs,
  ListArgs,
} from './MarketplaceHandler'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

export type CookieFacts = CookieSession & {
  /** For a marketplace whose addresses differ from seller to seller. */
  urlsFor?(context: MarketplaceHandlerContext): CookieUrls
}

type Adapter<Extras> = CookieFacts & {
  operations(
    context: MarketplaceHandlerContext,
  ): Pick<CookieOperations<Extras>, 'getUser' | 'connect' | 'list' | 'delist'> &
    Partial<CookieOperations<Extras>>
}

/** An adapter says that the session is over by throwing `MarketplaceUserNotLoggedInError` or `NotConnectedError`. */
export function defineCookieHandler<Extras = ConnectionExtras>({
  validateCookies,
  urlsFor,
  operations,
  ...adapter
}: Adapter<Extras>): CookieHandlerFactory<Extras> {
  const facts = { ...adapter, type: 'non-api' } as const
  const fail = (error: unknown) => Promise.reject(listingFailure(facts.marketplaceID, error))

  const factory: CookieHandlerFactory<Extras> = Object.assign((context: MarketplaceHandlerContext) => {
    // New connection records take their addresses from the factory.
    if (urlsFor) factory.urls = urlsFor(context)
    // `list` and `delist` are taken out of the spread below, so only their wrapped versions reach
    // the handler.
    const { list, delist, ...own } = operations(context)
    return {
      ...facts,
      urls: factory.urls,
      validateCookies,
      disconnect: noopHandler,
      ...commonOperations(facts.marketplaceID, context),
      ...own,
      // The adapter must return a promise here: an error thrown before it does would bypass
      // `fail`.
      list: (args: ListArgs<Extras>) => list(args).catch(fail),
      delist: (args: DelistArgs<Extras>) => delist(args).catch(fail),
    }
  }, facts)
  return factory
}

function listingFailure(marketplace: string, error: unknown): unknown {
  // An ended session comes first, so no other explanation can hide it from the caller.
  const expired = asExpiredConnection(marketplace, error)
  if (expired) return expired
  // A refusal of our own web API is not the marketplace's.
  const isUnexplained = error instanceof TralixWebRequestError || (isHttpError(error) && !error.response)
  // An HTTP error that carries a response passes on unchanged, as does any error for which
  // `commonFailure` returns nothing. The caller therefore gets the original error whenever there
  // is no better one.
  return (isUnexplained && commonFailure(marketplace, error)) || error
}
