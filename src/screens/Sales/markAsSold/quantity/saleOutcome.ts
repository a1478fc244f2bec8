/*
 * Works out what a sale would do to the stock and the listings, without changing the item. The
 * current listings become rows, which saleOutcome rewrites according to the seller's choices and
 * correctionOutcome leaves as they are. The form's quantity section and table read the result.
 */
import { toNumber } from '#/core/numbers/toNumber'
import type { Item } from '#/model/item/Item'
import type { NewListingQuantity } from '#/model/item/MarkAsSoldFormValues'
import { stockBeforeSale } from '#/model/listing/stockAfterSale'
import { isTralixSupportedMarketplace } from '#/model/marketplaces/marketplaces'
import { getNewListingStatus, getNewSaleQuantity } from '#/model/selectors/afterSale'
import { isSupportedMQMarketplace, parseQuantity } from '#/model/selectors/quantities'

export interface SaleChoices {
  place: string
  quantitySold: number
  manageMQCheck?: boolean
  shouldRelistCheck?: boolean
}

/** What a sale does to the item as it is stored. */
export interface SaleOutcome {
  currentQuantity: number
  newListingsQuantity: NewListingQuantity[]
  /** The listing that sold was for one unit, and others are left. */
  canRelist: boolean
  shouldRelistCheck: boolean
}

/**
 * Leaves out whatever is not listed now. Every row starts as 'listed', and later steps may change
 * that.
 */
function getListingsQuantity({ listings }: Item): NewListingQuantity[] {
  return Object.entries(listings)
    .filter(([, listing]) => listing?.status?.listed)
    .map(([marketplace, { overrides, listingURL }]) => ({
      marketplace,
      status: 'listed',
      quantity: Number(parseQuantity(overrides.quantity)),
      listingUrl: listingURL ?? '',
    }))
}

/** After the last unit no listing stays, whatever quantity it holds. */
const takenDown = (row: NewListingQuantity): NewListingQuantity =>
  row.status === 'listed' ? { ...row, quantity: 0, status: 'delisted' } : row

/**
 * A correction shows the stored stock and the listings unchanged, and relisting is never offered.
 */
export function correctionOutcome(item: Item): SaleOutcome {
  return {
    currentQuantity: toNumber(item.generalDetails.quantity, 0),
    newListingsQuantity: getListingsQuantity(item),
    canRelist: false,
    shouldRelistCheck: false,
  }
}

export function saleOutcome(item: Item, { place, quantitySold, ...choices }: SaleChoices): SaleOutcome {
  const currentQuantity = stockBeforeSale(item)
  // Selling more than the stock counts as selling the last unit, so 5 of 3 takes the listings down
  // just as 3 of 3 does.
  const isLastUnit = quantitySold >= currentQuantity
  // True for a place that the app supports but that cannot hold several units in one listing.
  const holdsOneUnit = isTralixSupportedMarketplace(place) && !isSupportedMQMarketplace(place)
  const canRelist = holdsOneUnit && !isLastUnit && Boolean(choices.manageMQCheck)
  // The tick alone is not enough: a value left over from an earlier choice is ignored once
  // relisting is not possible.
  const shouldRelist = canRelist && Boolean(choices.shouldRelistCheck)

  function getNewListingQuantity(row: NewListingQuantity): NewListingQuantity {
    const sale = { marketplace: row.marketplace, saleMarketplace: place, saleQuantity: quantitySold }
    const quantity = getNewSaleQuantity({
      ...sale,
      listingQuantity: row.quantity,
      currentQuantity,
      shouldRelist,
    })
    // The status follows from the new quantity, so the quantity has to be worked out first.
    return { ...row, quantity, status: getNewListingStatus({ ...sale, quantity }) }
  }

  const listed = getListingsQuantity(item)
  // Unmanaged rows keep their quantities: after one of three is sold, eBay still shows 3. Selling
  // the last unit overrides this, since takenDown below runs either way. It skips rows already
  // marked 'sold', so the place of sale keeps that status.
  const rows = choices.manageMQCheck ? listed.map(getNewListingQuantity) : listed
  return {
    currentQuantity,
    newListingsQuantity: isLastUnit ? rows.map(takenDown) : rows,
    canRelist,
    shouldRelistCheck: shouldRelist,
  }
}
