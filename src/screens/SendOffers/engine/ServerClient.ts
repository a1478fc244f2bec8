/*
 * Wraps an HTTP client in the few calls that sending offers needs: reading and storing a
 * marketplace's form defaults, and saving offers. Reading gives an observable that can be
 * cancelled, while both writes give promises that run to their end.
 */
import type { AxiosInstance, AxiosRequestConfig } from 'axios'
import { from, Observable } from 'rxjs'
import type { OfferFormValues, TralixOffer } from '#/marketplaces/offers/TralixOffer'

const offersURL = {
  base: '/api/offers',
  defaults: (marketplaceId: string) => `/api/offers/defaults/${marketplaceId}`,
}

export function ServerClient(apiClient: Pick<AxiosInstance, 'request'>) {
  const send = async <Body>(config: AxiosRequestConfig) => (await apiClient.request<Body>(config)).data

  /** Unsubscribing cancels the request. */
  const fromApiClient = <Body>(config: AxiosRequestConfig) =>
    new Observable<Body>((subscriber) => {
      // Each subscription makes its own controller and request, so subscribing again, as a retry
      // does, asks the server anew. The abort also runs after a normal end, when it has nothing
      // left to cancel.
      const controller = new AbortController()
      subscriber.add(() => controller.abort())
      return from(send<Body>({ ...config, signal: controller.signal })).subscribe(subscriber)
    })

  return {
    offers: {
      defaults: {
        getDefaults$: (marketplaceId: string) =>
          fromApiClient<Partial<OfferFormValues> | null>({
            method: 'GET',
            url: offersURL.defaults(marketplaceId),
          }),
        putDefault: ({ marketplaceId, values }: { marketplaceId: string; values: OfferFormValues }) =>
          send<unknown>({ method: 'PUT', url: offersURL.defaults(marketplaceId), data: values }),
      },
      /** Adds them to the seller's history of offers. An offer that is saved twice is there once. */
      saveOffers: (offers: TralixOffer[]) =>
        send<unknown>({ method: 'POST', url: offersURL.base, data: offers }),
    },
  }
}
