/*
 * Derives a "from, to" pair out of successive renders by comparing the current status with the one
 * remembered in state, which is updated during the render itself and not in an effect.
 */
import { useState } from 'react'
import { useItemSelectors } from '#/item/store/itemContexts'
import type { ListingStatusKey } from '#/model/item/ListingStatus'

export interface StatusTransition {
  previousStatus: ListingStatusKey
  currentStatus: ListingStatusKey
}

/** The last change of a listing's status since the caller began to follow that marketplace. */
export function useMarketplaceStatusTransition(marketplaceID = ''): StatusTransition | undefined {
  const status = useItemSelectors().listingStatus(marketplaceID)
  const [seen, setSeen] = useState({ marketplaceID, status })
  const [transition, setTransition] = useState<StatusTransition>()

  if (seen.marketplaceID !== marketplaceID || seen.status !== status) {
    const isSameListing = seen.marketplaceID === marketplaceID
    // Moving to another marketplace is not a change of status, so it clears the pair.
    setTransition(isSameListing ? { previousStatus: seen.status, currentStatus: status } : undefined)
    setSeen({ marketplaceID, status })
  }
  return transition
}
