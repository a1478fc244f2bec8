import { uniqBy } from 'es-toolkit'
import { concatMap, delay, from, lastValueFrom, mergeMap, toArray } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { attemptOffer, normalizeResponse, toTralixOffer } from '#/marketplaces/offers/offerSteps'
import { mercariSendOffersThrottle as throttle } from '#/marketplaces/offers/offerThrottles'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { VESTIAIRE } from '#/model/marketplaces/constants/vestiaire'
import { checkAnswer } from './checkAnswer'
import type { VestiaireExtras } from './fetchAccount'
import type { VCClient } from './MobileVCClient'
import { offerClient } from './offerClient'
import { negotiationBody } from './wire/offers'

/** Each buyer gets a negotiation of their own, and one only. */
export async function sendOffers({ items, values, method, connection }: SendOffersArgs<VestiaireExtras>) {
  const client = await offerClient(connection)
  const attempt = (record: TralixOffer) =>
    attemptOffer(record, () => negotiate(client, record)).pipe(delay(throttle.delay))

  return lastValueFrom(
    from(items).pipe(
      concatMap((item) =>
        from(uniqBy(item.offersTo, ({ id }) => id)).pipe(
          toTralixOffer({ item, values, method }),
          mergeMap(attempt, throttle.concurrency),
          normalizeResponse(),
        ),
      ),
      toArray(),
    ),
  )
}

const failed = (cause: unknown) => TralixError.fromError(cause, errorMessagesDict.unhandled)

async function negotiate({ sendRequest, credentials, authToken }: VCClient, { item, offer }: TralixOffer) {
  const currency = credentials.v2['x-currency']
  // The offer was reckoned in dollars.
  if (currency !== 'USD') throw new TralixError(errorMessagesDict.unhandled, {}, { currency })

  const request = sendRequest({
    method: 'POST',
    url: VESTIAIRE.getSendOffersUrl(item.listingId),
    headers: { __session: authToken },
    params: credentials.v2,
    data: negotiationBody(item.offersTo[0]?.id ?? '', offer.offerPrice, currency),
    maxRedirects: 0,
  })
  await checkAnswer(request, { failed })
}
