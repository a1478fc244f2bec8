import { Alert } from '#/components/messages/Alert'
import { marketplaceNames } from '#/core/text/marketplaceNames'
import { useIsAnyActionRunning } from '#/item/listing/runningActions'
import { useItemSelectors } from '#/item/store/itemContexts'
import { marketplacesOnSale } from '#/model/listing/marketplacesOnSale'

/** Warns of an item that is sold out and still on sale, unless it is just being taken down. */
export function ErrorQuantitySaleRecord() {
  const { item, listedMarketplaces, delistingAttemptMsgs, listingsSales } = useItemSelectors()
  const isBusy = useIsAnyActionRunning(item()?.itemID)
  const isSoldOut = item()?.generalDetails.quantity === '0' && listingsSales().length > 0
  // The page of what has sold may be gone, unless it could not be taken down.
  const stillListed = marketplacesOnSale(item()).filter(
    (id) => listedMarketplaces().includes(id) || delistingAttemptMsgs(id)?.length,
  )
  if (!isSoldOut || isBusy || stillListed.length === 0) return null

  const names = stillListed
    .map(marketplaceNames)
    .join(', ')
    .replace(/,(?=[^,]*$)/, ' and')
  return (
    <Alert
      error
      text={`This item is still listed on ${names} but you have a quantity of zero. Please delist your item to prevent overselling.`}
    />
  )
}
