import { Alert } from '#/components/messages/Alert'
import { useItemSelectors } from '#/item/store/itemContexts'
import { unshownListings } from '#/model/listing/listingState'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'

/** A row says "Not Listed" also of a listing that may be live, and its menu would list it a second time. */
export function UncertainListings() {
  const { listing } = useItemSelectors()
  const warnings = MARKETPLACES.flatMap((id) => unshownListings(listing(id), id))
  return warnings.map(({ message }) => <Alert key={message} error text={message} />)
}
