/*
 * Asks the web API for brands in the catalogue that belongs to a marketplace and gives them as a
 * list, whatever shape the answer has.
 */
import { catalogueOf } from '#/marketplaces/categories/categoryRow'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'

export type Brand = { value: string; label: string }

type BrandSearch = {
  marketplaceID?: string
  search: string
  categoryID?: string
  /** Looks for the brand with this very value. */
  matchValue?: boolean
  onDemand?: boolean
}

export async function searchBrandService(
  { apiClient }: WithApiClient,
  { marketplaceID, search, categoryID, matchValue = false, onDemand = false }: BrandSearch,
): Promise<Brand[]> {
  const { data } = await apiClient.get<Brand | Brand[] | null>(
    `/api/rest/v1/brand/${catalogueOf(marketplaceID)}`,
    { params: { search, categoryID, matchValue, onDemand } },
  )
  // One brand becomes a list of one, a list stays as it is because `flat` removes the added level,
  // and null gives an empty list.
  return data ? [data].flat() : []
}
