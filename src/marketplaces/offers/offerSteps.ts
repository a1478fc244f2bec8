import { millisecondsInDay } from 'date-fns/constants'
import { compact, uniq } from 'es-toolkit'
import {
  catchError,
  defer,
  type MonoTypeOperatorFunction,
  map,
  mergeAll,
  mergeMap,
  type Observable,
  type OperatorFunction,
  of,
  pipe,
  toArray,
} from 'rxjs'
import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import { handleException } from '#/core/errors/handleException'
import { TralixError } from '#/core/errors/TralixError'
import { randomUUID } from '#/core/text/randomUUID'
import { asExpiredConnection } from '#/marketplaces/errors'
import { calculateOfferValue, roundOfferFor } from '#/model/offerPrice'
import type { EligibleItemToOffer } from './eligibleItemToOffer'
import type { OfferFormValues, TralixOffer } from './TralixOffer'

type Buyer = EligibleItemToOffer['offersTo'][number]

export type OfferTerms = {
  item: EligibleItemToOffer
  values: OfferFormValues
  method: string
  customOffers?: OfferFormValues['customOffers']
}

const USUAL_FEE = 10

/** The record of an offer to all of the item's buyers, as it will stand once it is sent. */
export function createOffer({
  item,
  values,
  method,
  customOffers = values.customOffers,
}: OfferTerms): TralixOffer {
  const { percentageOff, offerPriceBasedOn } = values
  const { offerPrice, isCustomOfferPrice } = calculateOfferValue({
    ...item,
    percentageOff,
    offerPriceBasedOn,
    customOffers,
  })
  const now = Date.now()
  return {
    item,
    error: '',
    offer: {
      createdAt: new Date(now).toISOString(),
      expiresAt: new Date(now + millisecondsInDay).toISOString(),
      formValues: values,
      offerPrice: roundOfferFor(item.marketplaceId, offerPrice),
      isCustomOfferPrice,
      fee: USUAL_FEE,
      id: randomUUID(),
      method,
    },
    status: 'SENT',
  }
}

/** One record for each buyer. */
export function toTralixOffer(terms: OfferTerms): OperatorFunction<Buyer, TralixOffer> {
  return map((buyer) => createOffer({ ...terms, item: { ...terms.item, offersTo: [buyer] } }))
}

export function catchSendOfferError(record: TralixOffer): MonoTypeOperatorFunction<TralixOffer> {
  return catchError((thrown) => {
    const error = asExpiredConnection(record.item.marketplaceId, thrown) ?? thrown
    return of({ ...record, status: 'ERROR' as const, error: handleException(error).message })
  })
}

/** Sends an offer, unless it would give the item away, and emits what became of it. It never fails. */
export function attemptOffer(record: TralixOffer, send: () => Promise<unknown>): Observable<TralixOffer> {
  return defer(async () => {
    if (!(record.offer.offerPrice > 0)) throw new TralixError(errorMessagesDict.offers.noPrice)
    await send()
    return record
  }).pipe(catchSendOfferError(record))
}

/** Adds one record that stands for all of an item's records of this status, when there are any. */
function regroup(
  records: TralixOffer[],
  status: TralixOffer['status'],
): MonoTypeOperatorFunction<TralixOffer[]> {
  const group = records.filter((record) => record.status === status)
  const [first] = group
  const offersTo = group.flatMap(({ item }) => item.offersTo)
  const error = uniq(compact(group.map((record) => record.error))).join(', ')
  return map((list) => (first ? [...list, { ...first, item: { ...first.item, offersTo }, error }] : list))
}

export const normalizeOffersSent = (records: TralixOffer[]) => regroup(records, 'SENT')

export const normalizeOffersError = (records: TralixOffer[]) => regroup(records, 'ERROR')

/** Folds one item's records into at most one "SENT" record, then at most one "ERROR" record. */
export function normalizeResponse(): MonoTypeOperatorFunction<TralixOffer> {
  return pipe(
    toArray(),
    mergeMap((records) => of([]).pipe(normalizeOffersSent(records), normalizeOffersError(records))),
    mergeAll(),
  )
}
