import type { AxiosInstance } from 'axios'
import type { AppLogger } from '#/core/logging/createLogger'
import type { SessionArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type {
  HandlerFlags,
  MarketplaceHandlerContext,
} from '#/marketplaces/handler/MarketplaceHandlerContext'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'

/** Who asks Mercari. What is left out is the app's own: the stored session, the shared web API client. */
export type MercariCaller = {
  sendRequest?: SendRequest
  apiClient?: AxiosInstance
  flags: Partial<HandlerFlags>
  logger: AppLogger
  userAgent?: string
}

export function callerOf(
  { apiClient, flags, logger }: MarketplaceHandlerContext,
  { cookies, userAgent }: Partial<SessionArgs>,
): MercariCaller {
  const sendRequest = cookies ? sessionRequest({ cookies, userAgent }) : undefined
  return { sendRequest, apiClient, flags, logger, userAgent }
}
