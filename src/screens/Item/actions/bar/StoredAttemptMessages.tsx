/*
 * Shows above a listing's form what went wrong with it, as kept in the item store. Warnings
 * derived from the listing come first, then the messages of the last attempt, and with neither it
 * renders nothing.
 */
import { uniqBy } from 'es-toolkit'
import { getMarketplaceConnectionExpiredError } from '#/core/errors/errorMessagesDict'
import { useItemSelectors } from '#/item/store/itemContexts'
import { useMarketplaceConnection } from '#/marketplaces/connections/useConnectionState'
import { unshownListings } from '#/model/listing/listingState'
import { AttemptMessages } from '#/screens/Popups/alertViews'

const RECONNECTED =
  'The last attempt failed because your connection had expired. You are connected again, so please try once more.'

/** What the listing remembers of its last attempt. */
export function StoredAttemptMessages({ marketplaceID }: { marketplaceID: string }) {
  const store = useItemSelectors()
  const ofDelisting = store.delistingAttemptMsgs(marketplaceID)
  // An empty delisting list counts as none, hence the length check; a plain ?? would let it hide
  // the listing messages.
  const stored = ofDelisting?.length ? ofDelisting : store.listingAttemptMsgs(marketplaceID)
  const isConnected = useMarketplaceConnection(marketplaceID)?.status === 'connected'
  // An expiry is recognised by its exact text, so this must be the same string that was stored.
  const expired = getMarketplaceConnectionExpiredError(marketplaceID)
  const ofLastAttempt = (stored ?? []).map((each) =>
    isConnected && each.message === expired ? { ...each, message: RECONNECTED } : each,
  )
  const warnings = unshownListings(store.listing(marketplaceID), marketplaceID)
  // The first of several equal texts stays, so repeated expiry messages shrink to one.
  const messages = uniqBy([...warnings, ...ofLastAttempt], ({ message }) => message)
  return messages.length > 0 ? (
    <AttemptMessages marketplaceID={marketplaceID} messages={messages} maxHeight={200} />
  ) : null
}
