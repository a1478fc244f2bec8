import axios, { type InternalAxiosRequestConfig } from 'axios'
import { Logger } from '#/core/context/Logger'
import { deviceFileTransfer } from '#/marketplaces/files/deviceFileTransfer'
import type { MarketplaceHandlerContext } from './MarketplaceHandlerContext'

type World = Partial<MarketplaceHandlerContext> & {
  /** By their paths. */
  documents?: Record<string, object>
  /** The body with which the web API answers. */
  answer?(request: InternalAxiosRequestConfig): unknown
}

/** For tests: the context of the seller "u1", and the requests that reach the web API through it. */
export function fakeContext({ documents = {}, answer, ...overrides }: World = {}) {
  const requests: InternalAxiosRequestConfig[] = []
  const apiClient = axios.create({
    async adapter(config) {
      requests.push(config)
      return { data: answer?.(config), status: 200, statusText: 'OK', headers: {}, config }
    },
  })
  const context: MarketplaceHandlerContext = {
    ...deviceFileTransfer,
    userId: 'u1',
    logger: Logger(),
    apiClient,
    functionsClient: apiClient,
    flags: {
      MULTI_QUANTITY_ITEMS: true,
      MERCARI_FALLBACK_SERVER: false,
      MERCARI_LIST_FALLBACK_TAB: false,
      POSHMARK_AUTODELIST_OFFERS: false,
    },
    getFirebaseDoc: async <Data>(path: string) => (documents[path] as Data) ?? null,
    updateFirebaseDoc: jest.fn(async () => undefined),
    deleteFirebaseDoc: jest.fn(),
    openURL: jest.fn(),
    ...overrides,
  }
  return { context, requests }
}
