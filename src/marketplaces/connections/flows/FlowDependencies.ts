import type { ProductAnalytics } from '#/core/analytics/createAnalyticsClient'
import type { AppLogger } from '#/core/logging/createLogger'
import type { CookieHandler, MarketplaceHandlers } from '../../handler/MarketplaceHandler'
import { persistentCookiesFactory } from '../cookies/persistentCookiesFactory'
import type { ConnectionActions } from '../store/connectionActions'
import type { Grant } from '../useGrantedMarketplacesAPI'

/** What the flows work with, all of it for one seller. */
export interface FlowDependencies {
  logger: AppLogger
  actions: Omit<ConnectionActions, 'getState' | 'reset'>
  handlers: Partial<MarketplaceHandlers>
  userId: string
  grantedMarketplacesAPI: { set(grant: Grant): Promise<unknown> }
  productAnalytics: Pick<ProductAnalytics, 'track'>
  countryCode: string
}

export function cookieStoreOf({ logger, userId }: FlowDependencies, handler: CookieHandler) {
  const { marketplaceID, urls, validateCookies } = handler
  return persistentCookiesFactory({ logger, userId, marketplaceID, urls, validateCookies })
}
