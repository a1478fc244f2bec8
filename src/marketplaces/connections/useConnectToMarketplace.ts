import { useCallback } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { Logger } from '#/core/context/Logger'
import type { AskForLogin } from './flows/connect'
import { useConnectionsAPI } from './useConnectionsAPI'

/** What a connect button does: connects, and opens the marketplace's log-in where that is still needed. */
export function useConnectToMarketplace() {
  const connections = useConnectionsAPI({ logger: Logger().extend('marketplacesScreen') })
  const { navigate } = useAppNavigation()

  return useCallback(
    async (marketplaceID: string) => {
      const askForLogin: AskForLogin = async ({ isSessionOver }) => {
        // The cookie manager has reported its failure, and a new log-in replaces the cookies anyway.
        if (isSessionOver) await connections.cleanAllCookies(marketplaceID).catch(() => undefined)
        const route = marketplaceID === 'shopify' ? 'MarketplaceConnectionSettings' : 'MarketplaceConnection'
        navigate(route, { marketplaceID })
      }
      await connections.connect(
        marketplaceID,
        connections.isApiMarketplace(marketplaceID) ? undefined : askForLogin,
      )
    },
    [connections, navigate],
  )
}
