import { useIsFocused } from '@react-navigation/native'
import { useEffect, useLayoutEffect } from 'react'
import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { isCookieBasedHandler } from '#/marketplaces/connections/isCookieBasedHandler'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { useMarketplaceHandler } from '#/marketplaces/handler/useMarketplaceHandlers'

/** What the screens on the way to a marketplace's session share: the title, and leaving once connected. */
export function useLoginScreen(marketplaceID: string) {
  const { setOptions, goBack } = useAppNavigation()
  const handler = useMarketplaceHandler(marketplaceID)
  const connection = useMarketplaceConnection(marketplaceID)
  // Shopify has two such screens, one on the other: each leaves in its turn.
  const isDone = useIsFocused() && connection?.status === 'connected'

  useLayoutEffect(
    () => setOptions({ title: `Connect to ${marketplaceNames(marketplaceID)}` }),
    [setOptions, marketplaceID],
  )

  useEffect(() => {
    if (isDone) goBack()
  }, [isDone, goBack])

  if (!isCookieBasedHandler(handler)) throw new Error("API MARKETPLACES SHOULDN'T COME TO THIS SCREEN")
  return { handler, connection }
}
