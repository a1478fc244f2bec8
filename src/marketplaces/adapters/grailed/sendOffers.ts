import { omit } from 'es-toolkit'
import { from, lastValueFrom, map, mergeMap, timer, toArray } from 'rxjs'
import { randomUUID } from '#/core/text/randomUUID'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { attemptOffer, createOffer, type OfferTerms } from '#/marketplaces/offers/offerSteps'
import { mercariSendOffersThrottle as throttle } from '#/marketplaces/offers/offerThrottles'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import type { SendRequest } from '#/marketplaces/requests/getCookeWebRequest'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { PARTNER_HEADER } from '#/marketplaces/requests/sessionRequest'
import { GRAILED } from '#/model/marketplaces/constants/grailed'
import { explainRefusal, toGrailedApiError } from './explainFailure'
import type { GrailedExtras } from './getUser'
import { grailedWriter } from './grailedWriter'
import { offerBody } from './wire/offers'
import { isAccepted } from './wire/requests'

/** Stands in the history for a listing's followers, whom Grailed does not name. */
const FOLLOWERS = 'tralix_grailed'

/** One request reaches everybody who follows a listing. */
export async function sendOffers({ items, values, method, connection }: SendOffersArgs<GrailedExtras>) {
  const send = await grailedWriter(connection)
  // Each record waits for the delay before its own attempt, and no more than the concurrency limit
  // run at once. Results arrive in the order in which attempts finish, which can differ from the
  // order of the items. With no items, toArray still emits an empty array, so lastValueFrom does
  // not reject.
  return lastValueFrom(
    from(items).pipe(
      map((item) => toFollowersOffer({ item, values, method })),
      mergeMap(
        (record) =>
          timer(throttle.delay).pipe(mergeMap(() => attemptOffer(record, () => sendOffer(send, record)))),
        throttle.concurrency,
      ),
      toArray(),
    ),
  )
}

/**
 * The random id keeps the records apart, since all share the same username. The fee is set last,
 * so it replaces whatever createOffer put there.
 */
function toFollowersOffer({ item, ...terms }: OfferTerms): TralixOffer {
  const offersTo = [{ id: randomUUID(), username: FOLLOWERS }]
  const record = omit(createOffer({ ...terms, item: { ...item, offersTo } }), ['error'])
  return { ...record, offer: { ...record.offer, fee: GRAILED.offerFee } }
}

async function sendOffer(send: SendRequest, { item, offer }: TralixOffer) {
  const data = await send({
    method: 'POST',
    url: GRAILED.getSendOfferURL(item.listingId),
    headers: PARTNER_HEADER,
    data: offerBody(offer.offerPrice, offer.formValues.message),
  }).catch(toGrailedApiError)
  // Grailed can refuse in an answer that is no HTTP failure, so the body is checked too and handed
  // to explainRefusal as a 200.
  if (!isAccepted(data)) throw explainRefusal({ status: 200, data }) ?? unreadable('grailed', 'offer')
}
