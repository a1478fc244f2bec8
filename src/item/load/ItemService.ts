import { getNewCategory } from '#/marketplaces/categories/categorySearch'
import { getCategorySpecificsService } from '#/marketplaces/categories/getCategorySpecificsService'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import { searchBrandService } from '#/marketplaces/shared/searchBrandService'
import { afterLoad } from './afterLoad'
import type { ItemServiceContext } from './ItemServiceContext'

type Dependencies = Pick<ItemServiceContext, 'user' | 'flags'> & WithApiClient

/** `afterLoad` with its look-ups bound to the web API. */
export function ItemService({ user, flags, apiClient }: Dependencies) {
  return {
    afterLoad: afterLoad({
      user,
      flags,
      searchBrand: (query) => searchBrandService({ apiClient }, query),
      getNewCategory: (query) => getNewCategory({ apiClient }, query),
      getCategorySpecifics: (query) => getCategorySpecificsService({ apiClient }, query),
    }),
  }
}
