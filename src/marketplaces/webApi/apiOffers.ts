/*
 * Builds, for a given marketplace, the functions that page through items eligible for an offer and
 * that send offers. The first gives an observable, the second a promise.
 */
import { defer, map, type Observable } from 'rxjs'
import type { EligibleItemsArgs, SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { WithApiClient } from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { EligibleItemsPage } from '#/marketplaces/offers/eligibleItemToOffer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'

/**
 * With `defer` the request starts on subscription, not on the call, and each new subscription
 * sends it again.
 */
export function createApiGetEligibleOffersHandler(marketplaceId: string) {
  return (
    { apiClient }: WithApiClient,
    { cursor, nextPage }: EligibleItemsArgs,
  ): Observable<EligibleItemsPage> =>
    defer(() =>
      apiClient.get<EligibleItemsPage>('/api/offers/eligible-items-to-offer', {
        params: { marketplaceId, cursor, nextPage },
      }),
    ).pipe(map(({ data }) => data))
}

export function createApiSendOffersHandler(marketplaceId: string) {
  // The marketplace is part of the address, so the request body goes out unchanged.
  return async ({ apiClient }: WithApiClient, request: SendOffersArgs): Promise<TralixOffer[]> =>
    (await apiClient.post<TralixOffer[]>(`/api/offers/send/${marketplaceId}`, request)).data
}
