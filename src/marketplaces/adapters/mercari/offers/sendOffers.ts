import { concatMap, delay, from, lastValueFrom, mergeMap, type Observable, of, toArray } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  attemptOffer,
  createOffer,
  normalizeResponse,
  type OfferTerms,
  toTralixOffer,
} from '#/marketplaces/offers/offerSteps'
import { mercariSendOffersThrottle as throttle } from '#/marketplaces/offers/offerThrottles'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { explainFailure } from '../api/explainFailure'
import { callerOf, type MercariCaller } from '../api/MercariCaller'
import { runOperation } from '../api/runOperation'
import { getUser } from '../getUser'
import { offerToLiker } from '../wire/offers'
import { toCents } from '../wire/sellInput'

/** Mercari takes one request for each buyer. */
export async function sendOffers(
  context: MarketplaceHandlerContext,
  { items, values, method, connection }: SendOffersArgs,
): Promise<TralixOffer[]> {
  // A session that is over fails here, and not once for every buyer.
  await getUser(context, connection)
  const caller = callerOf(context, connection)
  return lastValueFrom(
    from(items).pipe(
      concatMap((item) => offerItem(caller, { item, values, method })),
      toArray(),
    ),
  )
}

function offerItem(caller: MercariCaller, terms: OfferTerms): Observable<TralixOffer> {
  const buyers = terms.item.offersTo
  if (buyers.length === 0) {
    return of({ ...createOffer(terms), status: 'ERROR', error: errorMessagesDict.mercari.emptyLikers })
  }
  return from(buyers).pipe(
    toTralixOffer(terms),
    mergeMap(
      (record) => attemptOffer(record, () => sendOffer(caller, record)).pipe(delay(throttle.delay)),
      throttle.concurrency,
    ),
    normalizeResponse(),
  )
}

async function sendOffer(caller: MercariCaller, { item, offer }: TralixOffer) {
  const input = { itemId: item.listingId, buyerId: item.offersTo[0]?.id, price: toCents(offer.offerPrice) }
  const data = await runOperation(caller, offerToLiker, input).catch((error: unknown) => {
    throw explainFailure(error)
  })
  if (!data) unreadable('mercari', offerToLiker.name)
}
