/*
 * Follows the marketplace named by the open listing popup and reacts when its status leaves the
 * queue or the listing stage. The popup is closed whatever the outcome, while the multi-quantity
 * explainer and the review request need a success.
 */
import { useEffect, useEffectEvent } from 'react'
import { usePopupActions, usePopupState } from '#/components/Popup/popupContexts'
import type { ListingStatusKey } from '#/model/item/ListingStatus'
import { useInAppReview } from './useInAppReview'
import { type StatusTransition, useMarketplaceStatusTransition } from './useMarketplaceStatusTransition'
import { useShowMQModalIfNeeded } from './useShowMQModalIfNeeded'

const isUnderWay = (status: ListingStatusKey) => status === 'queue' || status === 'listing'

/** Closes the progress popup of a listing when the item's document says that the attempt is over. */
export function usePopupEffects(): void {
  const popup = usePopupState()
  const { removeView } = usePopupActions()
  const showMQModalIfNeeded = useShowMQModalIfNeeded()
  const { requestReviewIfNeeded } = useInAppReview()
  // With another view open the hook follows no marketplace, and that also drops the last
  // transition.
  const transition = useMarketplaceStatusTransition(
    popup.view === 'listing' ? popup.props.marketplaceID : undefined,
  )

  const react = useEffectEvent(({ previousStatus, currentStatus }: StatusTransition) => {
    // A step from 'queue' to 'listing' is still the same attempt, and 'delisted' to 'queue' only
    // starts one.
    if (!isUnderWay(previousStatus) || isUnderWay(currentStatus)) return
    removeView()
    if (currentStatus !== 'listed') return
    showMQModalIfNeeded()
    requestReviewIfNeeded()
  })

  useEffect(() => {
    if (transition) react(transition)
  }, [transition])
}
