import type { AxiosInstance } from 'axios'
import type { AppLogger } from '#/core/logging/createLogger'
import type { UserSettings } from '#/core/session/UserData'
import type { FileTransfer } from '#/marketplaces/files/FileTransfer'

export type HandlerFlags = {
  MULTI_QUANTITY_ITEMS: boolean
  MERCARI_FALLBACK_SERVER: boolean
  MERCARI_LIST_FALLBACK_TAB: boolean
  POSHMARK_AUTODELIST_OFFERS: boolean
}

/**
 * All that an adapter may touch outside its marketplace.
 * Seller, clients and flags follow the session: read them when an operation runs, not when it is bound.
 */
export type MarketplaceHandlerContext = FileTransfer & {
  readonly userId: string
  readonly logger: AppLogger
  readonly functionsClient: AxiosInstance
  readonly apiClient: AxiosInstance
  readonly flags: HandlerFlags
  readonly settings?: UserSettings
  /** The document's data, or null when there is none. */
  getFirebaseDoc<Data = Record<string, unknown>>(path: string): Promise<Data | null>
  updateFirebaseDoc(path: string, data: Record<string, unknown>): Promise<void>
  deleteFirebaseDoc(path: string): Promise<void>
  openURL(url: string): Promise<void>
}

export type WithApiClient = Pick<MarketplaceHandlerContext, 'apiClient'>

/** The same context under another logger. A spread copy would stop following the session. */
export function withLogger(context: MarketplaceHandlerContext, logger: AppLogger): MarketplaceHandlerContext {
  return Object.defineProperties(
    { ...context },
    { ...Object.getOwnPropertyDescriptors(context), logger: { value: logger } },
  )
}
