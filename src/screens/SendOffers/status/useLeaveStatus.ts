import { useAppNavigation } from '#/components/navigation/useAppNavigation'
import { useSendOffersClient } from '../engine/SendOffersClient'
import { sendOfferActions } from '../store/sendOfferActions'
import { sendOfferSelectors } from '../store/sendOfferSelectors'

const { batch } = sendOfferSelectors

/** Going back from the status screen, by its arrow or by the back key: during a run the seller is asked first. */
export function useLeaveStatus(): () => void {
  const { navigate } = useAppNavigation()
  const { track } = useSendOffersClient()

  return () => {
    const state = sendOfferActions.getState()
    track('Return Sending Offers Button Clicked', {
      marketplace_id: state.activeMarketplace,
      offers: batch.itemsCount(state),
    })
    if (batch.isLoading(state)) sendOfferActions.setCancelPopupMode('leave')
    else navigate('SendOffersByMarketplace')
  }
}
