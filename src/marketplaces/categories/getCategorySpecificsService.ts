import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { CategorySpecificsV2 } from '#/model/taxonomy/categorySpecifics'

type CategorySpecificsQuery = {
  marketplaceID: string
  categoryID: string
  /** Categories whose fields are wanted as well. */
  path?: string[]
  /** Further query values, usually the category's own `extras`. */
  extras?: Record<string, unknown>
  onDemand?: boolean
}

/** A category's fields as the web API has them; `parseCategorySpecificsV2ToV1` gives the app's form. */
export async function getCategorySpecificsService(
  { apiClient }: WithApiClient,
  { marketplaceID, categoryID, path, extras, onDemand }: CategorySpecificsQuery,
): Promise<CategorySpecificsV2> {
  const { onDemand: _, ...extraValues } = extras ?? {}
  const pathPart = path?.length ? `&p=${path.map(encodeURIComponent).join(',')}` : ''
  const extrasPart = Object.entries({ ...extraValues, ...(onDemand && { onDemand }) })
    .map(([key, value]) => `&${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('')
  const address = `/api/category/specifics/${marketplaceID}/category/${encodeURIComponent(categoryID)}`
  const { data } = await apiClient.get<CategorySpecificsV2>(`${address}?${pathPart}${extrasPart}`)
  return data
}
