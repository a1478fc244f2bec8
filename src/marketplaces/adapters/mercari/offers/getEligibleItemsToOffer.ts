import { defer, from, map, mergeMap, type Observable, timer } from 'rxjs'
import { handleException } from '#/core/errors/handleException'
import { recalculateCentsPrice } from '#/core/numbers/cents'
import { MarketplaceUserNotLoggedInError } from '#/marketplaces/errors'
import type { EligibleItemsArgs } from '#/marketplaces/handler/MarketplaceHandler'
import type { MarketplaceHandlerContext } from '#/marketplaces/handler/MarketplaceHandlerContext'
import {
  type EligibleItemsPage,
  validateEligibleItemsToOfferResponse,
} from '#/marketplaces/offers/eligibleItemToOffer'
import {
  cursorMeta,
  describeLikes,
  filterByEligibleItemId,
  groupByListedId,
  keepDueAnOffer,
  type Like,
  matchWithInventory,
} from '#/marketplaces/offers/likeSteps'
import { mercariEnrichThrottle } from '#/marketplaces/offers/offerThrottles'
import { unreadable } from '#/marketplaces/requests/readAnswer'
import { refusalOf } from '#/marketplaces/requests/refusals'
import { MERCARI } from '#/model/marketplaces/constants/mercari'
import { explainFailure } from '../api/explainFailure'
import { callerOf, type MercariCaller } from '../api/MercariCaller'
import { relayNotifications } from '../api/relay'
import { runOperation } from '../api/runOperation'
import { itemLikersQuery, readLikeNotifications, saysLoggedOut } from '../wire/offers'

export function getEligibleItemsToOffer(
  context: MarketplaceHandlerContext,
  args: EligibleItemsArgs,
): Observable<EligibleItemsPage> {
  const { delay, concurrency } = mercariEnrichThrottle
  const caller = callerOf(context, args.connection)

  return defer(() => fetchLikes(context, args)).pipe(
    mergeMap(({ likes, cursor }) =>
      from(likes).pipe(
        groupByListedId(),
        map(toEntry),
        matchWithInventory(context, 'mercari'),
        keepDueAnOffer(context, 'mercari'),
        mergeMap((item) => timer(delay).pipe(mergeMap(() => withLikers(caller, item))), concurrency),
        filterByEligibleItemId(),
        map((data) => ({ data, meta: cursorMeta(cursor) })),
      ),
    ),
    validateEligibleItemsToOfferResponse(),
  )
}

async function fetchLikes(
  { apiClient }: MarketplaceHandlerContext,
  { connection, cursor }: EligibleItemsArgs,
) {
  const body = await relayNotifications(apiClient, connection.cookies, cursor).catch((error: unknown) => {
    const isLoggedOut = saysLoggedOut(refusalOf(error)?.data)
    throw isLoggedOut
      ? new MarketplaceUserNotLoggedInError({ marketplace: 'mercari' })
      : explainFailure(error)
  })
  return readLikeNotifications(body) ?? unreadable('mercari', 'notifications')
}

function toEntry(likes: Like[]) {
  const entry = describeLikes('mercari', likes)
  return { ...entry, listingUrl: MERCARI.createListingUrl(entry.listingId) }
}

/** A notification does not say who liked. Without likers, or without an answer, this item alone is dropped. */
async function withLikers<Item extends { id: string; listingId: string }>(caller: MercariCaller, item: Item) {
  try {
    const data = await runOperation(caller, itemLikersQuery, item.listingId)
    const { likers, price } = data?.item ?? unreadable('mercari', itemLikersQuery.name)
    return {
      ...item,
      id: likers.length > 0 ? item.id : '',
      offersTo: likers.map(({ id, name }) => ({ id, username: name })),
      likes: likers.length,
      marketplacePrice: recalculateCentsPrice(price),
    }
  } catch (error) {
    handleException(explainFailure(error), undefined, caller.logger)
    return { ...item, id: '' }
  }
}
