import { useMemo, useState } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { Logger } from '#/core/context/Logger'
import type { AppLogger } from '#/core/logging/createLogger'
import { useUserSelectors } from '#/core/session/userContexts'
import { useMarketplaceHandlers } from '../handler/useMarketplaceHandlers'
import { ConnectionsAPI } from './flows/ConnectionsAPI'
import { connectionActions } from './store/connectionActions'
import { useGrantedMarketplacesAPI } from './useGrantedMarketplacesAPI'

/** The facade keeps its identity until the handlers change. The first render's logger stays. */
export function useConnectionsAPI(options: { logger?: AppLogger } = {}): ConnectionsAPI {
  const [logger] = useState(() => (options.logger ?? Logger()).extend('connectionsApi'))
  const handlers = useMarketplaceHandlers(logger)
  const grantedMarketplacesAPI = useGrantedMarketplacesAPI()
  const productAnalytics = useProductAnalytics()
  const seller = useUserSelectors()
  const userId = seller.userId()
  const countryCode = seller.countryCode()

  return useMemo(() => {
    if (!userId) throw new Error('USER NOT LOGGED IN')
    const actions = connectionActions
    return ConnectionsAPI({
      logger,
      actions,
      handlers,
      userId,
      grantedMarketplacesAPI,
      productAnalytics,
      countryCode,
    })
  }, [logger, handlers, userId, grantedMarketplacesAPI, productAnalytics, countryCode])
}
