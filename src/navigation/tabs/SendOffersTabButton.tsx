/*
 * Draws the offers tab's button, with news when the store reports eligible likes. A press gives
 * two events: `TabButton` tracks the general one first, then the `open` passed here sends the page
 * view before the tab opens.
 */
import { sendOfferSelectors } from '#/screens/SendOffers/store/sendOfferSelectors'
import { useSendOffersState } from '#/screens/SendOffers/store/sendOffersState'
import { TabButton, type TabState } from './TabButton'
import { useTabTracking } from './useTabTracking'

export function SendOffersTabButton({ focused, open }: TabState) {
  const { track } = useTabTracking()
  const hasLikes = useSendOffersState(sendOfferSelectors.marketplaceWithEligibleItems) !== ''

  return (
    <TabButton
      focused={focused}
      open={() => {
        track('Manual Offers Page Viewed', { active_likes: hasLikes, platform: 'mobile' })
        open()
      }}
      label="Send Offers"
      iconName="dollar-fly"
      action="offers"
      news={hasLikes ? 'You have likes available' : undefined}
      testID="sendOffersButton"
    />
  )
}
