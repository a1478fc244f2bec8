/*
 * Prepares the item loader for real use by giving it the seller, the flags and three look-ups that
 * go through the API client. The loader sees functions that take a query alone.
 */
import { withTimeout } from 'es-toolkit/promise'
import { getNewCategory } from '#/marketplaces/categories/categorySearch'
import { getCategorySpecificsService } from '#/marketplaces/categories/getCategorySpecificsService'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import { afterLoad } from './afterLoad'
import type { ItemServiceContext } from './ItemServiceContext'

type Dependencies = Pick<ItemServiceContext, 'user' | 'flags'> & WithApiClient

/** The item waits for its look-ups, and opens well without them. */
const LOOK_UP_TIME_LIMIT_MS = 4000

/** `afterLoad` with its look-ups bound to the web API. */
export function ItemService({ user, flags, apiClient }: Dependencies) {
  // A look-up that takes longer than the limit is rejected, though the request itself is not
  // cancelled. The loader therefore has to cope with a rejection.
  const bind =
    <Query, Answer>(service: (client: WithApiClient, query: Query) => Promise<Answer>) =>
    (query: Query) =>
      withTimeout(() => service({ apiClient }, query), LOOK_UP_TIME_LIMIT_MS)

  return {
    afterLoad: afterLoad({
      user,
      flags,
      searchBrand: bind(searchBrandService),
      getNewCategory: bind(getNewCategory),
      getCategorySpecifics: bind(getCategorySpecificsService),
    }),
  }
}
