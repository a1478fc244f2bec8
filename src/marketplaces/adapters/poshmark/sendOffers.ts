import { from, lastValueFrom, map, mergeMap, toArray } from 'rxjs'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { attemptOffer, createOffer, type OfferTerms } from '#/marketplaces/offers/offerSteps'
import { mercariSendOffersThrottle } from '#/marketplaces/offers/offerThrottles'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { sessionRequest } from '#/marketplaces/requests/sessionRequest'
import { POSHMARK } from '#/model/marketplaces/constants/poshmark'
import { isRecord } from '#/model/storedValues'
import { checkAnswer } from './checkAnswer'
import type { PoshmarkExtras } from './getUser'
import { type PoshmarkWriter, poshmarkWriter } from './poshmarkWriter'
import { offerBody } from './wire/offers'

/** One request reaches everybody who liked a post. */
export async function sendOffers({ items, values, method, connection }: SendOffersArgs<PoshmarkExtras>) {
  // The token is read afresh, so that a session that is over fails here and not once for every item.
  const writer = await poshmarkWriter(sessionRequest(connection))
  return lastValueFrom(
    from(items).pipe(
      map((item) => toPoshmarkOffer({ item, values, method })),
      mergeMap(
        (record) => attemptOffer(record, () => sendOffer(writer, record)),
        mercariSendOffersThrottle.concurrency,
      ),
      toArray(),
    ),
  )
}

function toPoshmarkOffer(terms: OfferTerms): TralixOffer {
  const record = createOffer(terms)
  return { ...record, offer: { ...record.offer, fee: POSHMARK.offerFee } }
}

async function sendOffer({ send }: PoshmarkWriter, { item, offer }: TralixOffer) {
  const data = offerBody(offer.offerPrice, offer.formValues.discountShipping)
  const answer = await checkAnswer(
    send({ method: 'POST', url: POSHMARK.getSendOfferUrl(item.listingId), data }),
  )
  if (!isRecord(answer)) unreadable('poshmark', 'offer')
}
