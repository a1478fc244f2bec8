/*
 * Builds the object with which the form calls Mercari, out of the seller's session, two feature
 * flags and a logger.
 */
import { useMemo } from 'react'
import { Logger } from '#/core/context/Logger'
import { useIsFlagEnabled } from '#/core/flags/useIsFlagEnabled'
import type { MercariCaller } from '#/marketplaces/adapters/mercari/api/MercariCaller'
import { useMarketplaceSession } from '#/marketplaces/connections/useMarketplaceSession'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'

/**
 * Adds the account id, which look-ups such as the one for addresses use to tell accounts apart.
 */
type ConnectedCaller = MercariCaller & { accountId: string }

/** What the form's look-ups ask Mercari with. Absent while no account is connected. */
export function useMercariCaller(): ConnectedCaller | undefined {
  const session = useMarketplaceSession('mercari')
  const MERCARI_LIST_FALLBACK_TAB = useIsFlagEnabled('MERCARI_LIST_FALLBACK_TAB')
  const MERCARI_FALLBACK_SERVER = useIsFlagEnabled('MERCARI_FALLBACK_SERVER')

  // Keeps one caller object while session and flags stay the same, so that code comparing it by
  // identity sees no change on a mere render.
  return useMemo(() => {
    // A session without a user id counts as not connected, as accountId must be there.
    if (!session?.user.id) return undefined
    return {
      accountId: session.user.id,
      sendRequest: sessionRequest(session),
      userAgent: session.userAgent,
      flags: { MERCARI_LIST_FALLBACK_TAB, MERCARI_FALLBACK_SERVER },
      logger: Logger().extend('mercari:form'),
    }
  }, [session, MERCARI_LIST_FALLBACK_TAB, MERCARI_FALLBACK_SERVER])
}
