/*
 * Sends an analytics event once the item has an ID, and again when the item or the marketplace
 * changes.
 */
import { useEffect, useEffectEvent } from 'react'
import { useProductAnalytics } from '#/core/analytics/useProductAnalytics'
import { useItemState } from '#/item/store/itemContexts'

export function useTrackFormViewed(marketplaceID: string): void {
  const analytics = useProductAnalytics()
  const itemID = useItemState().item?.itemID
  // useEffectEvent keeps analytics out of the dependencies below, so a new analytics object does
  // not send the event twice.
  const track = useEffectEvent((properties: object) => analytics.track('Marketplace Form Viewed', properties))

  useEffect(() => {
    if (itemID) track({ marketplace_id: marketplaceID, item_id: itemID })
  }, [marketplaceID, itemID])
}
