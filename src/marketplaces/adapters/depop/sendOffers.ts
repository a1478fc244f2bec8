/*
 * Sends Depop offers, one POST for each record that offerToEachBuyer hands over, all through one
 * request function. An answer that isAccepted rejects is treated as unreadable, and each failure
 * leaves sendOffer as an error with a message chosen for it.
 */
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { offerToEachBuyer } from '#/marketplaces/offers/offerToEachBuyer'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { type DepopApi, depopApi, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { offerBody } from './wire/offers'
import { isAccepted, readError } from './wire/requests'

const PACE = { delay: 200, concurrency: 4 }

export async function sendOffers(args: SendOffersArgs<DepopExtras>) {
  // The token is read once, so a missing one stops everything before the first offer goes out.
  const send = depopApi(getAuthToken(args.connection.cookies))
  return offerToEachBuyer(args, (record) => sendOffer(send, record), { pace: PACE })
}

async function sendOffer(send: DepopApi, record: TralixOffer) {
  try {
    const url = DEPOP.getSendOffersURL(encodeURIComponent(record.item.listingId))
    if (!isAccepted(await send({ method: 'POST', url, data: offerBody(record) })))
      unreadable('depop', 'offer')
  } catch (error) {
    // This also lets through an error that was already worded inside the try block. After it,
    // Depop's own message is preferred to a common failure, the reverse of the order in delist,
    // and the unhandled text is the last resort.
    if (error instanceof TralixError) throw error
    const { message } = readError(refusalOf(error)?.data)
    if (message) throw TralixError.fromError(error, message)
    throw commonFailure('depop', error) ?? TralixError.fromError(error, errorMessagesDict.unhandled)
  }
}
