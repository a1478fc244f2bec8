import { upperFirst } from 'es-toolkit'
import { Alert } from '#/components/messages/Alert'
import { useItemSelectors } from '#/item/store/itemContexts'

/** Warns of an item that is sold out and still on sale. */
export function ErrorQuantitySaleRecord() {
  const { item, listedMarketplaces, listingsSales } = useItemSelectors()
  const isSoldOut = item()?.generalDetails.quantity === '0' && listingsSales().length > 0
  if (!isSoldOut || listedMarketplaces().length === 0) return null

  const names = listedMarketplaces()
    .map(upperFirst)
    .join(', ')
    .replace(/,(?=[^,]*$)/, ' and')
  return (
    <Alert
      error
      text={`This item is still listed on ${names} but you have a quantity of zero. Please delist your item to prevent overselling.`}
    />
  )
}
