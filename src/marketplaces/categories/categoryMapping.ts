import { TralixError } from '#/core/errors/TralixError'
import type {
  MarketplaceHandlerContext,
  WithApiClient,
} from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { Category } from '#/model/taxonomy/category'
import { type CategoryRow, fromV2Category, parseCategoryRows, parser } from './categoryRow'

type MapperQuery = {
  general_category: Category
  general_category_marketplace_id: string
  marketplace_id: string
  user_id?: string
  reverse?: boolean
  country_code?: string
}

/** Finds the marketplace's category for one of the app's own catalogue. */
export async function categoryMapperService(
  { apiClient, logger }: Pick<MarketplaceHandlerContext, 'apiClient' | 'logger'>,
  { reverse, country_code, ...query }: MapperQuery,
): Promise<{ match?: Category; recommendations: Category[] }> {
  if (!query.user_id) throw new TralixError('We had troubles accessing your Tralix account')

  const { general_category: category, general_category_marketplace_id: source } = query
  if (!(category.id && category.path && category.displayName && category.displayPath)) {
    logger.extend('categoryMapper').warn('General category is malformed, avoiding map', {
      source,
      target: query.marketplace_id,
      sourceCategory: JSON.stringify(category),
    })
    return { recommendations: [] }
  }

  const general_category = fromV2Category(category, { marketplace_id: source, country_code })
  const { data } = await apiClient.get<{ match?: CategoryRow; recommendations?: CategoryRow[] } | null>(
    `/api/category/${reverse ? 'reverse' : 'mapper'}`,
    { params: { ...query, general_category } },
  )
  return { match: parser(data?.match), recommendations: parseCategoryRows(data?.recommendations) }
}

/** A seller's correction of a mapping. */
export type CategoryEvent = {
  user_id: string
  general_category: string
  general_category_marketplace_id: string
  marketplace_category: string
  marketplace_id: string
}

export async function categoryEventService(
  { apiClient }: WithApiClient,
  event: CategoryEvent,
): Promise<void> {
  await apiClient.post('/api/category/event', event)
}
