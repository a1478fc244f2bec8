import { useItemSelectors } from '#/item/store/itemContexts'
import { AttemptMessages } from '#/screens/Popups/alertViews'

/** What the listing remembers of its last attempt. */
export function StoredAttemptMessages({ marketplaceID }: { marketplaceID: string }) {
  const store = useItemSelectors()
  const ofDelisting = store.delistingAttemptMsgs(marketplaceID)
  const messages = ofDelisting?.length ? ofDelisting : store.listingAttemptMsgs(marketplaceID)
  return messages?.length ? (
    <AttemptMessages marketplaceID={marketplaceID} messages={messages} maxHeight={200} />
  ) : null
}
