import { Alert } from '#/components/messages/Alert'
import { noAnswerMessage } from '#/item/listing/attempts/Attempt'
import { useItemSelectors } from '#/item/store/itemContexts'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { listOrEmpty } from '#/model/storedValues'

/** A row says "Not Listed" also of a listing that may be live, and its menu would list it a second time. */
export function UncertainListings() {
  const { listingAttemptMsgs } = useItemSelectors()
  return MARKETPLACES.map((marketplaceID) => {
    const warning = noAnswerMessage({ action: 'list', marketplaceID })
    const isUncertain = listOrEmpty(listingAttemptMsgs(marketplaceID)).some(
      ({ message }) => message === warning,
    )
    return isUncertain && <Alert key={marketplaceID} error text={warning} />
  })
}
