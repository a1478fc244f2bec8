import { mapValues, omit } from 'es-toolkit'
import type { StoredItem } from '#/model/item/Item'
import type { StoredListing } from '#/model/item/Listing'

const neverListed = (listing: StoredListing = {}): StoredListing => ({
  ...omit(listing, ['claim', 'dateSold', 'lastDateListed', 'lastStatusDate', 'marketplaceAccount']),
  listedID: '',
  listingURL: '',
  dateCreated: '',
  dateLastModified: '',
  dateListed: '',
  status: { notListed: true },
  listingAttemptMessages: [],
  sales: [],
})

/** A copy that can become a template: without all that belongs to this one item and its listings. */
export function resetTralixItem(item: StoredItem): StoredItem {
  const now = Date.now()
  // As JSON, which is how it will travel: absent values drop out.
  const copy: StoredItem = JSON.parse(
    JSON.stringify({
      ...omit(item, ['externalListings']),
      origin: 'tralix',
      itemID: '',
      mongoDBID: '',
      hasMongoDBID: false,
      saleRecord: {},
      shippingDetails: {},
      dateCreated: now,
      dateLastModified: now,
      listings: mapValues(item.listings ?? {}, neverListed),
    }),
  )
  const vestiaire = copy.listings?.vestiaire?.marketplaceSpecifics
  delete vestiaire?.draftId
  delete vestiaire?.extraInfo
  return copy
}
