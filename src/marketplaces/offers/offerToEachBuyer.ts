import { uniqBy } from 'es-toolkit'
import { concatMap, delay, from, lastValueFrom, mergeMap, type Observable, of, toArray } from 'rxjs'
import { attemptOffer, createOffer, normalizeResponse, type OfferTerms, toTralixOffer } from './offerSteps'
import { mercariSendOffersThrottle } from './offerThrottles'
import type { TralixOffer } from './TralixOffer'

type Offers = Omit<OfferTerms, 'item'> & { items: OfferTerms['item'][] }

type Options = {
  pace?: { delay: number; concurrency: number }
  /** The error of an item without buyers. Without it, such an item gets no record. */
  noBuyers?: string
}

/**
 * For a marketplace that takes one request for each buyer: item by item, each buyer gets one offer, and a refusal
 * stops nobody else. `send` gets the record of one buyer.
 */
export function offerToEachBuyer(
  { items, values, method }: Offers,
  send: (record: TralixOffer) => Promise<unknown>,
  { pace = mercariSendOffersThrottle, noBuyers }: Options = {},
): Promise<TralixOffer[]> {
  function offerItem(item: OfferTerms['item']): Observable<TralixOffer> {
    const terms = { item, values, method }
    const buyers = uniqBy(item.offersTo, ({ id }) => id)
    if (noBuyers && buyers.length === 0)
      return of({ ...createOffer(terms), status: 'ERROR', error: noBuyers })
    return from(buyers).pipe(
      toTralixOffer(terms),
      mergeMap(
        (record) => attemptOffer(record, () => send(record)).pipe(delay(pace.delay)),
        pace.concurrency,
      ),
      normalizeResponse(),
    )
  }

  return lastValueFrom(from(items).pipe(concatMap(offerItem), toArray()))
}
