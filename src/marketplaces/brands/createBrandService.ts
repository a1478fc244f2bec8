import { catalogueOf } from '#/marketplaces/categories/categoryRow'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'

type Registration = { marketplaceID?: string; data: { name: string; id: string }[] }

/** Tells a catalogue of brands that it lacks. */
export async function createBrandService(
  { apiClient }: WithApiClient,
  { marketplaceID, data }: Registration,
) {
  await apiClient.post(`/api/rest/v1/brand/${catalogueOf(marketplaceID)}`, data)
}
