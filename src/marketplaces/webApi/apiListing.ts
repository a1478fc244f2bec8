/*
 * Sends listing and delisting requests for one item to the web API and hands back the results as
 * they come, one call serving several marketplaces. Errors of the request itself are not caught
 * here and reject the promise.
 */
import type { ApiDelistResult, ApiListArgs, ApiListResult } from '#/marketplaces/handler/MarketplaceHandler'
import type {
  MarketplaceHandlerContext,
  WithApiClient,
} from '#/marketplaces/handler/MarketplaceHandlerContext'
import { getSoldDetails } from '#/marketplaces/shared/getSoldDetails'
import type { Item } from '#/model/item/Item'

/** The back end writes the outcome into the item; a refusal comes back as a result, not as a failure. */
export async function apiList(
  { apiClient, flags }: Pick<MarketplaceHandlerContext, 'apiClient' | 'flags'>,
  marketplaces: string[],
  item: Item,
  options: Omit<ApiListArgs, 'item'>,
): Promise<ApiListResult[]> {
  // Marketplaces and flags come last, so nothing in `options` can replace them.
  const body = { ...options, marketplaces, flags }
  return (await apiClient.post<ApiListResult[]>(`/api/item/${item.itemID}/list`, body)).data
}

export async function apiDelist(
  { apiClient }: WithApiClient,
  marketplaces: string[],
  item: Item,
): Promise<ApiDelistResult[]> {
  // A sale without a date is not named. Null becomes undefined so that JSON drops the key instead
  // of sending null.
  const body = { marketplaces, marketplaceSold: getSoldDetails(item).marketplaceSold ?? undefined }
  return (await apiClient.post<ApiDelistResult[]>(`/api/item/${item.itemID}/delist`, body)).data
}
