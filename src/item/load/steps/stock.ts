import { getSoldDetails } from '#/marketplaces/shared/getSoldDetails'
import { isBlank, isSet } from '#/model/emptiness'
import type { StoredItem } from '#/model/item/Item'
import { MARKETPLACES } from '#/model/marketplaces/marketplaces'
import { isSupportedMQMarketplace } from '#/model/selectors/quantities'
import { everyListing, listingOf, recordAt } from '../draft'
import type { ItemServiceContext } from '../ItemServiceContext'

const SINGLE_UNIT_MARKETPLACES = MARKETPLACES.filter((marketplace) => !isSupportedMQMarketplace(marketplace))

/** An item that sold before there were quantities has no unit left anywhere. */
export async function fixOldItemSoldMissingQuantity(item: StoredItem, { flags }: ItemServiceContext) {
  const isSoldWithoutQuantity = item.saleRecord && isBlank(item.generalDetails?.quantity)
  if (!isSoldWithoutQuantity || !(await flags.isMultiQuantityItemsEnabled())) return

  recordAt(item, 'generalDetails').quantity = '0'
  for (const listing of everyListing(item)) recordAt(listing, 'overrides').quantity = '0'
}

/** Without multi-quantity items, only the item's one sale record tells where it sold. */
export async function fixSoldDetailsForOldItems(item: StoredItem, { flags }: ItemServiceContext) {
  if (item.saleRecord || (await flags.isMultiQuantityItemsEnabled())) return

  const { marketplaceSold } = getSoldDetails(item, false)
  if (marketplaceSold) item.saleRecord = { marketplace: marketplaceSold }
}

/** Fills absent quantities only: an empty one is the seller's own doing. */
export function patchQuantity(item: StoredItem) {
  let hasSold = false
  for (const marketplace of MARKETPLACES) {
    const { status, overrides } = listingOf(item, marketplace)
    if (status?.sold) hasSold = true
    if (!isSet(overrides.quantity)) overrides.quantity = status?.sold ? '0' : '1'
  }

  const general = recordAt(item, 'generalDetails')
  if (!isSet(general.quantity)) general.quantity = hasSold ? '0' : '1'
}

/** A marketplace that sells one unit at a time offers one for as long as any is left. */
export async function fixItemNonSupportedMQ(item: StoredItem, { flags }: ItemServiceContext) {
  const stock = item.generalDetails?.quantity
  if (isBlank(stock) || !(await flags.isMultiQuantityItemsEnabled())) return

  for (const marketplace of SINGLE_UNIT_MARKETPLACES) {
    listingOf(item, marketplace).overrides.quantity = stock === '0' ? '0' : '1'
  }
}
