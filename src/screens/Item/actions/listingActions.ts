import type { MarkedListing } from '#/components/Popup/PopupViewProps'
import { TralixError } from '#/core/errors/TralixError'
import type { ItemAPI } from '#/item/ItemAPI'
import type { AttemptResult } from '#/item/listing/attempts/Attempt'
import type { ListItemArgs } from '#/item/listing/list'
import type { Item } from '#/model/item/Item'
import { isSold } from '#/model/listing/listingState'
import { isOutOfStock } from '#/model/listing/stockAfterSale'
import type { Marketplace } from '#/model/marketplaces/marketplaces'

/** Where the seller pressed: in the bar under a marketplace's form, or in a menu of the overview. */
export type ActionPlace = 'form' | 'overview'

export interface ActionRun {
  api: ItemAPI
  /** With the item as saved. */
  args: ListItemArgs
  showProgress(view: 'listing' | 'delisting'): void
}

export interface ListingAction {
  /** Of an action that asks the marketplace, and so needs a connection and takes a while. */
  remote?: {
    /** As in "in order to … this item". */
    verb: string
    firstView: 'listing' | 'delisting'
    description: Record<ActionPlace, string>
  }
  /** It publishes the listing, which must be valid for that. */
  publishes?: true
  /** What the product analytics hear of a press in the form's bar. */
  formSource?: string
  afterSuccess?: { explainsMultiQuantity?: true; asksForReview?: true }
  run(run: ActionRun): Promise<AttemptResult>
}

const POSTING = 'You can close and continue listing as we post this item for you.'
const RELISTING = 'You can close and continue as we list this item for you.'
export const DELISTING = 'You can close and continue listing as we delist this item for you.'
const DELISTING_FROM_FORM = 'You can close and continue listing as we delist this item form you.'
const RENEWING = 'You can close and continue listing as we delist & relist this item for you.'

const HAS_SOLD = 'This item is sold or out of stock, so it was not listed again.'

function assertIsUnsold(item: Item, marketplaceID: Marketplace) {
  if (isSold(item.listings[marketplaceID]) || isOutOfStock(item)) throw new TralixError(HAS_SOLD)
}

/** Puts up again what a sale or a delisting has ended. The stock may have shrunk since `args.item` was read. */
export async function listAnew(api: Pick<ItemAPI, 'getItem' | 'list'>, args: ListItemArgs) {
  const { marketplaceID } = args.marketplace
  const item = await api.getItem(args.item.itemID)
  assertIsUnsold(item, marketplaceID)
  const delisted = { ...item.listings[marketplaceID], status: { delisted: true }, listedID: null }
  return api.list({ ...args, item: { ...item, listings: { ...item.listings, [marketplaceID]: delisted } } })
}

export const list: ListingAction = {
  remote: { verb: 'list', firstView: 'listing', description: { form: POSTING, overview: POSTING } },
  publishes: true,
  afterSuccess: { explainsMultiQuantity: true, asksForReview: true },
  run: ({ api, args }) => api.list(args),
}

export const relist: ListingAction = {
  ...list,
  remote: { verb: 'relist', firstView: 'listing', description: { form: POSTING, overview: RELISTING } },
}

export const delist: ListingAction = {
  remote: {
    verb: 'delist',
    firstView: 'delisting',
    description: { form: DELISTING_FROM_FORM, overview: DELISTING },
  },
  formSource: 'delist_button',
  afterSuccess: { asksForReview: true },
  run: ({ api, args }) => api.delist(args),
}

export const delistRelist: ListingAction = {
  ...list,
  remote: {
    verb: 'delist & relist',
    firstView: 'delisting',
    description: { form: RENEWING, overview: RENEWING },
  },
  async run({ api, args, showProgress }) {
    // A listing that could not go up again stays on sale.
    const categorySpecifics = await api.checkListing(args)
    assertIsUnsold(args.item, args.marketplace.marketplaceID)
    const refusal = await api.delist(args)
    if (refusal) return refusal

    showProgress('listing')
    return listAnew(api, { ...args, categorySpecifics })
  },
}

export const markAsListed = (listing: MarkedListing): ListingAction => ({
  afterSuccess: { explainsMultiQuantity: true },
  run: ({ api, args }) => api.markAsListed({ ...args, ...listing }),
})

export const markAsNotListed: ListingAction = {
  formSource: 'item_form',
  run: ({ api, args }) => api.markAsNotListed(args),
}
