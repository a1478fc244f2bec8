/*
 * Defines what a sent offer must look like and keeps the offers by seller. Requests use camel
 * case, while the stored records use the snake case that toRecord gives them, so readers of the
 * history have to use those names. The marketplace and status schemas also serve to check queries.
 */
import { type InferType, number, object, string } from 'yup'
import { LISTABLE_MARKETPLACES } from '#/model/marketplaces/marketplaces'
import type { Backend } from '../Backend'

export const marketplace = string().oneOf(LISTABLE_MARKETPLACES).required().label('Marketplace')

export const status = string().oneOf(['SENT', 'ERROR']).required().label('Status')

export const sentOffer = object({
  status,
  error: string(),
  item: object({ itemId: string().required(), listingId: string().required(), marketplaceId: marketplace }),
  offer: object({
    id: string().required(),
    offerPrice: number().required(),
    createdAt: string().required(),
    expiresAt: string().required(),
  }),
})

function toRecord({ status, error, item, offer }: InferType<typeof sentOffer>) {
  return {
    status,
    error,
    item: { item_id: item.itemId, listing_id: item.listingId, marketplace_id: item.marketplaceId },
    offer: {
      id: offer.id,
      offer_price: offer.offerPrice,
      created_at: offer.createdAt,
      expires_at: offer.expiresAt,
    },
  }
}

/** The offers that each seller has sent or tried to send. */
export function offerHistory(backend: Backend) {
  const records = backend.records<ReturnType<typeof toRecord>>('offers')
  return {
    list: (uid: string) => records.list(uid),
    // The key joins ID and status. A failed offer 7 that is sent later leaves both "7/ERROR" and
    // "7/SENT", while a repeated report falls on the same key.
    add: (uid: string, sent: InferType<typeof sentOffer>) =>
      records.set(uid, toRecord(sent), `${sent.offer.id}/${sent.status}`),
  }
}
