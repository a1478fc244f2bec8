import { useMemo, useState } from 'react'
import { Logger } from '#/core/context/Logger'
import { useApiClient } from '#/core/http/HTTPClientContext'
import type { AppLogger } from '#/core/logging/createLogger'
import { getLocalUserId } from '#/core/session/localSession'
import type { MarketplaceHandler } from '#/marketplaces/handler/MarketplaceHandler'
import { useMarketplaceHandler } from '#/marketplaces/handler/useMarketplaceHandlers'
import type { Category } from '#/model/taxonomy/category'
import { type CategoryEvent, categoryEventService, categoryMapperService } from './categoryMapping'
import { GENERAL_CATALOGUE } from './categoryRow'
import { type CategorySearch, getCategoriesService } from './categorySearch'

export type CategoryAPI = {
  search(query: CategorySearch): Promise<Category[]>
  /** Maps a general category to the target marketplace's, whichever marketplace this record is for. */
  categoryMapper(target: string): (category?: Category | '' | null) => Promise<Category | undefined>
  categoryEvent(event: CategoryEvent): Promise<void>
  /** Absent for "general" and for a marketplace without a handler. */
  getCategorySpecifics?: MarketplaceHandler['getCategorySpecifics']
}

export function useCategoryAPI(marketplaceID: string, parentLogger: AppLogger = Logger()): CategoryAPI {
  const apiClient = useApiClient()
  const handler = useMarketplaceHandler(marketplaceID, parentLogger)
  const [logger] = useState(() => parentLogger.extend('categoryAPI'))

  return useMemo(() => {
    const dependencies = { apiClient, logger }
    return {
      search: (query) => getCategoriesService(dependencies, query),
      categoryMapper: (target) => async (category) => {
        if (!category) return undefined
        const { match } = await categoryMapperService(dependencies, {
          general_category: category,
          general_category_marketplace_id: GENERAL_CATALOGUE,
          marketplace_id: target,
          user_id: getLocalUserId(),
        })
        return match
      },
      categoryEvent: (event) => categoryEventService(dependencies, event),
      getCategorySpecifics: handler?.getCategorySpecifics,
    }
  }, [apiClient, logger, handler])
}
