import { useMemo } from 'react'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import type { MercariCaller } from '#/marketplaces/adapters/mercari/api/MercariCaller'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { getCookeWebRequest } from '#/marketplaces/requests/getCookeWebRequest'

export type ConnectedCaller = MercariCaller & { accountId: string }

/** What the form's look-ups ask Mercari with. Absent while no account is connected. */
export function useMercariCaller(): ConnectedCaller | undefined {
  const connection = useMarketplaceConnection('mercari')
  const accountId = connection?.user?.id
  const cookies = connection?.cookies
  const MERCARI_LIST_FALLBACK_TAB = useIsFlagEnabled('MERCARI_LIST_FALLBACK_TAB')
  const MERCARI_FALLBACK_SERVER = useIsFlagEnabled('MERCARI_FALLBACK_SERVER')

  return useMemo(() => {
    if (!accountId) return undefined
    return {
      accountId,
      sendRequest: getCookeWebRequest(cookies),
      flags: { MERCARI_LIST_FALLBACK_TAB, MERCARI_FALLBACK_SERVER },
      logger: Logger().extend('mercari:form'),
    }
  }, [accountId, cookies, MERCARI_LIST_FALLBACK_TAB, MERCARI_FALLBACK_SERVER])
}
