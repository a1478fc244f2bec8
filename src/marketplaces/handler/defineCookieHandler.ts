import { noopHandler } from './absentOperations'
import { commonOperations, missingOperation } from './commonOperations'
import type {
  ConnectionExtras,
  CookieHandlerFactory,
  CookieOperations,
  CookieSession,
  CookieUrls,
} from './MarketplaceHandler'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

type Adapter<Extras> = CookieSession & {
  isBuilt: boolean
  /** For a marketplace whose addresses differ from seller to seller. */
  urlsFor?(context: MarketplaceHandlerContext): CookieUrls
  operations?(context: MarketplaceHandlerContext): Partial<CookieOperations<Extras>>
}

/** An operation of the marketplace's own that the adapter does not bring fails as not implemented. */
export function defineCookieHandler<Extras = ConnectionExtras>({
  validateCookies,
  urlsFor,
  operations,
  ...adapter
}: Adapter<Extras>): CookieHandlerFactory<Extras> {
  const facts = { ...adapter, type: 'non-api' } as const
  const missing = (operation: string) => missingOperation(facts.marketplaceID, operation)

  const factory: CookieHandlerFactory<Extras> = Object.assign((context: MarketplaceHandlerContext) => {
    // New connection records take their addresses from the factory.
    if (urlsFor) factory.urls = urlsFor(context)
    return {
      ...facts,
      urls: factory.urls,
      validateCookies,
      getUser: missing('getUser'),
      connect: missing('connect'),
      disconnect: noopHandler,
      list: missing('list'),
      delist: missing('delist'),
      ...commonOperations(facts.marketplaceID, context),
      ...operations?.(context),
    }
  }, facts)
  return factory
}
