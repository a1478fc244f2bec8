import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { Category } from '#/model/taxonomy/category'
import { type CategoryRow, catalogueOf, parseCategoryRows, parser, ROOT_CATEGORY_ID } from './categoryRow'

export type CategorySearch = { marketplace_id?: string; parent_category_id?: string; text?: string }

const cataloguePath = (marketplaceID?: string) => `/api/category/${catalogueOf(marketplaceID)}`

export async function getCategoriesService(
  { apiClient }: WithApiClient,
  { marketplace_id, parent_category_id, text }: CategorySearch,
): Promise<Category[]> {
  const params = { parent_category_id: parent_category_id || ROOT_CATEGORY_ID, text }
  const { data } = await apiClient.get<unknown>(cataloguePath(marketplace_id), { params })
  return parseCategoryRows(data)
}

export async function getCategoryService(
  { apiClient }: WithApiClient,
  {
    marketplace_id,
    category_id = '',
    text,
  }: { marketplace_id?: string; category_id?: string; text?: string },
): Promise<Category | undefined> {
  const { data } = await apiClient.get<CategoryRow | CategoryRow[] | null>(cataloguePath(marketplace_id), {
    params: { category_id, text },
  })
  return parser(Array.isArray(data) ? data[0] : data)
}

/** The first category without sub-categories that a text finds. A failed search finds none. */
export async function getNewCategory(
  dependencies: WithApiClient,
  { marketplaceID, text }: { marketplaceID: string; text: string },
): Promise<Category | undefined> {
  const found = await getCategoriesService(dependencies, { marketplace_id: marketplaceID, text }).catch(
    () => [],
  )
  return found.find(({ hasChildren }) => !hasChildren)
}
