import { concatMap, delay, from, lastValueFrom, mergeMap, toArray } from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { TralixError } from '#/core/errors/TralixError'
import type { SendOffersArgs } from '#/marketplaces/handler/MarketplaceHandler'
import { attemptOffer, normalizeResponse, toTralixOffer } from '#/marketplaces/offers/offerSteps'
import type { TralixOffer } from '#/marketplaces/offers/TralixOffer'
import { commonFailure, refusalOf } from '#/marketplaces/requests/refusals'
import { DEPOP } from '#/model/marketplaces/constants/depop'
import { type DepopApi, depopApi, getAuthToken } from './depopApi'
import type { DepopExtras } from './getUser'
import { offerBody } from './wire/offers'
import { readError } from './wire/requests'

const PACE = { delay: 200, concurrency: 4 }

/** Each buyer gets a request of her own, so that one refusal stops nobody else. */
export async function sendOffers({ items, values, method, connection }: SendOffersArgs<DepopExtras>) {
  const send = depopApi(getAuthToken(connection.cookies))
  return lastValueFrom(
    from(items).pipe(
      concatMap((item) =>
        from(item.offersTo).pipe(
          toTralixOffer({ item, values, method }),
          mergeMap(
            (record) => attemptOffer(record, () => sendOffer(send, record)).pipe(delay(PACE.delay)),
            PACE.concurrency,
          ),
          normalizeResponse(),
        ),
      ),
      toArray(),
    ),
  )
}

async function sendOffer(send: DepopApi, record: TralixOffer) {
  try {
    const url = DEPOP.getSendOffersURL(encodeURIComponent(record.item.listingId))
    await send({ method: 'POST', url, data: offerBody(record) })
  } catch (error) {
    if (error instanceof TralixError) throw error
    const { message } = readError(refusalOf(error)?.data)
    if (message) throw TralixError.fromError(error, message)
    throw commonFailure('depop', error) ?? TralixError.fromError(error, errorMessagesDict.unhandled)
  }
}
