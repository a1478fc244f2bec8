import { uniqBy } from 'es-toolkit'
import { useItemSelectors } from '#/item/store/itemContexts'
import { unshownListings } from '#/model/listing/listingState'
import { AttemptMessages } from '#/screens/Popups/alertViews'

/** What the listing remembers of its last attempt. */
export function StoredAttemptMessages({ marketplaceID }: { marketplaceID: string }) {
  const store = useItemSelectors()
  const ofDelisting = store.delistingAttemptMsgs(marketplaceID)
  const ofLastAttempt = ofDelisting?.length ? ofDelisting : store.listingAttemptMsgs(marketplaceID)
  const warnings = unshownListings(store.listing(marketplaceID), marketplaceID)
  const messages = uniqBy([...warnings, ...(ofLastAttempt ?? [])], ({ message }) => message)
  return messages.length > 0 ? (
    <AttemptMessages marketplaceID={marketplaceID} messages={messages} maxHeight={200} />
  ) : null
}
