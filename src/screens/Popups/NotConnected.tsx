/*
 * Shows the caller's message that a marketplace is not connected, with a button that starts
 * connecting to it and closes the popup.
 */
import { Btn } from '#/components/BaseElements/Btn'
import { Alert } from '#/components/messages/Alert'
import type { PopupViewProps } from '#/components/Popup/PopupViewProps'
import { usePopupActions } from '#/components/Popup/popupContexts'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useConnectToMarketplace } from '#/marketplaces/connections/useConnectToMarketplace'

export function NotConnected({ marketplaceID, messageIfNotConnected }: PopupViewProps<'notConnected'>) {
  const connectTo = useConnectToMarketplace()
  const { removeView } = usePopupActions()

  // Not waited for: connecting may take minutes.
  function connect() {
    connectTo(marketplaceID)
    // Closed whether or not connecting succeeds, so its outcome has to be shown somewhere other
    // than this sheet.
    removeView()
  }

  return (
    <>
      <Alert error text={messageIfNotConnected} />
      <Btn primary text={`Connect ${marketplaceNames(marketplaceID)}`} onPress={connect} />
    </>
  )
}
