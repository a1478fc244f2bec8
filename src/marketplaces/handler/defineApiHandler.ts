/*
 * Builds handler factories for marketplaces whose connection and listing work goes through the web
 * API helpers. A factory takes a context and returns one object put together in layers: fixed
 * facts, connection and listing operations, common defaults, then the adapter's own operations. A
 * later layer overrides an earlier one, so the order of the spreads matters.
 */
import { connectFactory, disconnectFactory } from '#/marketplaces/webApi/apiConnection'
import { apiDelist, apiList } from '#/marketplaces/webApi/apiListing'
import { commonOperations } from './commonOperations'
import type {
  ApiHandler,
  ApiHandlerFactory,
  ApiOperations,
  ApiUrls,
  HandledMarketplace,
} from './MarketplaceHandler'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

type Adapter<Extras> = {
  marketplaceID: HandledMarketplace
  urls: ApiUrls
  operations(
    context: MarketplaceHandlerContext,
  ): Pick<ApiOperations<Extras>, 'getUser'> & Partial<ApiOperations<Extras>>
}

/** A marketplace that is connected in the web app and listed on by the web API. */
export function defineApiHandler<Extras>({
  marketplaceID,
  urls,
  operations,
}: Adapter<Extras>): ApiHandlerFactory<Extras> {
  // Shared by the factory and its handlers, so the facts can be read before there is a context.
  const facts = { marketplaceID, type: 'api', urls } as const

  const build = (context: MarketplaceHandlerContext): ApiHandler<Extras> => ({
    ...facts,
    connect: () => connectFactory(marketplaceID)(context),
    disconnect: () => disconnectFactory(marketplaceID)(context),
    async list({ item, useMarketplaceImages = true, previousStatusKey }) {
      const results = await apiList(context, [marketplaceID], item, {
        useMarketplaceImages,
        previousStatusKey,
      })
      // One marketplace was asked for, so its result is the first; an empty array would give
      // undefined.
      return results[0]
    },
    delist: ({ item }) => apiDelist(context, [marketplaceID], item),
    ...commonOperations(marketplaceID, context),
    ...operations(context),
  })
  return Object.assign(build, facts)
}
