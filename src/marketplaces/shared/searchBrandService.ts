import { GENERAL_CATALOGUE } from '#/marketplaces/categories/categoryRow'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'

export type Brand = { value: string; label: string }

export type BrandSearch = {
  marketplaceID?: string
  search: string
  /** Looks for the brand with this very value. */
  matchValue?: boolean
  onDemand?: boolean
}

export async function searchBrandService(
  { apiClient }: WithApiClient,
  { marketplaceID, search, matchValue = false, onDemand = false }: BrandSearch,
): Promise<Brand[]> {
  const { data } = await apiClient.get<Brand | Brand[] | null>(
    `/api/rest/v1/brand/${marketplaceID || GENERAL_CATALOGUE}`,
    { params: { search, matchValue, onDemand } },
  )
  return data ? [data].flat() : []
}
