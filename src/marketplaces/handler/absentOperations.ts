import { EMPTY } from 'rxjs'
import { NotImplementedFeatureError } from '#/marketplaces/errors'

/** An operation that throws at the call, not in a promise. */
export function notImplemented(feature: string): () => never {
  return () => {
    throw new NotImplementedFeatureError(feature)
  }
}

/** Never for `list` or `delist`, whose callers take "resolved" for "done". */
export async function noopHandler(): Promise<undefined> {}

/** For a marketplace without offers: it finds no items and reports no offer as sent. */
export const noOffers = {
  getEligibleItemsToOffer: () => EMPTY,
  sendOffers: async () => [],
}
